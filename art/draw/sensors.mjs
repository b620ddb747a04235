// Each sensor has a shape and a colour of its own, to be told apart on a card. None shows a reading or an alarm.
import { glyph, red } from "./pen.mjs";
import { body, stage } from "./stage.mjs";

/**
 * The fill and the shadow are ids that `stage` defines, so this only works inside a stage. A
 * radius of half the side makes a circle.
 */
const housing = (x, y, width, height, radius) =>
  `<rect filter="url(#soft)" x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="url(#body)" />`;
/** The sensor's sign, white on a disc. */
const badge = (name, color, y = 125, r = 42) =>
  `<circle cx="125" cy="${y}" r="${r}" fill="${color}" />${glyph(name, { x: 125, y, size: r * 1.45, color: "#fff", stroke: 5 })}`;

/**
 * The badge sits at 104 instead of 125 and ends at 146, which leaves room for the slots at 164 and
 * 180. Like the others it is a finished string, on the cool wall.
 */
export const gas = stage(
  false,
  `${housing(69, 48, 112, 154, 22)}${badge("flame-filled", "#f58a1f", 104)}
  <path d="M94 164 h62 M94 180 h62" stroke="${body.dark}" stroke-width="7" stroke-linecap="round" />`,
);

/** On the ceiling, seen from the side. */
export const smoke = stage(
  false,
  `<rect width="250" height="82" fill="#aab5c9" />
  <path filter="url(#soft)" d="M62 112 H188 L176 158 a14 14 0 0 1 -13 10 H87 a14 14 0 0 1 -13 -10 Z" fill="url(#metal)" />
  <path d="M89 129 l3 22 M113 129 l1 22 M137 129 l-1 22 M161 129 l-3 22" stroke="#fff" stroke-width="9" stroke-linecap="round" />
  ${housing(44, 80, 162, 36, 11)}<rect x="107" y="168" width="36" height="11" rx="5" fill="#fff" />`,
);

/**
 * The base comes last and starts at 156, over the dome's straight lower edge at 160.
 */
export const siren = stage(
  false,
  `<path filter="url(#soft)" d="M78 160 V108 a47 47 0 0 1 94 0 V160 Z" fill="#b8453f" />
  <path d="M96 140 V110 a29 29 0 0 1 18 -27" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".55" />
  ${housing(60, 156, 130, 36, 12)}`,
);

/**
 * 140 wide with radius 70: a circle around (125, 125). The larger badge leaves a rim of 18.
 */
export const motion = stage(false, `${housing(55, 55, 140, 140, 70)}${badge("walk", "#7b61e0", 125, 52)}`);

/**
 * The feet go first: the housing ends at 178 and hides their upper part. The drop lies on the
 * housing itself, without a badge.
 */
export const water = stage(
  false,
  `<path d="M92 170 v24 M158 170 v24" stroke="${body.ink}" stroke-width="13" stroke-linecap="round" />
  ${housing(55, 64, 140, 114, 44)}${glyph("droplet-filled", { x: 125, y: 120, size: 88, color: "#2f8ff0" })}`,
);

/**
 * The text's `y` is its baseline, so 139 rather than 125 brings the capitals to about the middle
 * of the button.
 */
export const sos = stage(
  false,
  `${housing(57, 57, 136, 136, 28)}<circle cx="125" cy="125" r="53" fill="${red}" />
  <text x="125" y="139" text-anchor="middle" font-family="Noto Sans CJK SC, sans-serif" font-size="39" font-weight="700" fill="#fff">SOS</text>`,
);

/** One half on the frame, the other on the door. */
export const door = stage(
  false,
  `<rect x="132" width="118" height="250" fill="#c48a56" /><rect x="126" width="8" height="250" fill="#7d5333" />
  ${housing(62, 64, 56, 122, 16)}${housing(142, 86, 34, 78, 12)}
  <path d="M90 88 v22" stroke="${body.dark}" stroke-width="8" stroke-linecap="round" />`,
);

/**
 * The coloured plate lies 13 inside the housing on every side, and both glyphs share it, the
 * larger one left of the middle.
 */
export const climate = stage(
  false,
  `${housing(55, 55, 140, 140, 30)}<rect x="68" y="68" width="114" height="114" rx="19" fill="#1fa58c" />
  ${glyph("temperature", { x: 108, y: 125, size: 84, color: "#fff", stroke: 6 })}
  ${glyph("droplet-filled", { x: 154, y: 136, size: 40, color: "#fff" })}`,
);
