/*
 * Joins the shared mode and speed signs with the pictures for the unit itself. The wide
 * backgrounds come from `header`, which needs little more than a tint and the name of a sign.
 */
import { downwards, glyph, grey, icon, outwards, svg, theme } from "./draw/pen.mjs";
import { choiceIcons } from "./draw/climate.mjs";

export const folder = "modules/kit/aircon/resource/images";

/** Behind the unit's header: a tint that fades into the page, and the sign of what the unit does, away from the texts. */
const header = (tint, sign, { x = 334, y = 48, size = 48, opacity = 0.9 } = {}) =>
  svg(
    375,
    200,
    `<defs>${outwards("glow", `${tint}cc`, `${tint}66`, `${tint}00`)}${downwards("fade", "#000", "#fff", "#fff", "#fff", "#fff", "#000")}
      <mask id="ends"><rect width="375" height="200" fill="url(#fade)" /></mask></defs>
    <g mask="url(#ends)">
      <ellipse cx="187.5" cy="100" rx="260" ry="130" fill="url(#glow)" />
      <g opacity="${opacity}">${glyph(sign, { x, y, size, color: "#ffffff", stroke: size / 17 })}</g>
    </g>`,
  );

/**
 * A tint must have six hex digits, because `header` appends the opacity to it: #8cc4ff becomes
 * #8cc4ffcc. The leaf overrides the four defaults and stands in the middle, with a stroke of 84 /
 * 17, about 4.9.
 */
export const pictures = {
  ...choiceIcons,
  icon_ac: icon("air-conditioning", { size: 44, color: grey, stroke: 2.4 }),
  icon_switch_on: icon("power", { color: "#ffffff", stroke: 2.2 }),
  icon_prevent: icon("shield-check", { size: 32, color: theme, stroke: 2.1 }),
  pic_bg_off: header("#c5cad6", "air-conditioning"),
  pic_bg_on: header("#8cc4ff", "snowflake"),
  pic_bg_air: header("#94dcd6", "propeller"),
  pic_bg_deh: header("#b3b4f7", "droplet"),
  pic_bg_hot: header("#ffbf85", "sun"),
  pic_bg_air_leaf: header("#8fdcae", "leaf", { x: 187.5, y: 84, size: 84, opacity: 1 }),
};
