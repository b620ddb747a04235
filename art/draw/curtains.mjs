// The pieces of which the app puts a curtain together.
import { downwards, sidewards, svg } from "./pen.mjs";

export const WIDTH = 200;
export const HEIGHT = 206;

export const window = svg(
  WIDTH,
  HEIGHT,
  `${downwards("daylight", "#8cc8fa", "#e3f3ff")}
  <rect width="200" height="198" fill="url(#daylight)" />
  <circle cx="127" cy="46" r="24" fill="#fff6d6" opacity=".4" /><circle cx="127" cy="46" r="15" fill="#fff3c4" />
  <path d="M50 76 a9 9 0 0 1 9 -12 a12 12 0 0 1 23 1 a6 6 0 0 1 2 11 Z" fill="#fff" opacity=".85" />
  <path d="M0 198 V150 C40 118 72 132 108 152 C140 128 172 128 200 146 V198 Z" fill="#a7d9bd" />
  <path d="M0 198 V172 C52 152 120 186 200 164 V198 Z" fill="#7cc49c" />
  <path d="M100 0 V198 M0 104 H200" stroke="#fff" stroke-width="4" />
  <rect x="3.5" y="3.5" width="193" height="191" fill="none" stroke="#fff" stroke-width="7" />
  <rect y="196" width="200" height="6" rx="2" fill="#dfe3ec" />`,
);

export const rail = svg(
  WIDTH,
  9,
  `${downwards("rail", "#8a93a6", "#59627a")}<rect width="200" height="9" rx="3" fill="url(#rail)" />`,
);

export const vane = svg(
  17,
  HEIGHT,
  `${sidewards("vane", "#fff8ec", "#f8dfb8", "#e4b678")}<path d="M0 0 H17 V204 q-8.5 4 -17 0 Z" fill="url(#vane)" />`,
);

/** A panel of cloth with a fold for every 20 units; `shades` run across each fold. */
export function cloth(width, shades = ["#e5a558", "#f8d29c", "#f2bf7e", "#e5a558"]) {
  const folds = Array.from(
    { length: width / 20 },
    (_, i) => `<path d="M${i * 20} 0 h20.4 V202 q-10.2 7 -20.4 0 Z" fill="url(#fold)" />`,
  );
  return svg(
    width,
    HEIGHT,
    `${sidewards("fold", ...shades)}${downwards("pleat", "#8a551a55", "#8a551a00")}${folds.join("")}
    <rect width="${width}" height="18" fill="url(#pleat)" /><path d="M0 188 H${width}" stroke="#fff" stroke-width="2" opacity=".35" />`,
  );
}

/** A window with its rail, and panels that stand at [x, width]. Its own box is 200 by 215. */
export const dressed = (panels, over = "") =>
  `${rail}<g transform="translate(0 9)">${window}${panels.map(([x, width]) => `<g transform="translate(${x} 0)">${cloth(width)}</g>`).join("")}${over}</g>`;
