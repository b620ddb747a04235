// Round signs: rooms, lighting, people. 120 units wide, drawn at 40 to 60.
import { downwards, glyph, svg } from "./pen.mjs";

/**
 * `light` is the top of the disc and `deep` its bottom. Radius 58 in a square of 120 leaves a
 * margin of 2.
 */
const sign = (name, [light, deep], color) =>
  svg(
    120,
    120,
    `<defs>${downwards("disc", light, deep)}</defs><circle cx="60" cy="60" r="58" fill="url(#disc)" />${glyph(name, { x: 60, y: 60, size: 66, color, stroke: 4.6 })}`,
  );

/**
 * Each entry is in the order of the last two parameters of `sign`: the disc's pair, then the
 * glyph's colour.
 */
const tints = {
  amber: [["#fff1d9", "#ffdfae"], "#e8890c"],
  rose: [["#ffe6e3", "#ffcdc8"], "#e0625a"],
  violet: [["#efe8ff", "#dccfff"], "#7a5bd0"],
  blue: [["#e2f0ff", "#c3deff"], "#3a82dc"],
  mint: [["#ddf6ec", "#b9ead7"], "#1f9e7c"],
};

/**
 * Spreads the entry into `sign`; a tint that isn't listed throws.
 */
export const room = (name, tint) => sign(name, ...tints[tint]);

/** A way of lighting: shining, or grey while it is off. */
export const lighting = (name) => (on) =>
  on ? sign(name, ["#ffc45e", "#ff9d2a"], "#fff") : sign(name, ["#eceff4", "#dde2ea"], "#97a2b5");

/**
 * From 32 to 88, so 6 show on either side of the head, which is 44 wide. It ends at 92, where the
 * shirt, painted later, covers its edge.
 */
const long = (color) => `<path d="M32 62 a28 30 0 0 1 56 0 v30 h-56 Z" fill="${color}" />`;
/**
 * Drawn over the head, for short hair and long. The lower edge meets in a parting at (61, 45) and
 * ends at 56, above the eyes.
 */
const fringe = (color) =>
  `<path d="M36 56 a24 24 0 0 1 48 0 c-10 0 -18 -4 -23 -11 c-5 7 -14 11 -25 11 Z" fill="${color}" />`;

/** `hair` is drawn behind the head (long) and over it. */
export const person = ([light, deep], skin, hair, shirt, isLong) =>
  svg(
    120,
    120,
    `<defs>${downwards("disc", light, deep)}<clipPath id="round"><circle cx="60" cy="60" r="58" /></clipPath></defs>
    <g clip-path="url(#round)"><rect width="120" height="120" fill="url(#disc)" />${isLong ? long(hair) : ""}
    <path d="M16 124 c0 -26 20 -33 44 -33 s44 7 44 33 Z" fill="${shirt}" />
    <path d="M50 76 h20 v15 a10 9 0 0 1 -20 0 Z" fill="${skin}" /><path d="M50 82 q10 8 20 0 v3 q-10 8 -20 0 Z" fill="#00000018" />
    <circle cx="60" cy="59" r="22" fill="${skin}" />${fringe(hair)}
    <circle cx="52" cy="62" r="2.300" fill="#3b2c2a" /><circle cx="68" cy="62" r="2.300" fill="#3b2c2a" />
    <path d="M53 70 q7 6 14 0" fill="none" stroke="#3b2c2a" stroke-width="2.200" stroke-linecap="round" /></g>`,
  );
