import { defineLamp } from "../kit/lamp/defineLamp";

/** Colours, and white light between warm and cold. */
export const RGBLamp = defineLamp({
  name: "RGBLamp",
  hasColor: true,
  COLOR_MIN: 2700,
  COLOR_MAX: 5700,
  temperature: "AbsCtValue",
  kelvinStep: 100,
  modePause: 800,
  isAlike: (kelvin, brightness) => kelvin <= 50 && brightness <= 0.01,
});
