import { images as light } from "../../light/resource/images";

export const images = {
  ...light,
  iconAdd: () => require("./images/add.png"),
  iconReduce: () => require("./images/reduce.png"),
  /** On a saved light mode that a tap deletes. */
  deleteScene: () => require("./images/deleteScene.png"),
  /** Leads from the white wheel to the colours, and back. */
  rgb_small_wheel: () => require("./images/rgb_small.png"),
  cw_small_wheel: () => require("./images/cw_small_on.png"),
  /** The guide's ring around that button, and its hand. */
  icon_oval: () => require("./images/icon_oval.png"),
  icon_gesture: () => require("./images/icon_gesture.png"),
};
