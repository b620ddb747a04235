export { colors } from "../../base/resource/colors";
export { dimens, scale, scaleHeight } from "../../base/resource/dimens";
export { images } from "./images";
