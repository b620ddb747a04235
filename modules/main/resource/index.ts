export { dimens, scale, scaleHeight } from "../../base/resource/dimens";
export { colors } from "./colors";
export { images } from "./images";
export { strings } from "./strings";
