import { hexToRgb, type Rgb, rgbToHex } from "../../base/util/color";

/** A colour in whole numbers: hue 0 to 360 degrees, saturation and value 0 to 100 percent. */
export interface Hsv {
  h: number;
  s: number;
  v: number;
}

// A lamp's `ColorHSV` is one whole number: hue × 65536 + saturation × 256 + value. The cloud keeps the same as text.

const hex = (value: number, digits: number) => value.toString(16).padStart(digits, "0");

/** Eight hexadecimal digits: four of the hue, two each of saturation and value. */
export const hsvTo16String = ({ h, s, v }: Hsv): string => hex(h, 4) + hex(s, 2) + hex(v, 2);
export const hsvTo16StringToInt = (color: Hsv): number => parseInt(hsvTo16String(color), 16);

/** Nothing unless the text is such a colour. */
export function string16ToHsv(text: string): Hsv | undefined {
  if (!/^[\da-f]{8}$/i.test(text)) return undefined;
  const read = (from: number, to: number) => parseInt(text.slice(from, to), 16);
  return { h: read(0, 4), s: read(4, 6), v: read(6, 8) };
}
export const int10ToHsv = (packed: number): Hsv | undefined => string16ToHsv(hex(packed, 8));

// On the screen

/** Channels are rounded down. */
function hsv2Rgb({ h, s, v }: Hsv): Rgb {
  const turn = (((h % 360) + 360) % 360) / 60;
  const sector = Math.floor(turn);
  const past = turn - sector;
  const [saturation, bright] = [s / 100, v / 100];
  const low = bright * (1 - saturation);
  const falling = bright * (1 - past * saturation);
  const rising = bright * (1 - (1 - past) * saturation);
  const channels = [
    [bright, rising, low],
    [falling, bright, low],
    [low, bright, rising],
    [low, falling, bright],
    [rising, low, bright],
    [bright, low, falling],
  ][sector]!;
  const [r, g, b] = channels.map((channel) => Math.floor(channel * 255)) as [number, number, number];
  return { r, g, b };
}

function rgb2Hsv(color: Rgb): Hsv {
  const [r, g, b] = [color.r / 255, color.g / 255, color.b / 255];
  const max = Math.max(r, g, b);
  const range = max - Math.min(r, g, b);
  let sector = 0;
  if (range > 0) {
    if (max === r) sector = (g - b) / range + (g < b ? 6 : 0);
    else if (max === g) sector = (b - r) / range + 2;
    else sector = (r - g) / range + 4;
  }
  return {
    h: Math.round((sector / 6) * 360),
    s: max === 0 ? 0 : Math.round((range / max) * 100),
    v: Math.round(max * 100),
  };
}

export const hsv2Hex = (color: Hsv): string => rgbToHex(hsv2Rgb(color));
export const hex2Hsv = (color: string): Hsv => rgb2Hsv(hexToRgb(color));

/** `color` may be text: "#" and three or six hexadecimal digits. */
export const toHsv = (color: Hsv | string): Hsv =>
  typeof color === "string" ? hex2Hsv(color.replace(/^#(.)(.)(.)$/, "#$1$1$2$2$3$3")) : color;
