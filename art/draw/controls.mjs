/*
 * Draws the devices that sit on a wall, as markup around the middle (125, 125). Shapes are put on
 * a `plate` or straight on the `stage`, and they refer to fills and filters such as soft, metal
 * and body by id, so they need that surrounding picture. Devices with a state are functions of
 * `on`; the others are strings built while the module loads, so the helpers they call must be
 * declared above them.
 */
import { glyph } from "./pen.mjs";
import { body, glow, led, stage } from "./stage.mjs";

/** A square plate on the wall, 136 units wide; dark, so that its keys stand out on a card. */
const plate = (on, inside) =>
  stage(on, `<rect filter="url(#soft)" x="57" y="57" width="136" height="136" rx="20" fill="url(#metal)" />${inside}`);

/** Where the keys of a plate lie, by their number: x, y, width, height. */
const keys = {
  1: [[65, 65, 120, 120]],
  2: [65, 129].map((x) => [x, 65, 56, 120]),
  3: [65, 107.5, 150].map((x) => [x, 65, 35, 120]),
  4: [65, 129].flatMap((y) => [65, 129].map((x) => [x, y, 56, 56])),
};
/**
 * Takes one entry of `keys`. Two keys run from 65 to 121 and from 129 to 185, which leaves 8 units
 * between them and to the rim of the plate.
 */
const keyFace = ([x, y, width, height]) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="12" fill="url(#body)" />`;

/** A wall switch with 1 to 4 keys, each with its signal lamp. */
export const wallSwitch = (count) => (on) =>
  plate(on, keys[count].map((key) => keyFace(key) + lamp(on, key[0] + key[2] / 2, key[1] + key[3] - 18)).join(""));
/**
 * (x, y) is the lamp's middle. `wallSwitch` puts it 18 units above the key's lower edge: the
 * single key gives (125, 167). The glow comes first, so that it lies under the lamp.
 */
const lamp = (on, x, y) =>
  `${on ? `<ellipse cx="${x}" cy="${y}" rx="20" ry="12" fill="${glow.warm}" opacity=".55" filter="url(#blur)" />` : ""}
  <rect x="${x - 9}" y="${y - 4}" width="18" height="8" rx="4" fill="${on ? glow.deep : body.dark}" />`;

/**
 * The keys come row by row, so the index runs from top left and top right to bottom left and
 * bottom right. The lists of signs and colours follow that order and need an entry for each key.
 */
export const sceneSwitch = plate(
  false,
  keys[4]
    .map((key, i) => {
      const [x, y, width, height] = key;
      const name = ["home", "moon", "device-tv", "door-exit"][i];
      return (
        keyFace(key) +
        glyph(name, {
          x: x + width / 2,
          y: y + height / 2,
          size: 38,
          color: [glow.deep, "#7b61e0", "#2f8ff0", "#1fa58c"][i],
          stroke: 4.5,
        })
      );
    })
    .join(""),
);

/** Points on a circle, `turn` from 0 (top) to 1. */
const at = (x, y, r, turn) => [x + r * Math.sin(2 * Math.PI * turn), y - r * Math.cos(2 * Math.PI * turn)];

/**
 * The marks leave the bottom of the circle open, as on a turning knob. The signal lamp sits at
 * (125, 102), on the white face of radius 32.
 */
export const dimmer = (on) =>
  plate(
    on,
    Array.from({ length: 25 }, (_, i) => {
      // 25 marks make 24 steps over three quarters of a circle: the first has -0.375 (lower left),
      // the thirteenth 0 (top), the last 0.375 (lower right).
      const turn = -0.375 + (i / 24) * 0.75;
      const [[x1, y1], [x2, y2]] = [at(125, 125, 50, turn), at(125, 125, 57, turn)];
      return `<path d="M${x1} ${y1} L${x2} ${y2}" stroke="${on ? glow.warm : body.edge}" stroke-width="3" stroke-linecap="round" />`;
    }).join("") +
      `<circle filter="url(#soft)" cx="125" cy="125" r="40" fill="url(#body)" /><circle cx="125" cy="125" r="32" fill="#fff" stroke="${body.edge}" stroke-width="1.5" />` +
      led(...at(125, 125, 23, 0), on, 4.5),
  );

/**
 * (x, y) is the middle of the slot and also the point it turns around, so the angle never moves
 * it. Positive degrees turn clockwise.
 */
const slot = (x, y, angle, length = 21) =>
  `<rect x="${x - 4}" y="${y - length / 2}" width="8" height="${length}" rx="1.5" fill="${body.ink}" transform="rotate(${angle} ${x} ${y})" />`;

/**
 * Two upright slots above and three below, mirrored around x = 125. The angles 35 and -35 make the
 * lowest two lean towards each other at the top.
 */
export const socket = (on) =>
  plate(
    on,
    `${keyFace([65, 65, 120, 120])}
    ${slot(112, 92, 0)}${slot(138, 92, 0)}${slot(125, 127, 0)}${slot(108, 153, 35)}${slot(142, 153, -35)}
    ${led(172, 78, on)}`,
  );

/** Open, pause and close around a key's middle: the signs of the app's buttons. */
const curtainSigns = [
  "M-6 -6 l-6 6 l6 6 M6 -6 l6 6 l-6 6 M0 -8 v16",
  "M-4 -7 v14 M4 -7 v14",
  "M-12 -6 l6 6 l-6 6 M12 -6 l-6 6 l6 6 M0 -8 v16",
];

/**
 * The signs are drawn around (0, 0) and moved to the middle of their key, (82.5, 125) for the
 * first. Their order is that of the keys from left to right; index 1, the pause, gets the neutral
 * colour.
 */
export const curtainPanel = plate(
  false,
  keys[3]
    .map(
      ([x, y, width, height], i) => `${keyFace([x, y, width, height])}
      <path transform="translate(${x + width / 2} ${y + height / 2})" d="${curtainSigns[i]}" fill="none"
        stroke="${i === 1 ? body.ink : glow.deep}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" />`,
    )
    .join(""),
);

/** A gateway with a touch screen: a headline and three tiles. */
export const gatewayScreen = stage(
  false,
  `<rect filter="url(#soft)" x="42" y="62" width="166" height="126" rx="18" fill="url(#metal)" />
  <rect x="50" y="70" width="150" height="110" rx="11" fill="#1f2740" />
  <path d="M66 89 h56" stroke="#fff" stroke-width="9" stroke-linecap="round" /><path d="M64 105 h36" stroke="${body.dark}" stroke-width="6" stroke-linecap="round" />
  ${glyph("home-filled", { x: 176, y: 96, size: 26, color: glow.warm })}
  ${[
    ["bulb", glow.deep],
    ["air-conditioning", "#3f8cff"],
    ["window", "#31c3a2"],
  ]
    .map(
      ([name, color], i) => `<rect x="${61 + i * 44}" y="124" width="40" height="44" rx="9" fill="${color}" />
        ${glyph(name, { x: 81 + i * 44, y: 146, size: 24, color: "#fff", stroke: 2 })}`,
    )
    .join("")}`,
);

/**
 * Arcs around (x, y), each a quarter circle that opens upwards: 0.71 is about the sine of 45
 * degrees, and 1.42 spans both sides. The outer ones are fainter, with opacity 1, 0.8 and 0.6.
 */
const waves = (x, y, color) =>
  [16, 28, 40]
    .map(
      (r, i) =>
        `<path d="M${x - r * 0.71} ${y - r * 0.71} a${r} ${r} 0 0 1 ${r * 1.42} 0" fill="none" stroke="${color}" stroke-width="7" stroke-linecap="round" opacity="${1 - i * 0.2}" />`,
    )
    .join("");

/** A gateway in a wall socket. */
export const gatewaySocket = (on) =>
  stage(
    on,
    `${waves(125, 80, on ? "#d9730d" : body.ink)}
    <rect filter="url(#soft)" x="69" y="86" width="112" height="112" rx="20" fill="url(#body)" />
    ${slot(113, 122, 0)}${slot(137, 122, 0)}${slot(125, 150, 0, 15)}${slot(109, 172, 35, 15)}${slot(141, 172, -35, 15)}
    ${led(167, 100, on)}`,
  );

/**
 * It has no second state: the lamp is always lit, although the stage gets `false`.
 */
export const airGateway = stage(
  false,
  `${waves(125, 84, body.ink)}
  <rect filter="url(#soft)" x="61" y="92" width="128" height="92" rx="18" fill="url(#body)" />
  ${glyph("snowflake", { x: 125, y: 136, size: 66, color: "#2f8ff0", stroke: 5 })}
  ${led(174, 106, true)}`,
);
