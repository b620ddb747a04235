import { outwards, sidewards, svg } from "./pen.mjs";

const star = (x, y, r, opacity) =>
  `<path d="M${x} ${y - r} Q${x} ${y} ${x + r} ${y} Q${x} ${y} ${x} ${y + r} Q${x} ${y} ${x - r} ${y} Q${x} ${y} ${x} ${y - r} Z" fill="#fff" opacity="${opacity}" />`;

/** A shade on its cord, its light around it. */
const lamp = (x, y, size, shade, light) =>
  `<circle cx="${x}" cy="${y + size * 0.6}" r="${size * 2.6}" fill="url(#${light})" />
  <path d="M${x} 0 V${y}" stroke="#ffffff66" stroke-width="1.500" />
  <path d="M${x - size} ${y + size * 0.9} a${size} ${size} 0 0 1 ${2 * size} 0 Z" fill="${shade}" />
  <ellipse cx="${x}" cy="${y + size * 0.9}" rx="${size * 0.6}" ry="${size * 0.26}" fill="#fff" />`;

/** The banner of the light shop: lamps in all colours at the right, room for words at the left. */
export const lightShop = svg(
  343,
  96,
  `<defs>${sidewards("evening", "#3a2f86", "#6b46b8", "#c65fa8")}
    ${outwards("amber", "#ffe9b8", "#ffc76688", "#ffc76600")}${outwards("mint", "#d5fff2", "#5fe3c588", "#5fe3c500")}${outwards("rose", "#ffe0ee", "#ff8fbd88", "#ff8fbd00")}</defs>
  <rect width="343" height="96" fill="url(#evening)" />
  <circle cx="318" cy="104" r="64" fill="#fff" opacity=".06" /><circle cx="226" cy="-18" r="58" fill="#fff" opacity=".05" />
  ${lamp(214, 20, 13, "#5fe3c5", "mint")}${lamp(260, 34, 18, "#ffc04d", "amber")}${lamp(307, 14, 14, "#ff86b6", "rose")}
  ${star(186, 62, 6, 0.7)}${star(232, 78, 4, 0.6)}${star(314, 72, 7, 0.8)}${star(284, 18, 4, 0.7)}`,
);
