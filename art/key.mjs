/*
 * Draws two signs in one shared style, so that they look alike in a list.
 */
import { icon, theme } from "./draw/pen.mjs";

export const folder = "modules/kit/key/resource/images";

const row = { size: 32, color: theme, stroke: 2.1 };

export const pictures = {
  lamp_binding: icon("bulb", row),
  multi_control: icon("link", row),
};
