import { svg, theme } from "./draw/pen.mjs";

/** What the simulated cloud serves for the keys of a switch: each picture shows where its key lies. */
export const folder = "public/pictures/keys";
export const scales = { "": 3 };

const key = (x, y, width, height) => (fill) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2.5" fill="${fill}" />`;
const knob = (fill) =>
  `<circle cx="20" cy="15" r="9" fill="${fill}" /><path d="M20 9v4" stroke="#fff" stroke-width="1.6" stroke-linecap="round" />`;

const PLATE = `<rect x="1" y="1" width="38" height="38" rx="7" fill="#fff" stroke="#cfd3db" stroke-width="1.2" />`;

/** One picture for each part, in the order of the keys' numbers. */
const pointingAt = (name, parts) =>
  Object.fromEntries(
    parts.map((_, lit) => [
      `${name}-${lit + 1}`,
      svg(40, 40, PLATE + parts.map((draw, i) => draw(i === lit ? theme : "#e4e6ec")).join("")),
    ]),
  );

export const pictures = {
  ...pointingAt("scene", [key(5, 5, 14, 14), key(21, 5, 14, 14), key(5, 21, 14, 14), key(21, 21, 14, 14)]),
  ...pointingAt("dimmer", [key(5, 27, 9, 8), key(15.5, 27, 9, 8), key(26, 27, 9, 8), knob]),
};
