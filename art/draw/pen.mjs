// What every drawing needs: the app's colours, the icon family, gradients.
import { createRequire } from "node:module";

const family = createRequire(import.meta.url)("@iconify-json/tabler/icons.json");

/** As in modules/base/resource/colors.ts. */
export const theme = "#FFAF3A";
export const ink = "#171c26";
export const grey = "#6c7689";
export const pale = "#A4AAB7";
export const red = "#fe3824";
export const green = "#31c37c";

/** A drawing of `width` by `height` design units; `box` is its own coordinate system, if that is another. */
export const svg = (width, height, body, box = `0 0 ${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${box}" style="display: block">${body}</svg>`;

/** One icon of the family as part of a drawing, its middle at (x, y). `stroke` is the line's width in the drawing's units. */
export function glyph(name, { x = 12, y = 12, size = 24, color = ink, stroke = 1.75 } = {}) {
  const found = family.icons[name] ?? family.icons[family.aliases[name]?.parent];
  if (!found) throw new Error(`The icon family has no ${name}`);
  const scale = size / 24;
  const body = found.body.replaceAll('stroke-width="2"', `stroke-width="${stroke / scale}"`);
  return `<g color="${color}" transform="translate(${x - size / 2} ${y - size / 2}) scale(${scale})">${body}</g>`;
}

/** One icon of the family as a picture of its own. */
export const icon = (name, { size = 24, ...look } = {}) =>
  svg(size, size, glyph(name, { ...look, size, x: size / 2, y: size / 2 }));

const stops = (colors) =>
  colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}" />`).join("");

/** Gradients for `fill="url(#id)"`, colours evenly spaced; "#rrggbbaa" fades. */
export const downwards = (id, ...colors) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(colors)}</linearGradient>`;
export const sidewards = (id, ...colors) => `<linearGradient id="${id}">${stops(colors)}</linearGradient>`;
export const outwards = (id, ...colors) => `<radialGradient id="${id}">${stops(colors)}</radialGradient>`;

/** The two pictures of something that can be switched: NAME-on and NAME-off. */
export const onOff = (name, draw) => ({ [`${name}-on`]: draw(true), [`${name}-off`]: draw(false) });
