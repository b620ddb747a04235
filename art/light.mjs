/*
 * Draws the wheels for colour and for white light, large and small, and the icons around them. The
 * large ones take hole and whites from the wheel's own settings; the small ones pass a hole of
 * 30%, which at size 32 is a radius of 4.8.
 */
import { icon, pale, red, theme } from "./draw/pen.mjs";
import { colorRing, whiteRing } from "./draw/wheel.mjs";

export const folder = "modules/kit/light/resource/images";

export const pictures = {
  rgb_wheel: colorRing(272),
  cw_wheel: whiteRing(272),
  rgb_small: colorRing(32, 30),
  cw_small_on: whiteRing(32, 30, ["#FF9C66", "#FFF6E8", "#6FB6FF"]),
  icon_switch_on: icon("power", { size: 42, color: theme, stroke: 3 }),
  icon_switch_off: icon("power", { size: 42, color: pale, stroke: 3 }),
  lightSun: icon("sun"),
  icon_temp: icon("temperature"),
  saveScene: icon("heart"),
  redHeart: icon("heart-filled", { color: red }),
};
