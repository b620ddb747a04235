export { colors } from "./colors";
export { dimens } from "./dimens";
export { images } from "./images";
export { strings } from "./strings";
