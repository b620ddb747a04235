/*
 * Turns a scheme's light into the SVG strings of five rooms, one function each. `drawing` in
 * litRoom.mjs picks a function by its key, passes it the light and stacks the layers: `back` under
 * the ambient colour and `backLight`, then the view through the window, then `front`, with `glow`
 * laid over it all unmultiplied. `front` goes in twice, as picture and as the mask that keeps
 * `frontLight` on the things themselves. Within a layer later strings cover earlier ones, so the
 * order of the additions is the order of depth.
 */
import * as thing from "./furniture.mjs";
import { beam, box, down, line, mix, oval, placed, pool, shadow, shape, times, wash } from "./paint.mjs";

// Rooms of 400 by 420: the ceiling ends at 44, the floor begins at 300. Each takes the light of a scheme: its `white` and
// that lamp's `power`, and the colours of the `upper` and the `lower` strip. It answers with layers: `back` and `front` are
// things, `backLight` and `frontLight` what falls on them, and `glow` what shines by itself.

const { IRON, OAK, WALNUT } = thing;
/**
 * The colour of the source itself, 68 percent of the way to white: "#ffb765" becomes "#ffe8ce". It
 * goes through `mix`, which reads six digits only, so an alpha would be lost.
 */
const hot = (color) => mix(color, "#ffffff", 0.68);

/**
 * `x` is the middle and `half` is half the back edge. The front edge lies 76 lower and sticks out
 * 38 on either side: 130 around 180 from 326 gives 50 to 310 at the back and 12 to 348 at 402. The
 * 76 in the way back is twice that 38, not the depth, so a new slant changes both. The inner line
 * is built alike, with 30 and 50.
 */
const rug = (x, half, top, color) =>
  shape(`M${x - half} ${top} h${2 * half} l38 76 h${-2 * half - 76} Z`, color) +
  line(`M${x - half + 5} ${top + 6} h${2 * half - 10} l30 62 h${-2 * half - 50} Z`, "#00000016", 2);

/**
 * A halo five times the radius of the disc, so size 11 shines 55 far. The disc comes second, or
 * the halo would veil it. This is for `glow`, where nothing multiplies it darker.
 */
const bulb = (x, y, size, { white, power }) =>
  pool(x, y, size * 5, size * 5, white, power * 0.75) + oval(x, y, size, size, hot(white));

/**
 * `to` is a height in the room, not a length. It starts at 30, above the ceiling's edge at 44, and
 * `front` is painted after the ceiling, so the cord visibly hangs from it.
 */
const cord = (x, to) => line(`M${x} 30 V${to}`, IRON);

/**
 * `window` is x, y, width and height; the view, frame, curtains and daylight all follow from it.
 * Shadows come after the rug to lie on it, and stay in `back` because whatever is in `front` also
 * shapes the mask. The standing lamp comes before the sofa, which may cover its foot; its shade,
 * 189 to 227 at the bottom, is centred on the stem at 208, as are three of the pools.
 */
function living(light) {
  const { white, power, lower } = light;
  // The middles of the two ceiling spots, shared by the arch on the wall, the housing and the
  // glare at its mouth (y 57, where the housing ends), so a spot moves as a whole. Arches 104 wide
  // reach from 28 to 132 and from 94 to 198, and overlap between the paintings.
  const spots = [80, 146];
  return {
    window: [238, 70, 150, 216],
    back:
      placed(52, 112, 1, thing.painting(0)) +
      placed(118, 112, 1, thing.painting(1)) +
      rug(180, 130, 326, "#ddd3c6") +
      shadow(140, 328, 116, 9, 0.55) +
      shadow(196, 380, 52, 7) +
      shadow(352, 346, 24, 5),
    backLight:
      spots.map((x) => beam(x, 66, 104, 210, white, power)).join("") +
      pool(130, 262, 190, 110, lower) +
      pool(208, 184, 80, 120, white, power * 0.8) +
      pool(200, 366, 190, 56, white, power * 0.8) +
      pool(90, 332, 150, 30, lower, 0.8),
    front:
      line("M48 40 H178", IRON, 3) +
      spots.map((x) => box(x - 4.5, 40, 9, 17, IRON, 2)).join("") +
      line("M208 200 V300", IRON, 2.5) +
      placed(140, 330, 1, thing.sofa) +
      placed(352, 346, 1, thing.plant) +
      placed(196, 382, 1, thing.roundTable(50, 32)) +
      placed(180, 351, 0.9, thing.vase()) +
      box(198, 346, 26, 4, "#55688a", 1) +
      placed(212, 346, 0.9, thing.cup),
    frontLight:
      pool(208, 240, 170, 150, white, power) +
      pool(110, 236, 130, 70, white, power * 0.6) +
      pool(30, 300, 130, 90, lower, 0.7),
    glow:
      spots.map((x) => pool(x, 58, 16, 12, white, power) + oval(x, 57, 3.6, 1.5, hot(white))).join("") +
      pool(208, 186, 56, 56, white, power * 0.5) +
      down([mix(white, "#e8c79c", 0.6), hot(white)], (fill) => shape("M196 168 h24 l7 32 h-38 Z", fill)),
  };
}

/**
 * The cord ends at 196, exactly the top of a bulb with its middle at 207 and a radius of 11. The
 * bed comes after the cabinets and what stands on them, so it covers them where they meet.
 */
function bedroom(light) {
  const { white, power, lower } = light;
  // Both hanging lamps and the cabinets below them. Their middle, 246, is where the bed, its
  // shadow and the light from the lower strip are centred. The vase at 136 and the books at 344
  // have numbers of their own and don't move along.
  const sides = [140, 352];
  // Joins without a separator; an array added to a string would put commas between the drawings.
  const each = (draw) => sides.map(draw).join("");
  return {
    window: [14, 70, 104, 200],
    back:
      thing.slats(166, 20, 44, 300) +
      placed(224, 104, 0.8, thing.painting(0)) +
      rug(236, 130, 330, "#ddd3c6") +
      shadow(246, 384, 124, 10, 0.6) +
      each((x) => shadow(x, 318, 24, 4)) +
      shadow(52, 346, 22, 5),
    backLight:
      pool(246, 222, 170, 120, lower) +
      each((x) => pool(x, 208, 74, 104, white, power)) +
      pool(246, 388, 190, 34, lower),
    front:
      each((x) => cord(x, 196) + box(x - 3, 188, 6, 9, "#b98d4e", 1) + placed(x, 318, 1, thing.cabinet(1, 38, 42))) +
      placed(136, 273, 0.8, thing.vase("#f1eae0")) +
      placed(344, 273, 0.7, thing.books(3, 1)) +
      placed(246, 386, 1, thing.bed) +
      placed(52, 346, 0.85, thing.plant),
    frontLight:
      each((x) => pool(x, 240, 130, 130, white, power)) +
      pool(246, 330, 150, 60, white, power * 0.4) +
      pool(246, 210, 120, 50, lower, 0.6),
    glow: each((x) => bulb(x, 207, 11, light)),
  };
}

/**
 * The table is built from back to front: far chairs, legs, top, dishes, near chairs. Moving the
 * near chairs up would put the table over their backs. Everything is centred on 200, the middle of
 * the room.
 */
function dining(light) {
  const { white, power, lower } = light;
  // Shared by cord, shade and light. The far chairs stand at the same three places but list them
  // again, so they stay when a lamp moves.
  const lamps = [140, 200, 260];
  const each = (draw) => lamps.map(draw).join("");
  // The upper edges of the boards, on which things stand. Boards are 4 thick, so the strip of
  // light at `y + 4.5` shows just below each. The things on them repeat 138 and 186 as plain
  // numbers.
  const shelves = [138, 186];
  return {
    window: [22, 70, 140, 200],
    back:
      shelves.map((y) => box(286, y, 104, 4, WALNUT, 1)).join("") +
      placed(298, 138, 0.9, thing.books(5, 2)) +
      placed(366, 138, 0.8, thing.vase()) +
      times(4, (i) => placed(306 + i * 14, 186, 0.9, thing.glass)) +
      placed(372, 186, 1, thing.cup) +
      rug(200, 122, 324, "#d9cdbd") +
      shadow(200, 372, 124, 13, 0.45) +
      shadow(340, 312, 62, 5),
    backLight:
      shelves.map((y) => pool(338, y + 14, 84, 36, lower)).join("") +
      pool(330, 250, 130, 110, lower, 0.9) +
      pool(200, 214, 150, 100, white, power * 0.75) +
      pool(200, 372, 200, 56, white, power * 0.7),
    front:
      placed(340, 312, 1, thing.cabinet(3, 38, 66)) +
      placed(364, 243, 0.42, thing.plant) +
      each(
        (x) =>
          cord(x, 140) + shape(`M${x - 22} 160 a22 21 0 0 1 44 0 Z`, "#3b4a48") + box(x - 3, 134, 6, 7, "#b98d4e", 1),
      ) +
      [140, 200, 260].map((x) => placed(x, 330, 1, thing.chair("#cf7f5c"))).join("") +
      line("M116 290 l-3 56 M284 290 l3 56", "#5e402e", 5) +
      line("M94 306 l-6 66 M306 306 l6 66", WALNUT, 7) +
      shape("M104 274 H296 L324 302 H76 Z", "#dcb488") +
      box(76, 302, 248, 7, OAK, 2) +
      [132, 268].map((x) => oval(x, 290, 19, 5.5, "#fff") + oval(x, 289, 10, 3, "#e2a050")).join("") +
      placed(164, 286, 1, thing.glass) +
      placed(238, 286, 1, thing.glass) +
      placed(200, 290, 1.15, thing.vase("#f1eae0")) +
      [150, 250].map((x) => placed(x, 396, 1.08, thing.chair("#86a08c"))).join(""),
    frontLight: pool(200, 280, 190, 110, white, power * 1.2) + pool(350, 236, 110, 80, lower, 0.8),
    glow:
      each(
        (x) =>
          beam(x, 150, 120, 170, white, power * 0.34) +
          pool(x, 164, 40, 26, white, power) +
          oval(x, 160.5, 20, 3.4, hot(white)),
      ) + shelves.map((y) => line(`M289 ${y + 4.5} h98`, hot(lower), 1.2)).join(""),
  };
}

/**
 * The only room that also reads `upper`, for the screen. The screen lies in `glow`, 3 units inside
 * its housing in `front`, so it keeps its colours however dark the room is.
 */
function study(light) {
  const { white, power, lower } = light;
  // Each number is 2 below the floor of a compartment: 118 gives a back from 76 to 116, and things
  // stand at 116. The next one starts at 120, which leaves 4 of the case as a board. Odd
  // compartments have a small plant left of the books, even ones a vase on the right, and only the
  // first vase keeps its default colour.
  const shelves = [118, 162, 206, 250];
  return {
    window: [30, 70, 170, 160],
    back:
      box(252, 70, 124, 236, WALNUT, 2) +
      shelves
        .map(
          (y, i) =>
            box(257, y - 42, 114, 40, "#e2cdb0") +
            placed(i % 2 ? 312 : 262, y - 2, 1, thing.books(8 - (i % 3), i * 3)) +
            placed(
              i % 2 ? 282 : 346,
              y - 2,
              i % 2 ? 0.26 : 0.75,
              i % 2 ? thing.plant : thing.vase(i ? "#55688a" : undefined),
            ),
        )
        .join("") +
      times(2, (i) => thing.soft(257 + i * 57.5, 252, 56.5, 49, OAK, 1)) +
      rug(170, 116, 328, "#cfd0cc") +
      shadow(150, 344, 110, 9, 0.45) +
      shadow(160, 386, 32, 6) +
      shadow(356, 372, 22, 5),
    backLight:
      shelves.map((y) => wash(257, y - 42, 114, 64, lower)).join("") +
      pool(314, 200, 140, 170, lower, 0.55) +
      pool(200, 236, 100, 90, white, power) +
      pool(170, 360, 180, 54, white, power * 0.6) +
      pool(130, 300, 140, 50, lower, 0.7),
    front:
      line("M62 276 l-6 68 M238 276 l6 68", IRON, 3.5) +
      shape("M62 254 H238 L256 272 H44 Z", "#dcb488") +
      box(44, 272, 212, 7, OAK, 2) +
      box(122, 240, 8, 18, "#b8b8bc") +
      oval(126, 259, 16, 2.5, "#c8c8cc") +
      box(86, 192, 80, 52, IRON, 4) +
      shape("M104 263 h44 l3 5 h-50 Z", "#f4f4f4") +
      placed(72, 264, 1.1, thing.cup) +
      shape("M174 261 l17 1 l17 -1 l4 7 l-21 1 l-20 -1 Z", "#fff") +
      line("M226 260 L238 222 L208 196", IRON, 2.5) +
      oval(226, 261, 11, 2.5, IRON) +
      shape("M188 208 a15 15 0 0 1 30 0 Z", "#3b4a48") +
      placed(160, 388, 1.2, thing.chair("#cf7f5c")) +
      placed(356, 372, 0.8, thing.plant),
    frontLight: pool(196, 258, 160, 120, white, power * 1.2) + pool(340, 280, 110, 110, lower, 0.7),
    glow:
      box(89, 195, 74, 46, mix(light.upper, "#33406a", 0.55), 2) +
      shape("M89 241 V230 Q108 208 126 226 T163 218 V241 Z", mix(lower, "#33406a", 0.25)) +
      oval(146, 207, 5, 5, "#ffffffcc") +
      beam(203, 202, 76, 92, white, power * 0.55) +
      pool(203, 210, 30, 22, white, power) +
      oval(203, 208.5, 13, 2.6, hot(white)) +
      shelves.map((y) => line(`M258 ${y - 41.5} h112`, hot(lower), 1.2)).join(""),
  };
}

/**
 * Gives `opening` and no `window`: `drawing` then leaves out frame and curtains, but still shows
 * the sky and its light there. The opening runs from the post to the right edge and from ceiling
 * to floor. The railing is in `front`, since the view would cover anything in `back`.
 */
function balcony(light) {
  const { white, power, lower } = light;
  // Lamps on the floor that shine up the slats: the negative reach takes the beam from 300 to 40.
  const washers = [26, 72];
  // along the cord, which is a parabola
  const bulbs = (draw) =>
    times(8, (i) => draw(98 + (302 * (i + 0.5)) / 8, 56 + 160 * ((i + 0.5) / 8) * (1 - (i + 0.5) / 8)));
  // `bulbs` runs twice, for the sockets in `front` and the bulbs 9 lower in `glow`. Its heights
  // must match the cord: a control point 80 below the ends gives 56 + 160 * t * (1 - t), 96 at the
  // lowest. The first bulb, at t = 0.0625, hangs at 65.4.
  return {
    opening: [98, 44, 302, 256],
    back:
      thing.slats(0, 12, 44, 300) +
      box(94, 44, 6, 256, "#d8d0c6") +
      rug(226, 112, 328, "#d9c8ac") +
      [150, 304].map((x) => shadow(x, 366, 42, 7, 0.5)).join("") +
      shadow(50, 346, 22, 5),
    backLight:
      washers.map((x) => beam(x, 300, 76, -260, lower)).join("") +
      pool(50, 300, 130, 120, lower, 0.8) +
      pool(228, 356, 190, 60, white, power),
    front:
      line("M100 228 H400", IRON, 4) +
      line("M100 292 H400", IRON, 2) +
      times(15, (i) => line(`M${112 + i * 20} 228 V300`, IRON, 1.4)) +
      line("M98 56 Q249 136 400 56", IRON) +
      bulbs((x, y) => box(x - 1.5, y, 3, 6, IRON)) +
      placed(50, 346, 1.05, thing.plant) +
      placed(378, 330, 0.7, thing.plant) +
      placed(150, 366, 1, thing.armchair) +
      placed(304, 366, 1, thing.armchair) +
      placed(227, 378, 1, thing.roundTable(29, 42)) +
      placed(210, 338, 0.85, thing.glass) +
      line("M222 335 v-21 h16 v21 Z M224 314 q6 -13 12 0", IRON, 1.5),
    frontLight: pool(228, 322, 170, 110, white, power * 1.1) + pool(40, 300, 130, 130, lower, 0.9),
    glow:
      bulbs((x, y) => bulb(x, y + 9, 4, light)) +
      bulb(230, 326, 5.5, light) +
      washers.map((x) => pool(x, 298, 14, 8, hot(lower))).join(""),
  };
}

/**
 * The keys are the room names that callers and `scheme.rooms` use; an unknown one throws in
 * `drawing`.
 */
export const interiors = { living, bedroom, dining, study, balcony };
