import { clampProgress } from "./progress";

/** Three channels, each 0 to 255. */
export interface Rgb {
  r: number;
  g: number;
  b: number;
}

/** `hex` is "#" and six digits of either case. */
export function hexToRgb(hex: string): Rgb {
  const packed = parseInt(hex.slice(1), 16);
  return { r: packed >> 16, g: (packed >> 8) & 255, b: packed & 255 };
}

/** Takes whole channels; answers in lower case. */
export function rgbToHex({ r, g, b }: Rgb) {
  return `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, "0")}`;
}

/** The colour at `part`, 0 to 1, of the way between two. */
export function gradient(from: string, to: string, part: number) {
  const a = hexToRgb(from);
  const b = hexToRgb(to);
  const between = (channel: keyof Rgb) => a[channel] + Math.floor((b[channel] - a[channel]) * part);
  return rgbToHex({ r: between("r"), g: between("g"), b: between("b") });
}

/** Colours at the start, in the middle and at the end of a scale. */
export type ColorStops = readonly [start: string, middle: string, end: string];

/** A place beyond the scale has the colour of its end. */
export function colorAt([start, middle, end]: ColorStops, place: number) {
  const progress = clampProgress(place);
  if (progress === 0.5) return middle;
  return progress < 0.5 ? gradient(start, middle, progress / 0.5) : gradient(middle, end, (progress - 0.5) / 0.5);
}
