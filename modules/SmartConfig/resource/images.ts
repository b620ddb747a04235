import { images as baseImages } from "../../base/resource/images";

export const images = {
  ...baseImages,
  /** The middle of the rings that spread while the phone looks for devices or adds one: see `Scanning`. */
  scanning: () => require("./images/scanning.png"),
  scanSuccess: baseImages.bigCheck,
  scanFail: baseImages.bigUncheck,
};
