/*
 * Draws lamps as pictures of 250 by 250 units, one function for each kind, which takes whether the
 * lamp is on. Each builds a string of shapes and hands it to stage together with that state.
 * Shapes are painted in the order of the string, so light that should lie behind a lamp has to
 * come before it. Fills and filters such as beam, halo, metal and soft are called by id and must
 * come from stage; only shade and rainbow are defined here.
 */
import { sidewards } from "./pen.mjs";
import { body, glow, stage } from "./stage.mjs";

/** Darker than the wall: a pale one melts into page and card, and the round view looks cut off. */
const ceiling = (on) => `<rect x="0" y="0" width="250" height="58" fill="${on ? "#f7c577" : "#aab5c9"}" />
  <rect x="0" y="58" width="250" height="2" fill="${on ? "#e9ad55" : "#98a4ba"}" />`;

/** Seen from below, so that its lens shows. */
export const downlight = (on) =>
  stage(
    on,
    `${on ? `<path d="M74 126 L4 250 H246 L176 126 Z" fill="url(#beam)" />` : ""}
    ${ceiling(on)}
    <path filter="url(#soft)" d="M67 59 H183 V124 A58 27 0 0 1 67 124 Z" fill="url(#metal)" />
    <path d="M80 66 V98" stroke="#fff" stroke-opacity=".22" stroke-width="7" stroke-linecap="round" />
    <ellipse cx="125" cy="124" rx="49" ry="20" fill="${on ? glow.warm : body.edge}" />
    <ellipse cx="125" cy="126" rx="37" ry="14" fill="${on ? glow.white : body.dark}" />
    ${on ? `<ellipse cx="125" cy="130" rx="62" ry="26" fill="url(#halo)" opacity=".8" />` : ""}`,
  );

/**
 * Here y is the lower rim of the shade, not its top. The cone always ends at 250, the picture's
 * lower edge, however high the lamp hangs.
 */
const light = (
  x,
  y,
  size,
) => `<path d="M${x - 45 * size} ${y} L${x - 105 * size} 250 H${x + 105 * size} L${x + 45 * size} ${y} Z" fill="url(#beam)" />
  <circle cx="${x}" cy="${y}" r="${78 * size}" fill="url(#halo)" />`;

/** Shades on cords; `size` 1 is 100 units wide. The light of all lies behind each. */
const pendants = (on, lamps) =>
  stage(
    on,
    sidewards("shade", ...(on ? ["#ff9a1f", "#ffb84d", "#ff9a1f"] : ["#4a556a", "#5f6b82", "#4a556a"])) +
      (on ? lamps.map(([x, y, size]) => light(x, y + 52 * size, size)).join("") : "") +
      lamps
        .map(([x, y, size]) => {
          // Half the width and the whole height of the shade: size 1.15 at (125, 74) gives 57.5
          // and 59.8, so it spans 67.5 to 182.5 and ends at 133.8.
          const w = 50 * size;
          const h = 52 * size;
          // The shade is painted last: it hides the lower part of the cap and the upper half of
          // the bulb, whose middle lies on the rim.
          return `<rect x="${x - 1.25}" y="0" width="2.5" height="${y}" fill="${body.ink}" />
            <rect x="${x - 5 * size}" y="${y - 10 * size}" width="${10 * size}" height="${14 * size}" rx="${3 * size}" fill="${body.ink}" />
            <circle cx="${x}" cy="${y + h}" r="${13 * size}" fill="${on ? glow.white : "#b9c2d1"}" />
            <path filter="url(#soft)" fill="url(#shade)" d="M${x - w} ${y + h} C${x - w} ${y + h * 0.3} ${x - w * 0.5} ${y} ${x} ${y} C${x + w * 0.5} ${y} ${x + w} ${y + h * 0.3} ${x + w} ${y + h} Z" />`;
        })
        .join(""),
  );

export const pendant = (on) => pendants(on, [[125, 74, 1.15]]);
/**
 * At size 0.62 a cone is 65.1 wide to each side, so the outer two reach from 2.9 to 247.1 and stay
 * within the picture.
 */
export const lampGroup = (on) =>
  pendants(on, [
    [68, 94, 0.62],
    [182, 106, 0.62],
    [125, 56, 0.7],
  ]);

/**
 * Glow, band and chips share this one path, so they stay on top of each other when it changes.
 */
const ribbon = "M34 92 H150 a25 25 0 0 1 0 50 H100 a25 25 0 0 0 0 50 H216";
/**
 * Dashes of 0.1 with round caps become dots 6 wide, one every 15.5 units.
 */
const chips = (color) =>
  `<path d="${ribbon}" fill="none" stroke="${color}" stroke-width="6" stroke-linecap="round" stroke-dasharray="0.1 15.4" stroke-dashoffset="-6" />`;

/**
 * The rainbow runs from left to right across the picture, not along the ribbon, so parts above
 * each other have the same colour.
 */
export const strip = (on) =>
  stage(
    on,
    `${sidewards("rainbow", "#ff5f6d", "#ffb03a", "#6fdc8c", "#3fb6ff", "#9a6bff")}
    ${on ? `<rect x="0" y="0" width="250" height="250" fill="#2c3350" opacity=".88" /><path d="${ribbon}" fill="none" stroke="url(#rainbow)" stroke-width="34" opacity=".75" filter="url(#blur)" />` : ""}
    <g filter="url(#soft)"><path d="${ribbon}" fill="none" stroke="${on ? "url(#rainbow)" : body.light}" stroke-width="17" stroke-linecap="round" /></g>
    ${chips(on ? "#ffffff" : body.ink)}`,
  );

/**
 * Turns around (x, 92), the top of the housing; the holder is outside the group and stays upright.
 * A positive tilt swings the light to the left.
 */
const spot = (on, x, tilt) => `<g transform="rotate(${tilt} ${x} 92)">
    ${on ? `<path d="M${x - 13} 140 L${x - 42} 260 H${x + 42} L${x + 13} 140 Z" fill="url(#beam)" />` : ""}
    <g filter="url(#soft)"><rect x="${x - 14}" y="92" width="28" height="50" rx="7" fill="url(#metal)" /></g>
    <rect x="${x - 11}" y="136" width="22" height="6" rx="3" fill="${on ? glow.white : body.dark}" />
    ${on ? `<circle cx="${x}" cy="140" r="24" fill="url(#halo)" />` : ""}
  </g>
  <rect x="${x - 4}" y="74" width="8" height="24" rx="3" fill="${body.dark}" />`;

/** A bus controller with its track of spots. */
export const track = (on) =>
  stage(
    on,
    `${spot(on, 66, 14)}${spot(on, 125, 0)}${spot(on, 184, -14)}
    <g filter="url(#soft)"><rect x="0" y="60" width="250" height="16" fill="url(#metal)" /></g>`,
  );
