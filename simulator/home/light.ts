import { type ColorStops, colorAt } from "../../modules/base/util/color";
import { hsv2Hex, int10ToHsv } from "../../modules/kit/light/hsv";
import { color_deviceToPer, light_deviceToPer } from "../../modules/kit/light/scales";
import type { Device } from "./Device";

/** From warm to cold, stronger than real light, so that the difference shows in a small picture. */
const WHITES: ColorStops = ["#ff9d3c", "#ffd685", "#8ec5ff"];

/** The light that a lamp gives: its colour for CSS, and its brightness from 0 to 1. Nothing for what is no lamp. */
export function lightOf({ properties, hasPower, elements }: Device): { color: string; brightness: number } | undefined {
  const read = (identifier: string) => properties.get(identifier) ?? properties.get(`${identifier}_1`);
  const [bright, temperature] = [read("BrightValue"), read("ColorTemperature")];
  if (bright === undefined || temperature === undefined) return undefined;
  const isOn = hasPower && elements.some(({ id }) => properties.get(id) === 1);
  const hsv = properties.get("ColorMode") === 1 ? int10ToHsv(Number(properties.get("ColorHSV"))) : undefined;
  return {
    color: hsv ? hsv2Hex({ ...hsv, v: 100 }) : colorAt(WHITES, color_deviceToPer(Number(temperature))),
    brightness: isOn ? (hsv ? hsv.v / 100 : light_deviceToPer(Number(bright))) : 0,
  };
}

/** The same for one loop of a track light, and whether it was asked to show itself. */
export function lightOfLoop({ properties, hasPower }: Device, loopNum: number) {
  const read = (name: string) => Number(properties.get(`${name}_${loopNum + 1}`));
  return {
    color: colorAt(WHITES, color_deviceToPer(read("ColorTemperature"))),
    brightness: hasPower && read("PowerSwitch") === 1 ? light_deviceToPer(read("BrightValue")) : 0,
    isFound: read("TestMode") !== 0,
  };
}
