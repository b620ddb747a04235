export { colors } from "../../base/resource/colors";
export { dimens } from "./dimens";
export { scale, scaleHeight } from "../../base/resource/dimens";
export { images } from "./images";
export { strings } from "./strings";
