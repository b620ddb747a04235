import { photo } from "../../pictures";
import shop from "./schemes.json";

// What the light shop offers. Slots and pictures both follow from one table, so a cover shows the light that one gets.

export type SchemeRoom = "living" | "bedroom" | "dining" | "study" | "balcony";
export type Tint = readonly [hue: number, saturation: number];

export interface Scheme {
  id: string;
  name: string;
  desc: string;
  rooms: readonly SchemeRoom[];
  /** What the pictures show behind the window. */
  sky: "day" | "dawn" | "dusk" | "night" | "city" | "sea" | "forest" | "snow" | "aurora";
  white: readonly [kelvin: number, percent: number];
  /** The light of the strips. Without it they shine white. */
  tints?: readonly [Tint, Tint];
  /** How far the curtains open, in percent. */
  curtain: number;
  /** A light effect: how its white lamps end. */
  moves?: "brighter" | "out";
}

interface Subject {
  name: string;
  groups: { name: string; desc?: string; schemes: Scheme[] }[];
}

export const SUBJECTS = shop.subjects as unknown as Subject[];
export const BANNERS = shop.banners;

const SCHEMES = SUBJECTS.flatMap(({ groups }) => groups.flatMap(({ schemes }) => schemes));

/** The picture of a scene that is made from it. */
export const iconOf = ({ id }: Scheme) => photo(`shop/${id}-tile`);

export const schemeNamed = (id: string | undefined): Scheme | undefined => SCHEMES.find((scheme) => scheme.id === id);
