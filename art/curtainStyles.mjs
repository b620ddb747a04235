import { dressed } from "./draw/curtains.mjs";
import { svg } from "./draw/pen.mjs";

/** The simulated cloud serves these with the styles that it offers for a curtain. */
export const folder = "public/pictures/curtain-style";
export const scales = { "": 3 };

const style = (...panels) => svg(48, 48, dressed(panels), "-8 0 216 216");

export const pictures = { normal: style([0, 60], [140, 60]), left: style([0, 120]), right: style([80, 120]) };
