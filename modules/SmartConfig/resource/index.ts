/*
 * Gathers what the pages draw with, and adds one colour to those of the base.
 */
import { colors as baseColors } from "../../base/resource/colors";

export { dimens, scale, scaleHeight } from "../../base/resource/dimens";
export { images } from "./images";
export { strings } from "./strings";

export const colors = {
  ...baseColors,
  /** The frame around a verification code. */
  borderLightColor: "#CCCCCC",
};
