/*
 * Draws a slider's marks: a small triangle that points down, and two grey step signs of equal
 * size.
 */
import { grey, icon, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/MeshDimmerSwitch/resource/images";

export const pictures = {
  slider_mark: svg(7, 6, `<path d="M0 0h7L3.5 6z" fill="${theme}" />`),
  slider_reduce: icon("circle-minus", { size: 18, color: grey, stroke: 1.25 }),
  slider_add: icon("circle-plus", { size: 18, color: grey, stroke: 1.25 }),
};
