import type { Id } from "../../base/cloud/records";
import { roundTo } from "../../base/util/progress";
import { type Hsv, hsvTo16String } from "./hsv";

/** A light mode that the lamp brings along. */
export interface BuiltInMode {
  lightModeId: number;
  name: string;
  /** Addresses of its picture while the light is like that, and otherwise. */
  iconSel: string;
  iconUnSel: string;
  /** Kelvin, where 0 means no light at all, and a fraction of the brightness. */
  details: { ColorTemperature: { value: number }; BrightValue: { value: number } };
}

/** A light mode that the user has saved: a colour, or white light. Numbers may come as text. */
export interface CustomModal {
  id: Id;
  name: string;
  selectedIcon: string;
  unSelectIcon: string;
  /** Eight hexadecimal digits. */
  rgbValue?: string | null;
  /** Kelvin. */
  colorTemperature?: number | string | null;
  /** A fraction. */
  brightness?: number | string | null;
}

/** What a saved mode's cloud record is made of. */
export type CustomModalBody = { name: string } & (
  | { rgbValue: string }
  | { colorTemperature: number; brightness: number }
);

/** White light as it is now. */
export interface WhiteLight {
  /** A fraction. */
  brightness: number;
  kelvin: number;
  /** It is as warm as the lamp can be. */
  isWarmest: boolean;
}

/** How near a mode must be to count as the light of now; both differences are 0 or more. */
export type IsAlike = (kelvin: number, brightness: number) => boolean;

/** The first mode that the light of now is, built-in ones before saved ones. A colour is only ever a saved one. */
export function modeOf(
  light: WhiteLight | Hsv,
  builtIn: readonly Pick<BuiltInMode, "lightModeId" | "details">[],
  saved: readonly CustomModal[],
  isAlike: IsAlike,
): Id | undefined {
  if ("h" in light) return saved.find(({ rgbValue }) => rgbValue === hsvTo16String(light))?.id;
  const is = (kelvin: number, brightness: number) =>
    // 0.51 less 0.5 is a little over 0.01
    isAlike(Math.abs(light.kelvin - kelvin), roundTo(Math.abs(light.brightness - brightness), 5));
  const isOut = light.isWarmest && light.brightness <= 0.01;
  const found = builtIn.find(({ details: { ColorTemperature, BrightValue } }) =>
    ColorTemperature.value === 0 && isOut ? true : is(ColorTemperature.value, BrightValue.value),
  );
  return (
    found?.lightModeId ??
    saved.find(({ rgbValue, ...white }) => !rgbValue && is(Number(white.colorTemperature), Number(white.brightness)))
      ?.id
  );
}
