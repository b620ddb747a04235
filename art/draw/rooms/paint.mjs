// Shapes, colours and light for the lit rooms. Colours are "#rrggbb".

export const box = (x, y, width, height, fill, round = 0, more = "") =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}" ${more} />`;
export const oval = (x, y, rx, ry, fill, more = "") =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more} />`;
export const shape = (d, fill, more = "") => `<path d="${d}" fill="${fill}" ${more} />`;
export const line = (d, color, width = 1, more = "") =>
  shape(d, "none", `stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}`);
export const placed = (x, y, size, body, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${body}</g>`;
export const blurred = (by, body) => `<g style="filter: blur(${by}px)">${body}</g>`;
export const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join("");

/** From 0 to 1 without a pattern, but the same in every run. */
export const chance = (i) => Math.abs(Math.sin(i * 127.1 + 3.7) * 43758.5453) % 1;

const channels = (color) => [1, 3, 5].map((i) => parseInt(color.slice(i, i + 2), 16));
const hex = (value) => Math.round(value).toString(16).padStart(2, "0");

export const mix = (from, to, part) =>
  `#${channels(from)
    .map((value, i) => hex(value + (channels(to)[i] - value) * part))
    .join("")}`;

/** Hue in degrees, the others in percent. */
export function hsv(hue, saturation, value = 100) {
  const channel = (n) => {
    const k = (n + hue / 60) % 6;
    return hex(2.55 * value * (1 - (saturation / 100) * Math.max(0, Math.min(k, 4 - k, 1))));
  };
  return `#${channel(5)}${channel(3)}${channel(1)}`;
}

export const whiteAt = (kelvin) =>
  kelvin < 4200 ? mix("#ffb765", "#fff0d8", (kelvin - 2700) / 1500) : mix("#fff0d8", "#e6f2ff", (kelvin - 4200) / 1500);

let gradients = 0;

/** `draw` gets the fill. Colours are evenly spaced; "#rrggbbaa" fades. */
function gradient(tag, direction, colors, draw) {
  const id = `g${gradients++}`;
  const stops = colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}" />`);
  return `<${tag} id="${id}" ${direction}>${stops.join("")}</${tag}>${draw(`url(#${id})`)}`;
}
export const down = (colors, draw) => gradient("linearGradient", 'x2="0" y2="1"', colors, draw);
export const across = (colors, draw) => gradient("linearGradient", "", colors, draw);

/** As light falls off: quickly at first, then slowly. */
const fading = (color, strength) =>
  [1, 0.74, 0.48, 0.27, 0.12, 0.04, 0].map((part) => color + hex(255 * Math.min(1, strength) * part));
const ADDED = 'style="mix-blend-mode: screen"';

/** Light around a point. */
export const pool = (x, y, rx, ry, color, strength = 1) =>
  gradient("radialGradient", "", fading(color, strength), (fill) => oval(x, y, rx, ry, fill, ADDED));

/** Light from a strip at `y`: downwards, or with a negative `reach` upwards. */
export function wash(x, y, width, reach, color, strength = 1) {
  const colors = fading(color, strength);
  return down(reach > 0 ? colors : colors.toReversed(), (fill) =>
    box(x, Math.min(y, y + reach), width, Math.abs(reach), fill, 0, ADDED),
  );
}

/** The arch that a spot draws on a wall, likewise. */
export function beam(x, y, width, reach, color, strength = 1) {
  const colors = fading(color, strength);
  const d = `M${x - width / 2} ${y + reach} C${x - width / 2.6} ${y + reach / 3} ${x - width / 6} ${y} ${x} ${y} S${x + width / 2.6} ${y + reach / 3} ${x + width / 2} ${y + reach} Z`;
  return down(reach > 0 ? colors : colors.toReversed(), (fill) =>
    shape(d, fill, 'style="mix-blend-mode: screen; filter: blur(2px)"'),
  );
}

export const shadow = (x, y, rx, ry, strength = 0.4) =>
  blurred(5, oval(x, y, rx, ry, "#140c0a", `opacity="${strength}"`));
