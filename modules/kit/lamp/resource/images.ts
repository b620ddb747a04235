import { images as light } from "../../light/resource/images";

export const images = {
  ...light,
  /** The guide's ring around the button that turns the wheel over, and its hand. */
  icon_oval: () => require("./images/icon_oval.png"),
  icon_gesture: () => require("./images/icon_gesture.png"),
};
