import { glyph, grey, icon, pale, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/SmartConfig/resource/images";

export const pictures = {
  scanning: svg(
    104,
    104,
    `<circle cx="52" cy="52" r="52" fill="${theme}" />${glyph("device-mobile", { x: 52, y: 52, size: 52, color: "#fff", stroke: 3.4 })}`,
  ),
  arrow_down_light: icon("chevron-down", { size: 16, color: pale, stroke: 1.6 }),
  open_eye: icon("eye", { color: grey }),
  close_eye: icon("eye-closed", { color: pale }),
};
