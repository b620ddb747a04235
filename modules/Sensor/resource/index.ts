/*
 * Passes on the shared colours, sizes, texts and pictures, and adds the log icon to the pictures.
 */
import { images as baseImages } from "../../base/resource/images";

export { colors } from "../../base/resource/colors";
export { dimens, scale } from "../../base/resource/dimens";
export { strings } from "../../base/resource/strings";

export const images = {
  ...baseImages,
  /** The entry to the sensor's log. */
  iconJournal: () => require("./images/icon_journal.png"),
};
