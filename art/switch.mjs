/*
 * Draws a switch's power sign in the theme's colour and its two tools in grey, so that the power
 * sign stands out.
 */
import { grey, icon, theme } from "./draw/pen.mjs";

export const folder = "modules/kit/switch/resource/images";

export const pictures = {
  switch: icon("power", { size: 32, color: theme, stroke: 2.25 }),
  icon_setting: icon("settings", { size: 40, color: grey, stroke: 2 }),
  icon_trash_can: icon("trash", { size: 20, color: grey, stroke: 1.5 }),
};
