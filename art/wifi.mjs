/*
 * Draws the arrow and the two eyes, of which the closed one is paler.
 */
import { grey, icon, pale } from "./draw/pen.mjs";

export const folder = "modules/kit/wifi/resource/images";

export const pictures = {
  arrow_down_light: icon("chevron-down", { size: 16, color: pale, stroke: 1.6 }),
  open_eye: icon("eye", { color: grey }),
  close_eye: icon("eye-closed", { color: pale }),
};
