import { createRequire } from "node:module";

const family = createRequire(import.meta.url)("@iconify-json/tabler/icons.json");

/** The app's colours, as in modules/base/resource/colors.ts. */
export const theme = "#FFAF3A";
export const ink = "#171c26";
export const grey = "#6c7689";
export const pale = "#A4AAB7";
export const red = "#fe3824";
export const green = "#31c37c";

/** One icon of the family in a square of `size` design units. `stroke` is the line's width in the same units. */
export function icon(name, { size = 24, color = ink, stroke = 1.75 } = {}) {
  const found = family.icons[name] ?? family.icons[family.aliases[name]?.parent];
  if (!found) throw new Error(`The icon family has no ${name}`);
  const body = found.body.replaceAll('stroke-width="2"', `stroke-width="${(stroke * 24) / size}"`);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 24 24" color="${color}" style="display: block">${body}</svg>`;
}
