/*
 * Collects a control panel's pictures by name. Plain signs come from `icon`, while the drawings
 * built with `svg` lay circles down first and set a `glyph` over them. The larger line signs share
 * one look through `row`.
 */
import { glyph, grey, icon, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/GatewayScreenPanel/resource/images";

const row = { size: 32, color: theme, stroke: 2.1 };

/**
 * In pic_search the discs of radius 72, 58 and 44 overlap, so the tint deepens inwards up to the
 * white middle.
 */
export const pictures = {
  screen_setting: icon("layout-dashboard", row),
  key_setting: icon("hand-click", row),
  pic_search: svg(
    160,
    160,
    `<g fill="${theme}"><circle cx="80" cy="80" r="72" opacity=".1" /><circle cx="80" cy="80" r="58" opacity=".14" /></g><circle cx="80" cy="80" r="44" fill="#fff" />
    ${glyph("world-search", { x: 80, y: 80, size: 52, color: theme, stroke: 3.2 })}`,
  ),
  icon_ball: svg(16, 16, `<circle cx="8" cy="8" r="3.5" fill="#fff" opacity=".7" />`),
  icon_switch_edit: icon("pencil", { size: 16, color: "#fff", stroke: 1.3 }),
  icon_switch: svg(
    36,
    36,
    `<circle cx="18" cy="18" r="18" fill="#F2F2F7" />${glyph("power", { x: 18, y: 18, size: 20, color: grey })}`,
  ),
  icon_position: icon("device-tablet", row),
};
