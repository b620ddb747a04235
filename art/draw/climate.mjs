// The signs of an air conditioner's modes and wind speeds.
import { glyph, grey, svg } from "./pen.mjs";

/** Three rising bars, of which so many are full. */
const bars = (count) => (color) =>
  [7, 12, 17]
    .map(
      (height, i) =>
        `<rect x="${4 + i * 6}" y="${20.5 - height}" width="4" height="${height}" rx="2" fill="${color}" opacity="${i < count ? 1 : 0.3}" />`,
    )
    .join("");

const sign = (name) => (color) => glyph(name, { color });

const signs = {
  cold: sign("snowflake"),
  heating: sign("sun"),
  dry: sign("propeller"),
  deh: sign("droplet"),
  auto: sign("circle-letter-a"),
  wind1: bars(1),
  wind2: bars(2),
  wind3: bars(3),
};

/** Each white for the current choice, and grey for any other. */
export const choiceIcons = Object.fromEntries(
  Object.entries(signs).flatMap(([name, draw]) => [
    [`icon_ac_${name}_on`, svg(24, 24, draw("#ffffff"))],
    [`icon_ac_${name}_off`, svg(24, 24, draw(grey))],
  ]),
);
