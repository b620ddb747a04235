export { colors } from "../../base/resource/colors";
export { dimens, scale, scaleHeight } from "../../base/resource/dimens";
export { images, pictureAt } from "./images";
export { strings } from "./strings";
