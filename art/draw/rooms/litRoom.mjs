import { svg } from "../pen.mjs";
import { curtain, IRON } from "./furniture.mjs";
import { interiors } from "./interiors.mjs";
import { across, blurred, box, down, hsv, line, mix, pool, shape, times, wash, whiteAt } from "./paint.mjs";
import { skies } from "./skies.mjs";

// A room is painted as a lamp lights it: things in their own colours, multiplied by the light that falls on them.

const all = (fill, more) => box(0, 0, 400, 420, fill, 0, more);

const shell =
  all("#f3eee7") +
  box(0, 0, 400, 44, "#e4dfd9") +
  down(["#b98f68", "#d2ab82"], (fill) => box(0, 300, 400, 120, fill)) +
  times(21, (i) => line(`M${i * 26 - 60} 300 L${(i * 26 - 260) * 1.9 + 200} 420`, "#5a3a2226", 0.8)) +
  box(0, 294, 400, 6, "#ddd5ca");

/** A white title lies on the ceiling, also in the brightest room. */
const ceilingShade = down(["#1c141488", "#1c141460", "#1c141410"], (fill) => box(0, 0, 400, 44, fill));

/** Light that reaches everywhere: the dark takes the colour of the strips, and lamps and day lift it. */
function lightOf({ white: [kelvin, percent], tints }, sky) {
  const white = whiteAt(kelvin);
  const [upper, lower] = tints ? tints.map(([hue, saturation]) => hsv(hue, saturation)) : [white, white];
  const dark = tints ? mix(mix(upper, lower, 0.5), "#14122a", 0.78) : "#33262c";
  const level = Math.min(0.9, (percent / 100) * (tints ? 0.5 : 0.62) + sky.daylight * 0.36);
  const ambient = mix(dark, mix(white, sky.color, sky.daylight * 0.6), level);
  return { white, upper, lower, ambient, power: 0.62 + percent / 300 };
}

const lit = (things, ambient, light) =>
  `<g style="isolation: isolate">${things}<g style="mix-blend-mode: multiply">${all(ambient)}${light}</g></g>`;

const outside = ([x, y, width, height], sky) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 300 260" preserveAspectRatio="xMidYMid slice">${sky.view}</svg>`;

/** Frame and curtains; `open` in percent. Some of the view always shows. */
function dressing([x, y, width, height], open) {
  const cloth = width * (0.13 + (100 - open) * 0.0028);
  return (
    line(`M${x} ${y} h${width} v${height} h${-width} Z M${x + width * 0.36} ${y} v${height}`, IRON, 2.5) +
    curtain(x - 9, cloth, 48, y + height + 12) +
    curtain(x + width + 9, -cloth, 48, y + height + 12)
  );
}

/** What the sky throws through the window onto wall and floor. */
function skylight([x, y, width, height], { color, daylight }) {
  const shift = (200 - x - width / 2) * 0.7;
  const patch = `M${x + 14} 308 h${width - 28} l${shift + 24} 96 h${-width - 20} Z`;
  return (
    pool(x + width / 2, y + height / 2, width * 1.2, height * 0.9, color, 0.25 + daylight * 0.5) +
    blurred(4, shape(patch, color, `opacity="${0.08 + daylight * 0.5}"`))
  );
}

function drawing(scheme, room) {
  const sky = skies[scheme.sky];
  const light = lightOf(scheme, sky);
  const { ambient, upper, lower } = light;
  const { window, opening = window, back, backLight, front, frontLight, glow } = interiors[room](light);
  const things = (window ? dressing(window, scheme.curtain) : "") + front;
  const cove = (strength) => wash(0, 44, 400, 210, upper, strength) + wash(0, 44, 400, -46, upper, strength * 0.45);
  // the second colour rises from the skirting, and lies on the floor
  const skirting = wash(0, 300, 400, -150, lower, 0.8) + wash(0, 300, 400, 190, lower, 0.8);
  return `${lit(shell + back, ambient, skylight(opening, sky) + cove(1) + skirting + backLight)}
    ${outside(opening, sky)}
    ${ceilingShade}${line("M0 44 H400", mix(upper, "#ffffff", 0.65), 2)}${wash(0, 44, 400, 22, upper, 0.6)}
    <mask id="things" style="mask-type: alpha">${things}</mask>
    <g mask="url(#things)">${lit(things, ambient, cove(0.8) + pool(200, 260, 320, 200, upper, 0.3) + pool(200, 350, 340, 150, lower, 0.4) + frontLight)}</g>
    ${glow}
    ${down(["#0b081800", "#0b081800", "#0b081840"], (fill) => box(0, 240, 400, 180, fill))}`;
}

/** From the other side, or from closer by: covers of one room stand side by side, and shouldn't look alike. */
const VIEWS = [
  ["0 0 400 420", ""],
  ["0 0 400 420", "matrix(-1 0 0 1 400 0)"],
  ["20 62 320 336", ""],
  ["60 62 320 336", "matrix(-1 0 0 1 400 0)"],
];

/** A room in the light of a scheme (`sky`, `white`, `tints`, `curtain`), `width` units wide. */
export function litRoom(scheme, room, width, view = 0) {
  const [frame, transform] = VIEWS[view % VIEWS.length];
  return svg(width, width * 1.05, `<g transform="${transform}">${drawing(scheme, room)}</g>`, frame);
}

/** Its middle, darker where the words stand. */
export const litBanner = (scheme) =>
  svg(
    400,
    222,
    drawing(scheme, scheme.rooms[0]) +
      down(["#0b081800", "#0b081870", "#0b0818d0"], (fill) => box(0, 200, 400, 124, fill)),
    "0 102 400 222",
  );

/** For the card of a scene that was made from the scheme: its name stands at the left, in white. */
export function litTile(scheme) {
  const shade = scheme.tints ? hsv(scheme.tints[0][0], 70, 36) : "#5a4030";
  const veil = across([`${shade}f0`, `${shade}c0`, `${shade}20`, `${shade}00`], (fill) => all(fill));
  return svg(220, 88, drawing(scheme, scheme.rooms[0]) + veil, "0 130 400 160");
}
