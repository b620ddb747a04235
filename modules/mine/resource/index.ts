export { colors } from "../../base/resource/colors";
export { dimens } from "../../base/resource/dimens";
export { images } from "./images";
