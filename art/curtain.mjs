/*
 * Collects the parts of a curtain and the buttons that move it. Window, rail, vane and cloth come
 * ready from the curtain drawings, and the round buttons are built on `disc`.
 */
import { cloth, dressed, rail, vane, window } from "./draw/curtains.mjs";
import { glyph, grey, icon, ink, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/kit/curtain/resource/images";

/**
 * The radius is half the size, so the circle touches the edges. `body` comes after it and lies on
 * top.
 */
const disc = (size, fill, body) =>
  svg(size, size, `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="${fill}" />${body}`);

/**
 * Paths are drawn around (28, 28), the middle of the 56 unit disc.
 */
const command = (path) =>
  disc(
    56,
    "#fff3e0",
    `<path d="${path}" fill="none" stroke="#f59a14" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" />`,
  );

const step = (name) => disc(28, "#f2f2f7", glyph(name, { x: 14, y: 14, size: 16, color: grey }));

/**
 * Read as start and width, the two panels cover 0 to 40 and 160 to 200, a mirrored pair.
 */
const gathered = [
  [0, 40],
  [160, 40],
];

export const pictures = {
  curtain_bg: window,
  curtain_top: rail,
  curtain_leaf: vane,
  curtain_left: cloth(100),
  curtain_right: cloth(100, ["#e5a558", "#f2bf7e", "#f8d29c", "#e5a558"]),
  curtain_whole: cloth(200),
  curtain_open: command("M21 21 l-7 7 l7 7 M35 21 l7 7 l-7 7 M28 19 v18"),
  curtain_pause: command("M23 20 v16 M33 20 v16"),
  curtain_close: command("M14 21 l7 7 l-7 7 M42 21 l-7 7 l7 7 M28 19 v18"),
  no_timing: svg(
    237,
    146,
    `<g opacity=".75" transform="translate(58 4) scale(.6)">${dressed(gathered)}</g>
    <circle cx="176" cy="116" r="26" fill="#fff" />${glyph("alarm", { x: 176, y: 115, size: 32, color: theme, stroke: 2.4 })}`,
  ),
  icon_curtain_open: icon("arrows-horizontal", { color: ink }),
  icon_counting: icon("hourglass-high", { size: 32, color: theme, stroke: 2.1 }),
  icon_reduce: step("minus"),
  icon_add: step("plus"),
};
