/*
 * Draws an alarm clock in the theme's colour, the only picture here.
 */
import { icon, theme } from "./draw/pen.mjs";

export const folder = "modules/qvMeshSocket/resource/images";

export const pictures = { icon_timing: icon("alarm", { size: 32, color: theme, stroke: 2.1 }) };
