/*
 * Draws a parted curtain pair, shrunk from a view of 230 units to 32.
 */
import { dressed } from "./draw/curtains.mjs";
import { svg } from "./draw/pen.mjs";

export const folder = "modules/curtainPanel/resource/images";

const halfOpen = [
  [0, 60],
  [140, 60],
];

export const pictures = { icon_add_curtain: svg(32, 32, dressed(halfOpen), "-15 -5 230 230") };
