/*
 * Describes a lamp without colour to defineLamp, which makes the bundle from it.
 */
import { defineLamp } from "../kit/lamp/defineLamp";

/** White light between warm and cold. */
export const SingleLamp = defineLamp({
  name: "SingleLamp",
  hasColor: false,
  COLOR_MIN: 3000,
  COLOR_MAX: 5700,
  temperature: "ColorTemperature",
  kelvinStep: 50,
  modePause: 0,
  // Both must hold: 0 with 0.005 is alike, 0 with 0.01 isn't.
  isAlike: (kelvin, brightness) => kelvin === 0 && brightness < 0.01,
});
