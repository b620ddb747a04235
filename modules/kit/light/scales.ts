import type { ColorStops } from "../../base/util/color";
import { clampProgress, roundTo, toStep } from "../../base/util/progress";
import ring from "./ring.json";

// Devices and the cloud keep light on scales of whole numbers; sliders, pages and stores keep fractions from 0 to 1.

/** Brightness and colour temperature on the device: 0 to 1000. */
const DEVICE_MAX = 1000;

/** Kelvin between two stops of a colour temperature that a finger sets. */
export const COLORSTEP = 50;
/** The coarse brightness slider's step, 5 %. */
export const SLIDER_LIGHT = 0.05;
/** The fine one's, 0.1 %. */
export const THOU_SLIDER_LIGHT = 0.001;
/** No slider dims a lamp below 1 %; only a light mode does. */
export const LIGHT_MIN_PER = 0.01;
/** The built-in light mode that dims a lamp to nothing. */
export const ALLCOLOSESCENE = 11;

/** How warm and how cold a lamp's white can be, in kelvin: 0 and 1 of its colour temperature. */
export interface KelvinRange {
  lower: number;
  upper: number;
}

/** White light from the warmest to the coldest, as it is drawn. */
export const WHITES: ColorStops = ring.whites as [string, string, string];

export const light_deviceToPer = (brightness: number): number => roundTo(brightness / DEVICE_MAX, 3);
export const light_perToDevice = (progress: number): number => roundTo(progress * DEVICE_MAX, 0);

export const color_deviceToPer = (temperature: number): number => roundTo(temperature / DEVICE_MAX, 3);
export const color_perToDevice = (progress: number): number => roundTo(progress * DEVICE_MAX, 0);

/** Kelvin as a fraction of the range; beyond it when the kelvin is. A lamp with one white only has 0. */
export const color_absToPer = (kelvin: number, { lower, upper }: KelvinRange): number =>
  upper === lower ? 0 : roundTo((kelvin - lower) / (upper - lower), 3);

/** The same for a light mode, where 0 K means no light at all. */
export const controlColorToPer = (kelvin: number, range: KelvinRange): number =>
  kelvin === 0 ? 0 : color_absToPer(kelvin, range);

/** The kelvin at a fraction of the range, as the nearest multiple of `step`. */
export const color_perToControl = (progress: number, { lower, upper, step = 1 }: KelvinRange & { step?: number }) =>
  toStep(roundTo(progress * (upper - lower) + lower, 0), step);

/** Whole percent, as the nearest multiple of `step`. */
export const perToNum = (progress: number, step = 1): number => toStep(roundTo(progress * 100, 0), step);
/** Percent with one decimal. */
export const high_perToNum = (progress: number): number => roundTo(progress * 100, 1);

/** Raises a brightness to what a slider sets at least. */
export const light_Min = (progress: number, hasFloor = true): number =>
  hasFloor && progress < LIGHT_MIN_PER ? LIGHT_MIN_PER : progress;

/** 50 K as a fraction of the range: the step of rings and arcs. */
export const getColorStep = ({ lower, upper }: KelvinRange): number => roundTo(COLORSTEP / (upper - lower), 5);
/** The same for the colour wheel, which counts more coarsely. */
export const sliderColor = ({ lower, upper }: KelvinRange): number => roundTo(COLORSTEP / (upper - lower), 3);

/** The colour temperature at an angle of the white wheel: 0 warm at the top, 180 cold at the bottom, alike on both sides. */
export function hToProgress(hue: number, range: KelvinRange): number {
  if (range.upper === range.lower) return 0;
  const fromTop = hue > 180 ? 360 - hue : hue;
  return clampProgress(toStep(roundTo(fromTop / 180, 3), sliderColor(range)));
}
