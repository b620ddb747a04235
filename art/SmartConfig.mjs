/*
 * Draws one picture, a white phone centred on a disc that fills its 104 unit square.
 */
import { glyph, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/SmartConfig/resource/images";

export const pictures = {
  scanning: svg(
    104,
    104,
    `<circle cx="52" cy="52" r="52" fill="${theme}" />${glyph("device-mobile", { x: 52, y: 52, size: 52, color: "#fff", stroke: 3.4 })}`,
  ),
};
