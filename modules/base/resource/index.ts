/**
 * Colours, sizes, pictures and texts. A bundle's own tables are copies of these with its entries added:
 * `export const strings = { ...base.strings, save: "完成" }`. An entry of the same name replaces the base one whole.
 */
export { colors } from "./colors";
export { dimens } from "./dimens";
export { images } from "./images";
export { strings } from "./strings";
