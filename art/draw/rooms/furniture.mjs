/*
 * Builds furniture and small things for a room as strings of SVG, put together from the shapes and
 * gradients of paint.mjs. Heights are negative, since y grows downwards and the floor is at 0.
 * Parts are joined from back to front, because later ones cover earlier ones, and many joints rely
 * on that. Pieces without choices are constants, built while the module loads, so the colours and
 * helpers they use must stand above them.
 */
import { across, box, chance, down, line, mix, oval, placed, shape, times } from "./paint.mjs";

// Things in their own colours, as under white light. Each stands with the middle of its foot at (0, 0).

export const OAK = "#c79a6b";
export const WALNUT = "#7d563c";
export const IRON = "#2f2c30";
const LINEN = "#efe8de";
const CLAY = "#cf7f5c";
const SAGE = "#86a08c";
const OCHRE = "#e2b160";

/**
 * Shadows mix in a warm near-black, not plain black. Callers use parts from 0.04 to 0.4.
 */
const dark = (color, part = 0.2) => mix(color, "#2a1c1a", part);

/** Upholstered, or just round: lighter at the top. */
export const soft = (x, y, width, height, color, round) =>
  down([mix(color, "#ffffff", 0.2), color, dark(color, 0.16)], (fill) => box(x, y, width, height, fill, round));

/**
 * Drawn around (0, 0), so that x and y give its middle and it turns about that.
 */
const cushion = (x, y, color, turn) => placed(x, y, 1, soft(-16, -15, 32, 30, color, 8), turn);
/**
 * The feet stand 3 units further out than the tops: legs(88, 14) goes from 88 at the top to 91 on
 * the floor.
 */
const legs = (half, height, color = WALNUT) =>
  line(`M${-half} ${-height} l-3 ${height} M${half} ${-height} l3 ${height}`, color, 3.5);

/**
 * The seats come after the cushions and hide their lower edges; the arms come last and close both
 * ends.
 */
export const sofa =
  legs(88, 14) +
  box(-96, -78, 192, 60, dark(LINEN, 0.3), 12) +
  times(3, (i) => soft(-90 + i * 60, -88, 60, 50, dark(LINEN, 0.07), 11)) +
  cushion(-68, -58, CLAY, -10) +
  cushion(-44, -55, OCHRE, 8) +
  cushion(68, -58, SAGE, 10) +
  soft(-98, -28, 196, 17, dark(LINEN), 5) +
  times(3, (i) => soft(-90 + i * 60, -45, 60, 21, LINEN, 8)) +
  soft(-107, -62, 21, 51, dark(LINEN, 0.04), 9) +
  soft(86, -62, 21, 51, dark(LINEN, 0.04), 9);

/**
 * The linen is 7 units narrower than the oak on each side, which leaves the shell as a rim.
 */
export const armchair =
  legs(24, 20) +
  soft(-32, -88, 64, 64, OAK, 26) +
  soft(-25, -79, 50, 48, LINEN, 19) +
  cushion(0, -50, CLAY, 6) +
  soft(-30, -38, 60, 19, LINEN, 8) +
  soft(-39, -54, 12, 36, OAK, 6) +
  soft(27, -54, 12, 36, OAK, 6);

/**
 * The thin dark legs are the rear ones: they end 6 units above the floor and so seem further away.
 */
export const chair = (color) =>
  line("M-13 -34 l-1 28 M13 -34 l1 28", dark(WALNUT, 0.4), 2.5) +
  legs(16, 36) +
  soft(-20, -86, 40, 42, color, 14) +
  soft(-22, -43, 44, 10, dark(color, 0.12), 5);

/**
 * The top is a flat oval, five times as wide as high. The same oval in walnut 3.5 units lower
 * shows as its edge.
 */
export const roundTable = (half, height) =>
  legs(half * 0.6, height) +
  line(`M0 ${-height} v${height - 7}`, dark(WALNUT), 3) +
  oval(0, 3.5 - height, half, half / 5, WALNUT) +
  oval(0, -height, half, half / 5, OAK);

/**
 * The sheet widens from 160 at the head to 216 at the front, which gives the bed its depth.
 */
export const bed =
  soft(-84, -168, 168, 84, "#b9a596", 12) +
  times(5, (i) => line(`M${-56 + i * 28} -166 v70`, "#00000018")) +
  shape("M-112 -26 H112 V-6 H-112 Z", WALNUT) +
  legs(100, 8) +
  shape("M-80 -108 H80 L108 -52 H-108 Z", "#f6f2ec") +
  soft(-72, -134, 68, 34, "#faf6f0", 12) +
  soft(4, -134, 68, 34, "#faf6f0", 12) +
  cushion(-20, -110, CLAY, -7) +
  cushion(18, -109, OCHRE, 7) +
  down(["#f4ede3", "#ebe2d6", "#c9bdb0"], (fill) =>
    shape("M-90 -94 Q0 -100 90 -94 L114 -52 Q119 -30 116 -16 Q0 -10 -116 -16 Q-119 -30 -114 -52 Z", fill),
  ) +
  shape("M-90 -94 Q0 -100 90 -94 L96 -83 Q0 -88 -96 -83 Z", "#fffdf8") +
  down([mix(SAGE, "#ffffff", 0.15), SAGE, dark(SAGE, 0.3)], (fill) =>
    shape(
      "M-107 -67 Q0 -72 107 -67 L116 -50 Q120 -34 118 -24 Q100 -40 96 -42 Q0 -38 -96 -42 Q-100 -40 -118 -24 Q-120 -34 -116 -50 Z",
      fill,
    ),
  );

/**
 * `width` is that of one door: three of 40 make a body of 124, with 2 units over at each end.
 */
export const cabinet = (doors, width, height) =>
  legs((doors * width) / 2 - 8, 10) +
  box((-doors * width) / 2 - 2, -height - 3, doors * width + 4, height - 6, WALNUT, 3) +
  times(doors, (i) => {
    // The door's left edge, with the row centred on 0: three doors of 40 start at -60, -20 and 20.
    const x = (i - doors / 2) * width;
    return soft(x + 0.6, -height, width - 1.2, height - 12, OAK, 1.5) + oval(x + width / 2, 8 - height, 1.5, 1.5, IRON);
  });

/**
 * Drawn upright from its foot and then turned about it. The foot at -26 lies 6 units below the
 * pot's rim, so the pot hides it.
 */
const leaf = (length, turn, color) =>
  placed(
    0,
    -26,
    1,
    line(`M0 0 V${-length}`, "#3f6548", 1.3) +
      shape(`M0 ${16 - length} c-17 -9 -14 -32 0 -46 c14 14 17 37 0 46`, color) +
      line(`M0 ${14 - length} v-36`, "#ffffff30", 0.8),
    turn,
  );

/**
 * Dividing by 2.5 gives the first three leaves the darkest green, the next two the middle one and
 * the last two, in front, the lightest.
 */
export const plant =
  [
    [44, -36],
    [46, 34],
    [72, -19],
    [78, 15],
    [92, -3],
    [52, -8],
    [36, 14],
  ]
    .map(([length, turn], i) => leaf(length, turn, ["#3d7355", "#4f8d62", "#67a46f"][Math.floor(i / 2.5)]))
    .join("") +
  across([dark(LINEN, 0.12), LINEN, dark(LINEN, 0.3)], (fill) => shape("M-17 -32 H17 L13 -3 Q0 3 -13 -3 Z", fill));

/**
 * The twigs turn by -22, 0 and 22 degrees about a point in the neck, which the body then covers.
 */
export const vase = (color = CLAY) =>
  times(3, (i) =>
    placed(
      0,
      -18,
      1,
      line("M0 0 V-24", "#5b6f48", 0.8) + times(4, (k) => oval(k % 2 ? 2.6 : -2.6, -10 - k * 5, 2.6, 1.8, "#7c9a66")),
      i * 22 - 22,
    ),
  ) + shape("M-3 -21 H3 V-16 Q11 -9 5 0 H-5 Q-11 -9 -3 -16 Z", color);

/**
 * The row starts at 0 and grows to the right. `seed` must be a whole number from 0 up, as it also
 * picks the colours: books(3, 4) takes OCHRE, CLAY and LINEN.
 */
export const books = (count, seed) =>
  times(count, (i) => {
    const height = 19 + chance(i + seed) * 9;
    return box(i * 6.4, -height, 5.8, height, [CLAY, LINEN, SAGE, "#55688a", OCHRE][(i + seed) % 5], 0.8);
  });

export const cup = box(-4, -8, 8, 8, "#fff", 2) + line("M4 -6 q4 1.500 0 4", "#fff", 1.2);
export const glass =
  shape("M-4 -21 H4 Q5 -10 0 -9 Q-5 -10 -4 -21", "#ffffffaa") +
  shape("M-4 -15 H4 Q3 -10 0 -10 Q-3 -10 -4 -15", "#a3283c") +
  line("M0 -9 V0 m-3 0 h6", "#ffffffcc");

/** Hangs with its upper left corner at (0, 0), 56 by 74. */
export const painting = (kind) =>
  box(1, 3, 56, 74, "#00000026", 1) +
  box(0, 0, 56, 74, WALNUT, 1) +
  box(2, 2, 52, 70, "#faf5ec") +
  [
    oval(33, 25, 10, 10, OCHRE) +
      shape("M8 64 V50 Q20 32 33 48 T48 46 V64 Z", CLAY) +
      shape("M8 64 Q26 46 48 58 V64 Z", "#55688a"),
    shape("M12 64 V34 a16 16 0 0 1 32 0 V64 Z", SAGE) +
      shape("M21 64 V38 a7 7 0 0 1 14 0 V64 Z", "#faf5ec") +
      oval(40, 17, 5, 5, CLAY),
  ][kind];

/**
 * Each slat takes 8 units, 6 of wood with 1 on either side, where the dark board shows through.
 */
export const slats = (x, count, top, bottom) =>
  box(x, top, count * 8, bottom - top, dark(OAK, 0.4)) +
  times(count, (i) => box(x + i * 8 + 1, top, 6, bottom - top, "#d8b58e"));

/** From `x` to the side that the sign of `width` gives. */
export function curtain(x, width, top, bottom) {
  // Keeps the sign of `width`: -50 gives folds of -10 that go left from x. The smaller of both
  // edges is then the left one, 90 for the first fold from 100. The extra 0.4 lets neighbours
  // overlap, so no seam shows.
  const fold = width / 5;
  return times(5, (i) =>
    across(["#b9ada0", "#f1eae0", "#d9cfc2"], (fill) =>
      box(Math.min(x + i * fold, x + (i + 1) * fold), top, Math.abs(fold) + 0.4, bottom - top + (i % 2) * 2, fill, 2),
    ),
  );
}
