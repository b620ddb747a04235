/*
 * Draws the pictures of the lock's home page: tinted tiles for its entries, signs for its state,
 * two large discs and a gift with a ribbon. Tiles and discs each come from one function, so that a
 * new one needs only its sign or colours. The discs' rings shrink by 14 units a step, from 110 to
 * 68, and their halo is made by appending two digits of opacity to `deep`, which therefore has to
 * be a colour of six hex digits.
 */
import { downwards, glyph, grey, icon, outwards, pale, svg } from "./draw/pen.mjs";

export const folder = "modules/qvDozeZidu/resource/images";

const white = "#ffffff";

/** An entry of the home page: a sign on a tinted tile. */
const tile = (name, tint, color) =>
  svg(
    32,
    32,
    `<rect width="32" height="32" rx="10" fill="${tint}" />${glyph(name, { x: 16, y: 16, size: 20, color, stroke: 1.7 })}`,
  );

/** A disc in a halo. */
const disc = (light, deep) =>
  svg(
    220,
    220,
    `<defs>${downwards("disc", light, deep)}${outwards("halo", `${deep}40`, `${deep}30`, `${deep}00`)}</defs>
    <circle cx="110" cy="110" r="110" fill="url(#halo)" /><circle cx="110" cy="110" r="96" fill="${light}" opacity=".14" />
    <circle cx="110" cy="110" r="82" fill="${light}" opacity=".22" /><circle cx="110" cy="110" r="68" fill="url(#disc)" />`,
  );

/**
 * Strings ready to be joined, for an array put straight into the template would bring commas with
 * it. The dots keep clear of the gift's disc, which reaches from x = 66 to 154.
 */
const confetti = [
  [28, 44, "#ff7d7d"],
  [46, 16, "#ffc264"],
  [172, 20, "#6fb6ff"],
  [194, 48, "#31c37c"],
].map(([x, y, color]) => `<circle cx="${x}" cy="${y}" r="3.5" fill="${color}" />`);

/**
 * In `pic_bg` the order of drawing counts: the ribbon's tails reach 16 units under its band, from
 * x = 38 to 54 on the left, and the band, drawn last, hides their inner ends.
 */
export const pictures = {
  real_video: tile("video", "#e2f0ff", "#3a82dc"),
  lock_record: tile("notes", "#fff1d9", "#e8890c"),
  share_pass: tile("key", "#ddf6ec", "#1f9e7c"),
  user_manage: tile("users", "#efe8ff", "#7a5bd0"),
  cloud: tile("cloud", "#ffe6e3", "#e0625a"),

  // an empty outline: the page draws the charge into it
  icon_battery: icon("battery", { size: 20, color: grey, stroke: 1.4 }),
  lock: icon("lock", { size: 68, color: white, stroke: 4.2 }),
  lock_on: icon("lock-open", { size: 68, color: white, stroke: 4.2 }),
  pic_bg_green: disc("#4fd698", "#22b06e"),
  pic_bg_yellow: disc("#ffc45e", "#ff9d2a"),

  // a gift above a ribbon, on which a text lies
  pic_bg: svg(
    220,
    120,
    `<defs>${downwards("gift", "#ffd27f", "#ffa522")}${downwards("ribbon", "#ff8f6b", "#fa5f45")}</defs>${confetti.join("")}
    <circle cx="110" cy="46" r="44" fill="url(#gift)" />${glyph("gift", { x: 110, y: 42, size: 48, color: white, stroke: 3.2 })}
    <path d="M14 88h40v30H14l10-15zM206 88h-40v30h40l-10-15z" fill="#e04f38" /><rect x="38" y="78" width="144" height="34" rx="6" fill="url(#ribbon)" />`,
  ),
  line_close: icon("x", { size: 20, color: pale }),
};
