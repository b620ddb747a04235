import { images as base } from "../../base/resource/images";

export const images = {
  ...base,
  /** A home that nobody else has been invited to. */
  list_empty_image: () => require("./image/pic_default_no_sharing.png"),
};
