/*
 * Draws a power button in two states, along with two small signs and a tall dark face. Both states
 * go through `power`, so the disc, the sign and the shadow keep the same place when one picture
 * replaces the other.
 */
import { downwards, glyph, grey, icon, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/ZeroFire/resource/images";

/** A disc with room for its shadow. */
const power = (colors, sign, shadow) =>
  svg(
    96,
    96,
    `<defs>${downwards("disc", ...colors)}<filter id="shadow" x="-30%" y="-30%" width="160%" height="160%"><feDropShadow dy="3" stdDeviation="3.5" flood-color="${shadow}" /></filter></defs>
    <circle cx="48" cy="46" r="37" fill="url(#disc)" filter="url(#shadow)" />${glyph("power", { x: 48, y: 46, size: 38, color: sign, stroke: 3 })}`,
  );

/**
 * The off state passes white twice: `power` needs a list of colours, and two equal ones give a
 * flat disc.
 */
export const pictures = {
  switch: power(["#ffc45e", "#ff9d2a"], "#fff", "#ff9d2a66"),
  switch_off: power(["#fff", "#fff"], grey, "#2e303a22"),
  icon_tip: icon("circle-check", { size: 14, color: theme, stroke: 1.3 }),
  icon_switch_edit: icon("pencil", { size: 12, color: "#fff", stroke: 1.1 }),
  // stretched to any width, so it changes only from top to bottom
  pic_switch_one: svg(
    20,
    210,
    `<defs>${downwards("face", "#5a6378", "#454d60", "#333a4a")}</defs><rect width="20" height="210" fill="url(#face)" />`,
  ),
};
