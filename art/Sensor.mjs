/*
 * Makes a single picture, a notes sign in the theme colour.
 */
import { icon, theme } from "./draw/pen.mjs";

export const folder = "modules/Sensor/resource/images";

export const pictures = { icon_journal: icon("notes", { size: 32, color: theme, stroke: 2.1 }) };
