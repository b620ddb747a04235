import { glyph, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/kit/scene/resource/images";

/** What sets a scene off: a white sign on a coloured disc. */
export const trigger = (name, color) =>
  svg(
    32,
    32,
    `<circle cx="16" cy="16" r="16" fill="${color}" />${glyph(name, { x: 16, y: 16, size: 19, color: "#fff", stroke: 1.6 })}`,
  );

export const pictures = { manual: trigger("hand-click", theme) };
