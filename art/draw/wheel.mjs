// The rings on which a finger picks light, drawn from what the wheel also reckons with.
import { readFileSync } from "node:fs";
import { svg } from "./pen.mjs";

const wheel = JSON.parse(readFileSync("modules/kit/light/ring.json"));
const HOLE = 100 * wheel.hole;

/** `background` is CSS, for only that has gradients around a centre; the first one lies on top. */
const ring = (size, hole, ...background) =>
  svg(
    size,
    size,
    `<foreignObject width="${size}" height="${size}"><div xmlns="http://www.w3.org/1999/xhtml" style="height: 100%; border-radius: 50%;
      background: ${background.join(", ")}; mask: radial-gradient(closest-side, transparent ${hole - 0.3}%, black ${hole + 0.3}%)"></div></foreignObject>`,
  );

/** Hue clockwise from the top, saturation outwards. */
export const colorRing = (size, hole = HOLE) =>
  ring(
    size,
    hole,
    `radial-gradient(closest-side, white ${hole}%, rgb(255 255 255 / 0))`,
    "conic-gradient(red, yellow, lime, cyan, blue, magenta, red)",
  );

/** Degrees around top and bottom within which the slope of the colours levels out: where two slopes met, the eye saw a ray. */
const LEVEL = 12;
const soften = (angle) => (angle < LEVEL ? (angle ** 2 / LEVEL + LEVEL) / 2 : angle);

/** Warm at the top, cold at the bottom. */
export function whiteRing(size, hole = HOLE, [warm, middle, cold] = wheel.whites) {
  const at = (angle) =>
    angle > 90
      ? `color-mix(in srgb, ${cold}, ${middle} ${soften(180 - angle) / 0.9}%)`
      : `color-mix(in srgb, ${warm}, ${middle} ${soften(angle) / 0.9}%)`;
  const angles = Array.from({ length: 121 }, (_, i) => 3 * i);
  return ring(size, hole, `conic-gradient(${angles.map((angle) => at(Math.min(angle, 360 - angle))).join(", ")})`);
}
