export { colors } from "../../../base/resource/colors";
export { dimens, scale } from "../../../base/resource/dimens";
export { images } from "./images";
export { strings } from "./strings";
