/*
 * Draws the one sign for timing, an alarm clock.
 */
import { icon, theme } from "./draw/pen.mjs";

export const folder = "modules/kit/schedule/resource/images";

export const pictures = { timing: icon("alarm", { size: 32, color: theme, stroke: 2.1 }) };
