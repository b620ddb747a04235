// A living room in the evening: the picture of a scene that has none of its own.
import { downwards, outwards, sidewards, svg } from "./pen.mjs";

/**
 * A hanging lamp with the top of its shade at (x, y). It fills from beam, halo and shade, which
 * evening defines, so it works only inside that picture. The cord starts at -80, which reaches the
 * upper edge of pictures up to 400 high, as 320 - 400 = -80, and ends 2 units inside the shade.
 * The shade comes last and covers the cord's end and the middle of the halo. At (188, 70) the beam
 * ends at 330, below the picture's edge at 320, so no lower rim shows.
 */
const pendant = (x, y, size) => `
  <path d="M${x - 40 * size} ${y + 30 * size} L${x - 120 * size} ${y + 260 * size} H${x + 120 * size} L${x + 40 * size} ${y + 30 * size} Z" fill="url(#beam)" />
  <rect x="${x - 1}" y="-80" width="2" height="${y + 82}" fill="#232a42" />
  <circle cx="${x}" cy="${y + 34 * size}" r="${86 * size}" fill="url(#halo)" />
  <path d="M${x - 42 * size} ${y + 36 * size} C${x - 42 * size} ${y + 8 * size} ${x - 20 * size} ${y} ${x} ${y} C${x + 20 * size} ${y} ${x + 42 * size} ${y + 8 * size} ${x + 42 * size} ${y + 36 * size} Z" fill="url(#shade)" />`;

/**
 * The pot is painted after the leaves and hides where they meet. Its foot at 246 stands on the
 * floor, which begins at 236.
 */
const plant = `<path d="M296 214 C280 190 276 172 284 156 C296 170 300 190 298 214 Z M300 214 C300 182 306 160 322 148 C326 170 318 196 302 214 Z M298 214 C286 204 268 198 256 200 C264 214 282 220 298 218 Z M302 214 C312 202 328 196 340 198 C334 212 318 220 302 218 Z" fill="#3f8f7a" />
  <path d="M282 212 h34 l-5 34 h-24 Z" fill="#f0e3d2" />`;

/**
 * Painted from back to front: the arms cover the outer ends of the seats. The feet end at 253, on
 * the rug that evening paints before it.
 */
const sofa = `<rect x="82" y="176" width="168" height="54" rx="16" fill="#d9783f" />
  <rect x="92" y="202" width="74" height="30" rx="9" fill="#f09a5c" /><rect x="168" y="202" width="74" height="30" rx="9" fill="#f09a5c" />
  <rect x="70" y="196" width="28" height="46" rx="12" fill="#e58749" /><rect x="234" y="196" width="28" height="46" rx="12" fill="#e58749" />
  <rect x="80" y="228" width="172" height="16" rx="6" fill="#c9692f" />
  <path d="M90 244 v9 M242 244 v9" stroke="#232a42" stroke-width="5" stroke-linecap="round" />
  <rect x="104" y="184" width="30" height="30" rx="7" fill="#ffe0b0" transform="rotate(-10 119 199)" />`;

/**
 * The moon's sickle is a bright disc with a smaller one in the pane's colour laid over its upper
 * left, so both dark fills must stay the same. Bars and frame come last, over the sky.
 */
const night = `<rect x="34" y="66" width="86" height="84" rx="5" fill="#1d2642" />
  <circle cx="96" cy="90" r="10" fill="#ffe9bf" /><circle cx="91.500" cy="87" r="9" fill="#1d2642" />
  ${[
    [50, 84],
    [66, 100],
    [58, 122],
    [78, 76],
    [104, 116],
  ]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="1.300" fill="#fff" opacity=".8" />`)
    .join("")}
  <path d="M77 66 V150 M34 108 H120" stroke="#5c658b" stroke-width="3" /><rect x="34" y="66" width="86" height="84" rx="5" fill="none" stroke="#6d769c" stroke-width="4" />`;

/** 375 units wide; room is added above the ceiling lamp when higher than 320. */
export const evening = (height) =>
  svg(
    375,
    height,
    `<defs>
      ${downwards("wall", "#333c60", "#4b5079", "#8a6a78")}${downwards("floor", "#5a4358", "#3a3150")}
      ${outwards("halo", "#fff8e2", "#ffdf9c99", "#ffce7000")}${downwards("beam", "#ffe9b488", "#ffd98a33", "#ffd98a00")}
      ${sidewards("shade", "#f59a2c", "#ffc163", "#f59a2c")}
    </defs>
    <rect y="${320 - height}" width="375" height="${height}" fill="url(#wall)" />
    <rect y="236" width="375" height="84" fill="url(#floor)" />
    ${night}
    <rect x="286" y="84" width="46" height="56" rx="3" fill="#f3e2cd" /><circle cx="309" cy="106" r="11" fill="#f0a35c" /><path d="M290 136 q19 -22 38 0 Z" fill="#6d88a8" />
    <ellipse cx="170" cy="262" rx="128" ry="18" fill="#e7b37a" opacity=".5" />
    ${sofa}${plant}${pendant(188, 70, 1)}`,
    `0 ${320 - height} 375 ${height}`,
  );
