import { images as base } from "../../base/resource/images";
import { images as key } from "../../kit/key/resource/images";
import { images as schedule } from "../../kit/schedule/resource/images";

export const images = {
  ...base,
  /** The key's power button, on and off. */
  switch: () => require("./images/switch.png"),
  switchOff: () => require("./images/switch_off.png"),
  timing: schedule.timing,
  multiControl: key.multiControl,
  /** The row of the lamp binding. */
  blinding: key.lampBinding,
  icon_tip: () => require("./images/icon_tip.png"),
  /** A key of the grid, which is stretched to its width, and the mark on it. */
  switch_one: () => require("./images/pic_switch_one.png"),
  icon_switch_edit: () => require("./images/icon_switch_edit.png"),
};
