import { images as base } from "../../base/resource/images";

export const images = {
  ...base,
  /** The key's power button, on and off. */
  switch: () => require("./images/switch.png"),
  switchOff: () => require("./images/switch_off.png"),
  timing: () => require("./images/timing.png"),
  multiControl: () => require("./images/multi_control.png"),
  /** The row of the lamp binding. */
  blinding: () => require("./images/blinding.png"),
  icon_tip: () => require("./images/icon_tip.png"),
  /** A key of the grid, which is stretched to its width, and the mark on it. */
  switch_one: () => require("./images/pic_switch_one.png"),
  icon_switch_edit: () => require("./images/icon_switch_edit.png"),
};
