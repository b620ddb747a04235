// Wide covers of scenes. A card writes the scene's name in white at the left, and its edit mark in the upper right corner.
import { outwards, sidewards, svg } from "./pen.mjs";

/**
 * Both shapes run down to y = 156 and out to x = 328, the corner of the cover, so no sky shows
 * beneath them. They begin at x = 70 and 120, which leaves the far left to the sky. The near hill
 * comes second and overlaps the far one.
 */
const hills = (far, near) =>
  `<path d="M70 156 C130 118 190 112 240 122 C284 130 306 112 328 106 V156 Z" fill="${far}" /><path d="M120 156 C180 132 230 140 272 136 C300 133 316 130 328 126 V156 Z" fill="${near}" />`;
/**
 * Reaches from y = 128 to the lower edge, 128 + 28 = 156. Its top lies two units above the ground
 * line of 130, so that things stand on the floor and not on its edge.
 */
const floor = (color) => `<rect y="128" width="328" height="28" fill="${color}" />`;

/**
 * `thing` is drawn on the ground line y = 130 around x = 236. The cover shrinks it into its right corner and shades the
 * rest, so that a name of five characters and its arrow stand free.
 */
const cover = (sky, ground, thing) =>
  svg(
    328,
    156,
    `<defs>${sidewards("sky", ...sky)}${sidewards("shade", "#1a10304d", "#1a103040", "#1a103026", "#1a103000")}${outwards("halo", "#fff8df", "#ffe2a366", "#ffd58a00")}</defs>
    <rect width="328" height="156" fill="url(#sky)" />${ground}<rect width="328" height="156" fill="url(#shade)" />
    <g transform="translate(278 130) scale(.72) translate(-236 -130)">${thing}</g>`,
  );
/**
 * Needs the gradient `halo`, which `cover` defines, so it works only inside a cover. It has to
 * come before the thing it lights, or it would lie over it. Within `thing` it shrinks too: a
 * radius of 70 shows as about 50.
 */
const shine = (x, y, r, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#halo)" opacity="${opacity}" />`;
/**
 * `fill="none"` matters, because SVG would otherwise fill even an open path with black. One call
 * can hold several separate strokes, each opened by its own M, as long as they share colour and
 * width.
 */
const line = (d, color, width = 3) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" />`;
/**
 * Each place is [x, y] or [x, y, r]: [180, 40] gets the radius 1.8, while [280, 46, 1.4] brings
 * its own. A call has one colour, so the party calls it three times.
 */
const dots = (color, ...places) =>
  places.map(([x, y, r = 1.8]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" />`).join("");

/**
 * The order makes the overlaps: the halo lies behind everything, and the roof covers the foot of
 * the chimney, which ends at y = 86, below the slope. The door's arc has a radius of 8, half its
 * width of 16, and so closes in a half circle. `lit` swaps the colours of roof, window and door as
 * well, so that both scenes share one shape.
 */
const house = (lit) => `${lit ? shine(237, 104, 70, 0.8) : ""}
  <rect x="252" y="62" width="11" height="24" fill="#7d4a3c" /><path d="M192 92 L236 56 L280 92 Z" fill="${lit ? "#a8503a" : "#5b7f9c"}" />
  <rect x="202" y="90" width="68" height="42" fill="#fff6e8" /><rect x="212" y="100" width="18" height="16" rx="2" fill="${lit ? "#ffc14d" : "#9fb8cc"}" />
  <path d="M242 132 v-26 a8 8 0 0 1 16 0 v26 Z" fill="${lit ? "#e07b3c" : "#6f93ad"}" />`;
/**
 * `x` is the middle of the trunk. The crown reaches from y = 82 to 118 and is drawn second, so it
 * hides the upper 6 units of the trunk, which starts at 112.
 */
const tree = (x, color) =>
  `<rect x="${x - 2}" y="112" width="4" height="20" fill="#7d5a4c" /><ellipse cx="${x}" cy="100" rx="13" ry="18" fill="${color}" />`;
/**
 * (x, y) is the top of the shade, which is 40 units wide and 16 high; the light is centred 4 units
 * below its rim. The cord starts at -60 because `cover` shrinks the lamp towards the ground line:
 * 130 - 190 * 0.72 is about -7, just above the picture. From 0 it would begin at about 36, in the
 * open sky.
 */
const pendant = (x, y, color) =>
  `${shine(x, y + 20, 46)}<path d="M${x} -60 V${y}" stroke="#3b3250" stroke-width="2" /><path d="M${x - 20} ${y + 16} C${x - 20} ${y + 4} ${x - 9} ${y} ${x} ${y} C${x + 9} ${y} ${x + 20} ${y + 4} ${x + 20} ${y + 16} Z" fill="${color}" />`;

/**
 * `ground` keeps its full size and lies under the shade; `thing` is shrunk and lies above it. A
 * point x lands at 278 + (x - 236) * 0.72, so 188 becomes about 243, and whatever lies right of
 * about 305 is cut off. The morning therefore has its sun in `ground`, before the hills that cover
 * its lower part, and only the clouds in `thing`. In romance the flames have their own list of
 * points, 2 units above the candles' tops, so moving a candle means moving its flame and its halo
 * too.
 */
export const covers = {
  home: cover(["#ea7f4e", "#f7a758", "#ffd082"], hills("#d96f45", "#b9553a"), house(true) + tree(184, "#8f5a3e")),
  leave: cover(
    ["#4d9fd6", "#7cc0e6", "#bfe4f2"],
    hills("#6fb7a6", "#4f9c8d"),
    house(false) + tree(184, "#3f8d7c") + `<path d="M180 58 l20 -12 l-8 20 l-4 -7 Z" fill="#fff" />`,
  ),
  morning: cover(
    ["#f58a6b", "#ffb36b", "#ffdf9a"],
    `${shine(280, 108, 70)}<circle cx="280" cy="108" r="28" fill="#fff3cf" />${hills("#ef8a5e", "#d96a52")}`,
    `<path d="M170 60 a9 9 0 0 1 17 -3 a8 8 0 0 1 12 9 h-31 a4 4 0 0 1 2 -6 Z M268 48 a7 7 0 0 1 13 -2 a6 6 0 0 1 9 7 h-24 a3 3 0 0 1 2 -5 Z" fill="#fff" opacity=".75" />`,
  ),
  night: cover(
    ["#2b3468", "#444b8c", "#6a67ae"],
    hills("#353c78", "#262c5c"),
    `${shine(240, 66, 60, 0.5)}<path d="M252 42 a28 28 0 1 0 16 42 a24 24 0 0 1 -16 -42 Z" fill="#ffe9b3" />${dots("#fff", [180, 40], [200, 72], [280, 46, 1.4], [190, 96, 1.3], [290, 84])}`,
  ),
  movie: cover(
    ["#33264f", "#523a75", "#7c549c"],
    floor("#2a1f42"),
    `${shine(236, 76, 90, 0.45)}<rect x="188" y="40" width="96" height="60" rx="4" fill="#f5efff" /><rect x="193" y="45" width="86" height="50" rx="2" fill="#8fd0f0" /><path d="M193 95 v-14 l22 -16 l18 14 l14 -9 l32 20 v5 Z" fill="#4f8f9e" /><circle cx="262" cy="58" r="6" fill="#fff3cf" />
    <path d="M188 130 a11 11 0 0 1 22 0 Z M220 130 a11 11 0 0 1 22 0 Z M252 130 a11 11 0 0 1 22 0 Z" fill="#1d1530" />`,
  ),
  guests: cover(
    ["#c9703f", "#e39a5a", "#f6c583"],
    floor("#a9552f"),
    `${pendant(236, 34, "#7a3a26")}<rect x="190" y="88" width="92" height="34" rx="11" fill="#fff1dc" /><rect x="182" y="100" width="16" height="27" rx="7" fill="#ffe3bd" /><rect x="274" y="100" width="16" height="27" rx="7" fill="#ffe3bd" /><rect x="190" y="112" width="92" height="15" rx="5" fill="#f7cf9a" /><rect x="202" y="94" width="18" height="18" rx="5" fill="#4f8f87" transform="rotate(-8 211 103)" />${line("M192 128 v6 M280 128 v6", "#6b2f1f")}`,
  ),
  dining: cover(
    ["#a8483f", "#cf6f4d", "#eea566"],
    floor("#7f332f"),
    `${pendant(236, 30, "#ffd58a")}<rect x="186" y="98" width="100" height="7" rx="3" fill="#fff1dc" />${line("M200 105 L194 136 M272 105 L278 136", "#fff1dc", 4)}
    <path d="M222 88 h28 a14 10 0 0 1 -28 0 Z" fill="#fff" /><path d="M262 84 h10 l-2 8 h-6 Z M267 92 v6" fill="#ffd58a" stroke="#ffd58a" stroke-width="1.500" />${line("M232 82 q-3 -5 0 -9 M241 82 q-3 -5 0 -9", "#ffffffcc", 2)}`,
  ),
  reading: cover(
    ["#2f7d74", "#4f9f8a", "#8cc7a2"],
    floor("#25625c"),
    `${shine(266, 68, 60)}${line("M266 132 V66", "#24504b")}<path d="M250 68 L256 48 h20 L282 68 Z" fill="#ffd58a" /><ellipse cx="266" cy="132" rx="13" ry="3.500" fill="#24504b" />
    <path d="M186 128 q18 -9 32 0 q14 -9 32 0 V102 q-18 -9 -32 0 q-14 -9 -32 0 Z" fill="#fff8e8" /><path d="M218 102 v26" stroke="#d9c9a8" stroke-width="2" />${line("M193 109 q9 -3 18 0 M193 116 q9 -3 18 0 M225 109 q9 -3 18 0 M225 116 q9 -3 18 0", "#d9c9a8", 1.8)}`,
  ),
  work: cover(
    ["#2f5f9e", "#4f86c6", "#8fbfe6"],
    floor("#274d80"),
    `${shine(272, 72, 46, 0.9)}<rect x="178" y="118" width="118" height="7" rx="3" fill="#fff" />${line("M190 125 v12 M284 125 v12", "#fff", 4)}<rect x="200" y="78" width="54" height="36" rx="4" fill="#1f3a61" /><rect x="204" y="82" width="46" height="28" rx="2" fill="#bfe4f2" />${line("M210 90 h20 M210 97 h30 M210 104 h14", "#4f86c6", 2.4)}<rect x="194" y="114" width="66" height="4" rx="2" fill="#c9d8ea" />
    ${line("M278 118 L284 92 L268 76", "#ffd58a")}<path d="M258 82 L268 68 L278 78 Z" fill="#ffd58a" />`,
  ),
  romance: cover(
    ["#b8456b", "#dc6f86", "#f6a9a4"],
    floor("#8e3155"),
    `${shine(212, 72, 40)}${shine(238, 58, 46)}${shine(264, 78, 38)}<rect x="204" y="86" width="16" height="44" rx="3" fill="#fff1e6" /><rect x="230" y="72" width="16" height="58" rx="3" fill="#fff8f0" /><rect x="256" y="92" width="16" height="38" rx="3" fill="#fff1e6" />
    ${[
      [212, 84],
      [238, 70],
      [264, 90],
    ]
      .map(([x, y]) => `<path d="M${x} ${y - 17} c6 7 6 14 0 15 c-6 -1 -6 -8 0 -15 Z" fill="#ff9d1f" />`)
      .join(
        "",
      )}<path d="M182 60 a6 6 0 0 1 11 -3 a6 6 0 0 1 11 3 c0 7 -11 13 -11 13 s-11 -6 -11 -13 Z" fill="#fff" opacity=".55" transform="rotate(-14 193 62)" />`,
  ),
  party: cover(
    ["#6a3fb0", "#a64fc0", "#ee6fa0"],
    floor("#4a2a86"),
    `<path d="M236 62 L150 170 H200 Z M236 62 L272 170 H322 Z" fill="#fff" opacity=".14" />${shine(236, 62, 62, 0.7)}${line("M236 -60 V40", "#fff", 2)}<circle cx="236" cy="62" r="23" fill="#e9dcff" />${line("M213 62 h46 M217 51 h38 M217 73 h38 M236 39 v46 M236 39 q-20 23 0 46 M236 39 q20 23 0 46", "#a88ad6", 1.6)}
    ${dots("#ffd24d", [180, 50, 3], [284, 96, 3], [202, 104, 2.5])}${dots("#6fe0d0", [192, 78, 2.5], [280, 60, 3], [250, 112, 3])}${dots("#ff8fb8", [174, 96, 3], [296, 76, 2.5], [222, 118, 2.5])}`,
  ),
  relax: cover(
    ["#2a8f9c", "#52b3ae", "#a3dcc0"],
    floor("#1f7280"),
    `${shine(236, 84, 70, 0.6)}<path d="M204 84 h56 v18 a24 24 0 0 1 -24 24 h-8 a24 24 0 0 1 -24 -24 Z" fill="#fff" />${line("M260 91 h6 a9 9 0 0 1 0 18 h-8", "#fff", 5)}<ellipse cx="232" cy="130" rx="42" ry="5" fill="#e3f3ee" />${line("M218 74 c-6 -8 6 -13 0 -22 M233 74 c-6 -8 6 -13 0 -22 M248 74 c-6 -8 6 -13 0 -22", "#ffffffcc", 3.2)}<path d="M222 101 c8 -10 20 -8 22 -7 c0 10 -12 16 -22 7 Z" fill="#52b3ae" />`,
  ),
};
