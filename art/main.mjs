/*
 * Draws the icons of the main pages: the tabs, the entries of the user's own page, the signs for
 * empty cards and various arrows. Each tab has a pair, filled in the theme's colour when selected
 * and a grey outline otherwise. Entries share one style, so that their list looks even. Arrows on
 * discs and empty cards come from small functions that take only what differs.
 */
import { glyph, grey, icon, ink, red, svg, theme } from "./draw/pen.mjs";
import { lightShop } from "./draw/lightShop.mjs";

export const folder = "modules/main/resource/images";

/**
 * The outlines of tabs that are not selected.
 */
const off = { color: "#979797" };
const entry = { size: 28, color: ink, stroke: 1.5 };
/**
 * Ends with the closing tag because it takes the place of the bell's own in `message_point`.
 * Without that tag the picture would be left open. Its numbers are in the bell's coordinates,
 * where the dot spans 16 to 22 across.
 */
const point = `<circle cx="19" cy="5" r="3" fill="${red}" /></svg>`;

/** An arrow on a pale disc; white ones stand on the covers of scenes. */
const into = (color, opacity) =>
  svg(
    20,
    20,
    `<circle cx="10" cy="10" r="10" fill="${color}" opacity="${opacity}" />${glyph("chevron-right", { x: 10.5, y: 10, size: 14, color, stroke: 1.75 })}`,
  );

/** For an empty card: a tile with the sign of what is missing, before another that is still blank. */
const vacancy = (name) =>
  svg(
    96,
    96,
    `<circle cx="48" cy="48" r="46" fill="#f3f5f9" />
    <rect x="20" y="22" width="46" height="46" rx="12" fill="#dfe5ee" transform="rotate(-12 43 45)" />
    <rect x="29" y="28" width="46" height="46" rx="12" fill="#fff" stroke="#dfe5ee" />
    ${glyph(name, { x: 52, y: 51, size: 28, color: theme, stroke: 2.2 })}`,
  );

/**
 * In `into` the arrow has the disc's colour at full strength, so only the low opacity of the disc
 * sets them apart. In `vacancy` the sign sits at (52, 51), the middle of the front tile, not of
 * the picture.
 */
export const pictures = {
  home_select: icon("home-filled", { color: theme }),
  home_unselect: icon("home", off),
  device_select: icon("bulb-filled", { color: theme }),
  device_unselect: icon("bulb", off),
  scene_select: icon("sparkles-filled", { color: theme }),
  scene_unselect: icon("sparkles", off),
  mine_select: icon("user-filled", { color: theme }),
  mine_unselect: icon("user", off),
  icon_mine_answer: icon("help-circle", entry),
  icon_mine_devicemanage: icon("devices", entry),
  icon_mine_familymanage: icon("users", entry),
  icon_mine_feedback: icon("message-2", entry),
  icon_mine_setting: icon("settings", entry),
  icon_mine_upgrade: icon("refresh", entry),
  book_order: icon("receipt", entry),
  support_phone: icon("phone-call", entry),
  triangle_down: icon("caret-down-filled", { size: 16 }),
  message: icon("bell"),
  message_point: icon("bell").replace("</svg>", point),
  add_bold: icon("plus", { stroke: 2.25 }),
  no_scenes: vacancy("hand-finger"),
  no_lighting: vacancy("lamp"),
  no_lamps: vacancy("bulb"),
  no_automations: vacancy("clock-bolt"),
  home_into: into("#fff", 0.3),
  home_into_gray: into(grey, 0.14),
  next: icon("chevron-right", { size: 16, color: "#fff", stroke: 1.75 }),
  illumination_right: icon("chevron-right", { size: 16, color: grey, stroke: 1.5 }),
  auto_scene_connect: icon("link", { size: 16, color: grey, stroke: 1.5 }),
  more_action: icon("chevron-right", { size: 20, color: grey, stroke: 1.5 }),
  touch_success: icon("hand-finger", { size: 56, color: "#fff", stroke: 2.5 }),
  light_box_bg: lightShop,
};
