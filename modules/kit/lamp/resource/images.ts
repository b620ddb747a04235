import { images as base } from "../../../base/resource/images";

export const images = {
  ...base,
  /** Brightness. */
  lightSun: () => require("./images/lightSun.png"),
  switch: () => require("./images/switch.png"),
  iconAdd: () => require("./images/add.png"),
  iconReduce: () => require("./images/reduce.png"),
  /** On a saved light mode that a tap deletes. */
  deleteScene: () => require("./images/deleteScene.png"),
  /** Saves the light of now as a mode. */
  saveScene: () => require("./images/saveScene.png"),
  /** The light of now is a mode already. */
  redHeart: () => require("./images/redHeart.png"),
  icon_switch_on: () => require("./images/icon_switch_on.png"),
  icon_switch_off: () => require("./images/icon_switch_off.png"),
  /** Colour temperature. */
  icon_temp: () => require("./images/icon_temp.png"),
  /** Leads from the white wheel to the colours, and back. */
  rgb_small_wheel: () => require("./images/rgb_small.png"),
  cw_small_wheel: () => require("./images/cw_small_on.png"),
  /** The guide's ring around that button, and its hand. */
  icon_oval: () => require("./images/icon_oval.png"),
  icon_gesture: () => require("./images/icon_gesture.png"),
};
