import { images as base } from "../../../base/resource/images";

export const images = {
  ...base,
  /** Hue clockwise from the top, saturation outwards. */
  rgb_wheel: () => require("./images/rgb_wheel.png"),
  /** White light from warm at the top to cold at the bottom, the same on both sides. */
  cw_wheel: () => require("./images/cw_wheel.png"),
  /** Leads from the white wheel to the colours, and back. */
  rgb_small_wheel: () => require("./images/rgb_small.png"),
  cw_small_wheel: () => require("./images/cw_small_on.png"),
  icon_switch_on: () => require("./images/icon_switch_on.png"),
  icon_switch_off: () => require("./images/icon_switch_off.png"),
  /** Brightness. */
  lightSun: () => require("./images/lightSun.png"),
  /** Colour temperature. */
  icon_temp: () => require("./images/icon_temp.png"),
  /** Saves the light of now as a mode. */
  saveScene: () => require("./images/saveScene.png"),
  /** The light of now is a mode already. */
  redHeart: () => require("./images/redHeart.png"),
  /** On a saved light mode that a tap deletes. */
  deleteScene: base.minusCircleIcon,
};
