// Windows, doors and air.
import { downwards, glyph, theme } from "./pen.mjs";
import { body, led, stage } from "./stage.mjs";

/**
 * What lies behind curtain and sheer. The frame is painted last and covers the outer edges of sky
 * and hills; the bars cross at (125, 131), the middle of the pane.
 */
const view = `${downwards("sky", "#bfe3ff", "#eaf6ff")}
  <rect x="58" y="70" width="134" height="122" rx="4" fill="url(#sky)" />
  <circle cx="160" cy="99" r="13" fill="#fff3c9" />
  <path d="M58 192 V168 C80 150 97 160 118 170 C145 150 170 152 192 170 V192 Z" fill="#a9dcb5" />
  <path d="M125 70 V192 M58 131 H192" stroke="#fff" stroke-width="5" />
  <rect x="58" y="70" width="134" height="122" rx="4" fill="none" stroke="#fff" stroke-width="7" />`;
/**
 * Goes after the cloth: it reaches down to 61 and so hides the upper edge of the folds at 60.
 */
const rail = `<rect filter="url(#soft)" x="42" y="50" width="166" height="11" rx="5.5" fill="url(#body)" />
  <rect filter="url(#soft)" x="44" y="46" width="15" height="30" rx="5" fill="url(#metal)" />`;

/** Folds of cloth from x, `width` wide. */
const cloth = (x, width, folds, [light, dark], opacity = 1) =>
  Array.from({ length: folds }, (_, i) => {
    const w = width / folds;
    // Out along the top, down to 200, and back in a curve that sags 3 units, half of its control
    // point's 6, which gives each fold a round hem.
    return `<path d="M${x + i * w} 60 h${w} V200 q${-w / 2} 6 ${-w} 0 Z" fill="${i % 2 ? dark : light}" opacity="${opacity}" />`;
  }).join("");

const linen = ["#f2bf7e", "#e8ac63"];

/**
 * Closed, the panels cover 48 to 125 and 125 to 202 and meet in the middle; open, each is gathered
 * to 30 units at its outer end. The folds get narrower too, 7.5 instead of about 12.8.
 */
export const curtain = (open) =>
  stage(
    open,
    `${view}<g filter="url(#soft)">${open ? cloth(48, 30, 4, linen) + cloth(172, 30, 4, linen) : cloth(48, 77, 6, linen) + cloth(125, 77, 6, linen)}</g>${rail}`,
  );

/**
 * Taken in turn by the nine vanes of sheer, so the first and the last are white. Closed vanes are
 * 17.5 wide, just their distance, and leave no gap.
 */
const voile = ["#ffffff", "#c6d0e2"];

/** Vanes that turn: edge on while open. */
export const sheer = (open) =>
  stage(
    open,
    `${view}<g filter="url(#soft)">${Array.from({ length: 9 }, (_, i) => {
      const w = open ? 5 : 17.5;
      return `<rect x="${55 + i * 17.5 - w / 2}" y="60" width="${w}" height="140" rx="2" fill="${voile[i % 2]}" opacity="${open ? 0.95 : 0.93}" />`;
    }).join("")}</g>${rail}`,
  );

/**
 * A finished picture, not a function of a state. The nine keys are laid out in rows of three: i =
 * 5 gives column 2 and row 1, so (140, 101).
 */
export const lock = stage(
  true,
  `<rect x="0" y="0" width="250" height="250" fill="#c98a52" /><rect x="0" y="0" width="250" height="250" fill="url(#wood)" />
  ${downwards("wood", "#d79a62", "#b87743")}
  <path d="M38 0 V250 M212 0 V250" stroke="#a5683a" stroke-width="3" opacity=".6" />
  <rect filter="url(#soft)" x="92" y="34" width="66" height="182" rx="20" fill="url(#metal)" />
  <rect x="98" y="40" width="54" height="110" rx="15" fill="#1f2740" />
  <circle cx="125" cy="59" r="9" fill="#0e1424" stroke="#55617a" stroke-width="2.5" /><circle cx="128" cy="56" r="2.5" fill="#8fb4ff" />
  ${[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => `<circle cx="${110 + (i % 3) * 15}" cy="${86 + Math.floor(i / 3) * 15}" r="3.2" fill="#fff" opacity=".85" />`).join("")}
  ${glyph("fingerprint", { x: 125, y: 136, size: 20, color: theme, stroke: 1.8 })}
  <rect filter="url(#soft)" x="112" y="168" width="76" height="17" rx="8.5" fill="url(#body)" /><circle cx="125" cy="176.5" r="15" fill="url(#body)" stroke="${body.edge}" />`,
);

/**
 * floorHeating lifts these streams by replacing " 140 " in the finished text, so the start must
 * stay written as 140 with a space on both sides.
 */
const breeze = (color) =>
  [88, 125, 162]
    .map(
      (x) =>
        `<path d="M${x} 140 c-14 18 12 26 0 46" fill="none" stroke="${color}" stroke-width="7" stroke-linecap="round" />`,
    )
    .join("");

/** An indoor unit on a wall of its own; it blows in `color` while it runs. */
export const airUnit = (wall, color, sign) => (on) =>
  stage(
    on && wall,
    `${on ? breeze(color) : ""}
    <rect filter="url(#soft)" x="40" y="70" width="170" height="58" rx="14" fill="url(#body)" />
    <path d="M54 112 H196" stroke="${on ? color : body.ink}" stroke-width="7" stroke-linecap="round" />
    ${glyph(sign, { x: 125, y: 90, size: 30, color: on ? color : body.ink, stroke: 3.5 })}${led(192, 86, on)}`,
  );

/**
 * The lifted streams run from 74 to 120 and so end above the floor, which begins at 140. They are
 * drawn in both states, only in another colour.
 */
export const floorHeating = (on) =>
  stage(
    on,
    `<path d="M0 140 H250 V250 H0 Z" fill="${on ? "#e7a35d" : "#6f7b92"}" />
    <path filter="url(#soft)" d="M36 160 H190 a11 11 0 0 1 0 22 H60 a11 11 0 0 0 0 22 H214" fill="none" stroke="${on ? "#ff5a3c" : "#fff"}" stroke-width="8" stroke-linecap="round" />
    ${breeze(on ? "#e8692a" : body.dark).replaceAll(" 140 ", " 74 ")}`,
  );
