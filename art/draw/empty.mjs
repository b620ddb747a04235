// Calm pictures for pages that have nothing to show.
import { downwards, glyph, green, outwards, pale, svg, theme } from "./pen.mjs";
import { body } from "./stage.mjs";

/**
 * The common start of the pictures below: gradients and a shadow filter that their shapes call by
 * id, then a faint ellipse as the ground. It has to come first in a body, since what follows is
 * painted over the ellipse. The ellipse has its middle at 118.5, half of 237, so a picture of
 * another width must move it: upToDate shifts it by 69 to 187.5, half of 375, and noWidgets
 * squeezes it and gets 118.5 * 0.6 - 1 = 70.1 in a width of 140. The filter's region reaches well
 * past the shape, so that the blurred shadow isn't cut off.
 */
const paper = `<defs>${downwards("front", "#f7f9fc", "#dfe5ee")}${downwards("side", "#cfd7e4", "#bcc6d6")}${downwards("warm", "#ffd596", theme)}${outwards("ground", "#cdd5e2", "#cdd5e200")}
  <filter id="soft" x="-30%" y="-30%" width="160%" height="170%"><feDropShadow dx="0" dy="3" stdDeviation="3" flood-color="#36425c" flood-opacity=".16" /></filter></defs>
  <ellipse cx="118.500" cy="129" rx="96" ry="11" fill="url(#ground)" />`;
/**
 * A four-pointed star with its middle at (x, y) and its tips r away, drawn clockwise from the top
 * in four relative curves. Each control point lies only 0.15 r from the middle on both axes, which
 * pulls the sides inwards; 0.15 and 0.85 add up to 1, so change them together or the star gets
 * lopsided. spark(141, 15, 6) goes from (141, 9) through (147, 15), (141, 21) and (135, 15) back
 * to its start, with the first control point near (141.9, 14.1). Keep r smaller than the distance
 * to the picture's edge, or a tip is cut.
 */
const spark = (x, y, r, color = theme) =>
  `<path d="M${x} ${y - r} q${r * 0.15} ${r * 0.85} ${r} ${r} q${-r * 0.85} ${r * 0.15} ${-r} ${r} q${-r * 0.15} ${-r * 0.85} ${-r} ${-r} q${r * 0.85} ${-r * 0.15} ${r} ${-r} Z" fill="${color}" />`;

/** An open, empty box. */
export const noData = svg(
  237,
  146,
  `${paper}
  <path d="M74 66 L118.500 54 L163 66 L118.500 80 Z" fill="#aab5c8" />
  <path d="M74 66 L118.500 80 V132 L74 117 Z" fill="url(#front)" /><path d="M163 66 L118.500 80 V132 L163 117 Z" fill="url(#side)" />
  <g filter="url(#soft)"><path d="M74 66 L118.500 80 L103 96 L56 80 Z" fill="#fff" /><path d="M163 66 L118.500 80 L134 96 L181 80 Z" fill="#eef1f6" /></g>
  <path d="M74 66 L118.500 54 L108 40 L62 52 Z" fill="#e3e8f0" /><path d="M163 66 L118.500 54 L129 40 L175 52 Z" fill="#d3dae6" />
  <path d="M84 103 l14 4.700 M84 110 l9 3" stroke="${theme}" stroke-width="3" stroke-linecap="round" />
  <path d="M118 46 c-2 -12 12 -14 9 -25 c-2 -7 -12 -5 -10 2 c2 6 13 4 18 -4" fill="none" stroke="${body.edge}" stroke-width="2" stroke-linecap="round" stroke-dasharray="0.1 4.500" />
  ${spark(141, 15, 6)}${spark(46, 40, 4.5, body.edge)}${spark(193, 44, 5, body.edge)}`,
);

/** A plug pulled out of a cloud. */
export const noNetwork = svg(
  237,
  146,
  `${paper}
  <path filter="url(#soft)" d="M82 92 a25 25 0 0 1 3 -50 a36 36 0 0 1 69 5 a23 23 0 0 1 2 45 Z" fill="url(#front)" />
  <path d="M105 57 a20 20 0 0 1 28 0 M112 65.500 a10 10 0 0 1 14 0" fill="none" stroke="#b4bfd0" stroke-width="4" stroke-linecap="round" /><circle cx="119" cy="74" r="3" fill="#b4bfd0" />
  <path d="M119 92 v8" stroke="#9aa6ba" stroke-width="4" />
  <path d="M108 100 h22 v6 a7 7 0 0 1 -7 7 h-8 a7 7 0 0 1 -7 -7 Z" fill="#9aa6ba" />
  <path d="M182 128 c14 0 14 -18 0 -18 h-12" fill="none" stroke="url(#warm)" stroke-width="4" stroke-linecap="round" />
  <g transform="rotate(-14 160 112)"><rect x="149" y="102" width="22" height="18" rx="6" fill="${theme}" /><path d="M149 107 h-8 M149 115 h-8" stroke="${body.dark}" stroke-width="3.500" stroke-linecap="round" /></g>
  <path d="M137 92 l4 -6 M144 96 l7 -3 M134 121 l2 6" stroke="${theme}" stroke-width="3" stroke-linecap="round" />
  ${spark(52, 38, 5, body.edge)}${spark(186, 34, 4.5, body.edge)}`,
);

/** Head and shoulders of somebody who isn't there yet. */
const absent = (x) =>
  `<path d="M${x - 17} 121 v-4 a17 17 0 0 1 34 0 v4 Z M${x - 9.5} 83 a9.500 9.500 0 1 0 19 0 a9.500 9.500 0 1 0 -19 0" fill="#fff" fill-opacity=".7" stroke="#b4bfd0" stroke-width="2.200" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="4 4.500" />`;

/** A house with its light on, and places for others beside it. */
export const nobody = svg(
  237,
  146,
  `${paper}
  <path d="M138 27 h9 v28 l-9 -8 Z" fill="#bcc6d6" />
  <path filter="url(#soft)" d="M84 62 L118.500 33 L153 62 V119 a6 6 0 0 1 -6 6 H90 a6 6 0 0 1 -6 -6 Z" fill="url(#front)" />
  <path d="M77 66 L118.500 30 L160 66" fill="none" stroke="#9aa6ba" stroke-width="7" stroke-linecap="round" stroke-linejoin="round" />
  <path d="M106 125 V98 a6 6 0 0 1 6 -6 h13 a6 6 0 0 1 6 6 V125 Z" fill="url(#warm)" /><circle cx="125.500" cy="110" r="1.800" fill="#fff" />
  <circle cx="118.500" cy="70" r="8.500" fill="#ffe3b5" stroke="${theme}" stroke-width="2.500" />
  ${absent(50)}${absent(187)}
  ${spark(62, 40, 5, body.edge)}${spark(181, 42, 6)}`,
);

/** Says by itself that nothing is to be upgraded: the pages show no text beside it. */
export const upToDate = svg(
  375,
  260,
  `<g transform="translate(69 36)">${paper}
  <rect filter="url(#soft)" x="83" y="14" width="70" height="114" rx="13" fill="url(#front)" /><rect x="89" y="21" width="58" height="98" rx="8" fill="#fff" />
  ${glyph("cloud-up", { x: 118, y: 56, size: 36, color: "#b4bfd0", stroke: 2.6 })}
  <path d="M102 86 h32 M102 96 h20" stroke="#dfe5ee" stroke-width="5" stroke-linecap="round" />
  <circle cx="155" cy="108" r="19" fill="#fff" /><circle cx="155" cy="108" r="15.500" fill="${green}" /><path d="M148 108 l5 5 l9.500 -10" fill="none" stroke="#fff" stroke-width="3.800" stroke-linecap="round" stroke-linejoin="round" />
  ${spark(60, 44, 5, body.edge)}${spark(180, 42, 6)}${spark(188, 76, 4, body.edge)}</g>
  <text x="187.500" y="207" text-anchor="middle" font-family="Noto Sans CJK SC, sans-serif" font-size="14" fill="${pale}">暂无可升级设备</text>`,
);

/** Two speech bubbles, in which nothing is said. */
export const noMessages = svg(
  237,
  146,
  `${paper}
  <path d="M132 62 h34 a12 12 0 0 1 12 12 v26 a12 12 0 0 1 -12 12 v12 l-15 -12 h-19 a12 12 0 0 1 -12 -12 v-26 a12 12 0 0 1 12 -12 Z" fill="url(#warm)" />
  <path filter="url(#soft)" d="M76 28 h60 a15 15 0 0 1 15 15 v36 a15 15 0 0 1 -15 15 h-36 l-20 17 v-17 h-4 a15 15 0 0 1 -15 -15 v-36 a15 15 0 0 1 15 -15 Z" fill="url(#front)" />
  <path d="M87 61 h0.100 M106 61 h0.100 M125 61 h0.100" stroke="#b4bfd0" stroke-width="9" stroke-linecap="round" />
  ${spark(46, 40, 4.5, body.edge)}${spark(176, 34, 6)}${spark(196, 62, 4, body.edge)}`,
);

/**
 * One dashed place for a widget, with (x, y) as its upper left corner. The size of 28 by 22 fits
 * the grid in noWidgets: steps of 34 across and 28 down leave gaps of 6 both ways, and the four
 * together keep 8 units from the white screen's sides and 9 from its top and bottom. The plus sign
 * there is centred on the first slot by hand, at 39 + 14 = 53 and 37 + 11 = 48, so it must move
 * along with that slot. Round caps lengthen each dash of 3 to about 5 and leave gaps of about 2.
 */
const slot = (x, y, color = "#b4bfd0") =>
  `<rect x="${x}" y="${y}" width="28" height="22" rx="5" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-dasharray="3 4" />`;

/** A wall screen with four empty places, above its keys. */
export const noWidgets = svg(
  140,
  140,
  `<g transform="translate(-1 -6) scale(.6 1)">${paper}</g>
  <rect filter="url(#soft)" x="25" y="22" width="90" height="96" rx="13" fill="url(#side)" />
  <rect x="31" y="28" width="78" height="68" rx="8" fill="#fff" />
  ${slot(39, 37, theme)}${slot(73, 37)}${slot(39, 65)}${slot(73, 65)}
  <path d="M48.500 48 h9 M53 43.500 v9" stroke="${theme}" stroke-width="2.500" stroke-linecap="round" />
  <path d="M41 107 h12 M64 107 h12 M87 107 h12" stroke="#fff" stroke-width="4" stroke-linecap="round" />
  ${spark(126, 16, 6)}${spark(11, 42, 4.5, body.edge)}${spark(131, 48, 4, body.edge)}`,
);
