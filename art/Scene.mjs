import { noData } from "./draw/empty.mjs";
import { glyph, icon, pale, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/Scene/resource/image";

/** What sets a scene off: a white sign on a coloured disc. */
export const trigger = (name, color) =>
  svg(
    32,
    32,
    `<circle cx="16" cy="16" r="16" fill="${color}" />${glyph(name, { x: 16, y: 16, size: 19, color: "#fff", stroke: 1.6 })}`,
  );

export const pictures = {
  icon_delete: icon("trash", { size: 20, color: pale, stroke: 1.5 }),
  icon_scene_manual: trigger("hand-click", theme),
  icon_scene_timing: trigger("alarm", "#5b8def"),
  pic_default_no_scene: noData,
};
