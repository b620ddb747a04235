// A bulb that shows how the saving of a scene goes.
import { green, red, theme } from "./pen.mjs";
import { body, glow, stage } from "./stage.mjs";

const line = (d, color, width = 5) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" />`;

/**
 * `face` is a function because the colour of its lines depends on `lit`; it is called last, so
 * that the face lies on the glass. The glass overlaps the socket by 10 units, which leaves no gap
 * between them.
 */
const bulb = (lit, face) => `
  ${lit ? `<circle cx="125" cy="112" r="104" fill="url(#halo)" />` : ""}
  <g filter="url(#soft)">
    <path d="M103 158 h44 v26 a13 13 0 0 1 -13 13 h-18 a13 13 0 0 1 -13 -13 Z" fill="url(#metal)" />
    <path d="M125 56 a54 54 0 0 0 -31 98 c6 5 9 8 9 14 h44 c0 -6 3 -9 9 -14 a54 54 0 0 0 -31 -98 Z" fill="url(#${lit ? "lit" : "body"})" />
  </g>
  ${line("M105 176 h40 M107 186 h36", body.dark, 3)}
  ${face(lit ? "#7a4a12" : body.dark)}`;

/**
 * The white disc leaves a rim of 4 units that parts the badge from the bulb. `sign` is a path in
 * the picture's own coordinates, around (186, 176), not relative to the badge.
 */
const badge = (color, sign) =>
  `<circle cx="186" cy="176" r="23" fill="#fff" /><circle cx="186" cy="176" r="19" fill="${color}" />${line(sign, "#fff", 4.5)}`;

/**
 * One ray above the glass, turned around the bulb. It is passed straight to map, which also hands
 * over index and array, so a second parameter here would receive the index.
 */
const ray = (turn) => `<g transform="rotate(${turn} 125 110)">${line("M125 40 V28", glow.deep, 5.5)}</g>`;

export const done = stage(
  true,
  `${bulb(
    true,
    (color) =>
      line("M102 106 q6 -8 12 0 M136 106 q6 -8 12 0 M110 124 q15 16 30 0", color) +
      `<circle cx="99" cy="119" r="6" fill="#ff9a5a" opacity=".5" /><circle cx="151" cy="119" r="6" fill="#ff9a5a" opacity=".5" />`,
  )}
  ${[-72, -36, 0, 36, 72].map(ray).join("")}${badge(green, "M177 176 l6.5 6.5 L196 169")}`,
);

export const saving = stage(
  true,
  `${bulb(
    true,
    (color) =>
      `<circle cx="108" cy="106" r="4.5" fill="${color}" /><circle cx="142" cy="106" r="4.5" fill="${color}" />` +
      line("M117 127 h16", color),
  )}${badge(theme, "")}
  ${[177, 186, 195].map((x) => `<circle cx="${x}" cy="176" r="2.8" fill="#fff" />`).join("")}`,
);

export const failed = stage(
  false,
  `${bulb(
    false,
    (color) =>
      `<circle cx="108" cy="108" r="4.5" fill="${color}" /><circle cx="142" cy="108" r="4.5" fill="${color}" />` +
      line("M111 132 q14 -13 28 0 M101 97 l9 -4 M149 97 l-9 -4", color, 4.5),
  )}${badge(red, "M179 169 l14 14 M193 169 l-14 14")}`,
);
