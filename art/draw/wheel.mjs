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

/** Warm at the top, cold at the bottom. */
export const whiteRing = (size, hole = HOLE, [warm, middle, cold] = wheel.whites) =>
  ring(size, hole, `conic-gradient(${warm}, ${middle}, ${cold}, ${middle}, ${warm})`);
