import { images as base } from "../../base/resource/images";

export const images = {
  ...base,
  /** A home that nobody else has been invited to. */
  list_empty_image: () => require("./image/pic_default_no_sharing.png"),
  /** Before the lines that a press deletes. */
  red_delete_icon: () => require("./image/red_delete_icon.png"),
  /** On the buttons that add something. */
  add_circle_icon: () => require("./image/add_circle_icon.png"),
};
