/*
 * Paints the views as SVG strings, once, when the module loads; rooms then reuse the same string.
 * A view is stacked from far to near: air, lights in the sky, then ranges or rows that each reach
 * down to 260 and cover the foot of the one behind. What looks random comes from `chance`, so a
 * view is the same in every run. `drawing` in litRoom.mjs takes `view` for the window, and
 * `daylight` and `color` for the light in the room.
 */
import { blurred, box, chance, down, line, oval, placed, pool, shape, times } from "./paint.mjs";

// Views from a window, 300 by 260, with the horizon at 190. A narrow window shows the middle.

const air = (...colors) => down(colors, (fill) => box(0, 0, 300, 200, fill)) + box(0, 199, 300, 61, colors.at(-1));
/**
 * A finished string, shared by three skies. The offsets 99 and 7 give height and brightness other
 * numbers than the place across; with the same one, the stars would lie on a slanting line. They
 * stay above 150, clear of the horizon.
 */
const stars = times(60, (i) =>
  oval(chance(i) * 300, chance(i + 99) * 150, 0.7, 0.7, "#fff", `opacity="${0.3 + chance(i + 7) * 0.7}"`),
);
/**
 * `glow` colours the halo only; the disc is the same in every sky. Size 17 gives a halo 119 to
 * either side and 85 up and down.
 */
const sun = (x, y, size, glow) => pool(x, y, size * 7, size * 5, glow) + oval(x, y, size, size, "#fff8e0");
/**
 * `y` is the top of the flat bar, not the middle. The ovals rise above it but end at 11 or less,
 * inside the bar's 12, so the underside stays straight.
 */
const cloud = (x, y, size, color) =>
  placed(x, y, size, box(-30, 0, 62, 12, color, 6) + oval(-8, 0, 13, 11, color) + oval(10, 2, 11, 8, color));
/**
 * Seven streaks from 50 down to 146, all above the horizon.
 */
const streaks = (color) =>
  blurred(
    1.5,
    times(7, (i) => oval(20 + chance(i + 3) * 260, 50 + i * 16, 28 + chance(i) * 30, 2.5, color, 'opacity=".55"')),
  );

/**
 * Colours go from far to near: each range starts 22 lower and is painted over the one before.
 */
const hills = (...colors) =>
  colors
    .map((color, i) => {
      // The lean changes sign from range to range, so a crest stands before a dip. The first, at
      // 172 with -16, rises to 156 on the left; the second, at 194, sinks there to 210.
      const [y, lean] = [172 + i * 22, i % 2 ? 16 : -16];
      // `T` mirrors the control point before it, so the one lean also shapes the waves that
      // follow.
      return shape(`M0 ${y} Q50 ${y + lean * 2} 110 ${y} T210 ${y + 2} T300 ${y - 4} V260 H0 Z`, color);
    })
    .join("");

/**
 * The origin is near the lowest branches: the tip is 60 above, and the trunk runs to 80 below.
 */
const fir = (color) => shape("M0 -60 L9 -38 H5 L14 -19 H9 L19 2 H2 V80 H-2 V2 H-19 L-9 -19 H-14 L-5 -38 H-9 Z", color);
/**
 * The box comes last, as ground that hides the trunks. `y` also feeds `chance`, so rows don't
 * repeat each other's gaps.
 */
const firs = (y, size, color) =>
  times(15, (i) => placed(i * 21 + chance(i + y) * 12, y, size * (0.7 + chance(i * y) * 0.6), fir(color))) +
  box(0, y, 300, 260 - y, color);

/**
 * The snow repeats the rock's three summits (48 132, 140 104, 228 122); move a summit in both
 * paths.
 */
const peaks = (rock, snow) =>
  shape("M0 180 L48 132 L84 164 L140 104 L186 156 L228 122 L300 184 V260 H0 Z", rock) +
  shape(
    "M140 104 L163 130 L148 124 L140 138 L130 123 L117 129 Z M48 132 L64 146 L48 143 L35 145 Z M228 122 L247 138 L229 134 L212 135 Z",
    snow,
  );

/**
 * Without `lit` the towers have no windows, as in the far row of the day.
 */
function towers(top, color, lit) {
  return times(13, (i) => {
    // The remainder shifts a whole row to the left: rows at 140 and 178 start at -8 and -2, so the
    // near towers don't stand exactly before the far ones. Roofs lie up to 60 below `top`.
    const [x, y] = [i * 24 - (top % 11), top + chance(i + top) * 60];
    // Three columns of 18: `k` = 5 is the third column of the second row. `k + i * 54` gives each
    // window of a row its own number, and roughly 38 in 100 are lit.
    const windows = times(54, (k) =>
      lit && chance(k + i * 54) > 0.62 ? box(x + 3.5 + (k % 3) * 5.5, y + 5 + Math.floor(k / 3) * 7, 2.6, 3, lit) : "",
    );
    // The wall goes first, or it would cover its windows.
    return box(x, y, 21, 260 - y, color) + windows;
  });
}

/**
 * Clear at the top and full at the lower edge. `color` must have six digits, as an alpha is
 * appended. The band runs 10 beyond both sides, to keep its blurred ends out of the view.
 */
const ribbon = (y, color) =>
  blurred(
    7,
    down([`${color}00`, `${color}66`, color], (fill) =>
      shape(
        `M-10 ${y} C60 ${y + 50} 110 ${y - 40} 170 ${y - 10} S260 ${y} 310 ${y - 50} v-70 C200 ${y - 60} 150 ${y - 130} -10 ${y - 60} Z`,
        fill,
      ),
    ),
  );

/** `daylight`: how much of the room it lights, from 0 to 1, and in which `color`. */
export const skies = {
  day: {
    daylight: 0.9,
    color: "#fffaf0",
    view:
      air("#5aaef2", "#a5d6fa", "#eaf6ff") +
      cloud(120, 60, 1, "#fff") +
      cloud(205, 98, 0.7, "#f4faff") +
      cloud(40, 104, 0.6, "#f4faff") +
      towers(140, "#bcd6ec") +
      towers(178, "#9dbfdc", "#e6f3ff"),
  },
  dawn: {
    daylight: 0.55,
    color: "#ffd596",
    view:
      air("#8fb0e0", "#f6c6b4", "#ffd98c") +
      sun(160, 150, 17, "#ffcf70") +
      streaks("#fff0d8") +
      hills("#e9ae7c", "#d9964e", "#b87536"),
  },
  dusk: {
    daylight: 0.2,
    color: "#ffa98c",
    view: air("#4b4699", "#b46aa8", "#ff9c86", "#ffd092") + streaks("#ffc0b0") + hills("#93599a", "#663f82", "#412b60"),
  },
  night: {
    daylight: 0.05,
    color: "#9db8ff",
    view:
      air("#0a1238", "#1a2c68", "#3a56a0") +
      stars +
      pool(168, 64, 70, 70, "#9db8ff", 0.7) +
      oval(168, 64, 14, 14, "#f6f4e4") +
      oval(164, 60, 3, 3, "#e2e0d2") +
      oval(173, 69, 2, 2, "#e2e0d2") +
      hills("#22356f", "#172554") +
      firs(236, 0.7, "#0c1536"),
  },
  city: {
    daylight: 0.05,
    color: "#a79cff",
    view:
      air("#0e1038", "#2c2468", "#8a4a96") +
      stars +
      towers(96, "#2e2a68", "#8f86d8") +
      towers(140, "#14143c", "#ffd58a"),
  },
  sea: {
    daylight: 0.25,
    color: "#ff9d5c",
    view:
      air("#5a3f94", "#e0648a", "#ff9a52", "#ffd27a") +
      sun(156, 160, 21, "#ffb050") +
      streaks("#ffc9a0") +
      down(["#f08a66", "#a04e86", "#4a3578"], (fill) => box(0, 172, 300, 88, fill)) +
      times(13, (i) =>
        line(
          `M${150 - 8 - chance(i) * 18 - i} ${175 + i * 6} h${26 + chance(i + 5) * 22 + i * 2}`,
          "#ffe2a6",
          1.6,
          `opacity="${0.9 - i * 0.06}"`,
        ),
      ),
  },
  forest: {
    daylight: 0.7,
    color: "#fff6c8",
    view:
      air("#a9dcd8", "#e8f6d0", "#fff8d0") +
      sun(170, 70, 12, "#fff2b0") +
      firs(170, 1, "#a8d2a4") +
      firs(205, 1.15, "#6cb088") +
      firs(250, 1.2, "#357f66") +
      blurred(
        3,
        times(3, (i) => shape(`M170 70 L${30 + i * 66} 260 h30 Z`, "#fffbd0", 'opacity=".28"')),
      ),
  },
  snow: {
    daylight: 1,
    color: "#f0f8ff",
    view:
      air("#4f9fea", "#a8d4fa", "#eef8ff") +
      sun(190, 52, 10, "#ffffff") +
      peaks("#9dbce0", "#fff") +
      firs(204, 0.55, "#5d8aa8") +
      shape("M0 206 Q80 192 160 210 T300 204 V260 H0 Z", "#f6fbff"),
  },
  aurora: {
    daylight: 0.05,
    color: "#6dffc0",
    view:
      air("#070d2c", "#0d2450", "#14506a") +
      stars +
      ribbon(84, "#b06cff") +
      ribbon(124, "#4dffb0") +
      peaks("#23497a", "#7fb8c8") +
      firs(236, 0.7, "#07122a"),
  },
};
