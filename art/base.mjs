/*
 * Gathers the pictures that are shared widely, from arrows and marks to states and placeholders.
 * Plain signs are made by `icon` from a few common option sets, coloured discs by `mark` and
 * `result`, and the larger scenes are taken from the drawing modules. The table is built once,
 * when the module loads.
 */
import * as empty from "./draw/empty.mjs";
import { evening } from "./draw/evening.mjs";
import * as moods from "./draw/moods.mjs";
import { downwards, glyph, green, grey, icon, ink, pale, red, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/base/resource/image";

/**
 * Look of the pale arrows. Entries that need another colour spread it first and then name the
 * colour, since the later key wins; the other way round they would stay pale.
 */
const row = { size: 16, color: pale, stroke: 1.6 };
/**
 * Look of the connection signs, a little thinner than `row` and in the theme colour.
 */
const line = { size: 16, color: theme, stroke: 1.4 };

/** A small arrow that fills its square: it is drawn 9 units wide on a narrow handle, and white would be lost there. */
const handle = (name) => svg(12, 12, glyph(name, { x: 6, y: 6, size: 20, stroke: 2 }));

/**
 * Drawn for the 20 unit square of `mark`: it starts at (6.3, 10.2), turns at (8.9, 12.8) and ends
 * at (13.9, 7.5). In a square of another size it would sit off the middle.
 */
const tick = "M6.3 10.2l2.6 2.6l5-5.3";
/**
 * Two strokes between 7.2 and 12.8, so they cross at (10, 10), the middle of the disc in `mark`.
 */
const cross = "M7.200 7.200l5.600 5.600M12.800 7.200l-5.600 5.600";
/** A sign on a disc, 20 units wide. */
const mark = (fill, sign) =>
  svg(
    20,
    20,
    `<circle cx="10" cy="10" r="9" fill="${fill}" /><path d="${sign}" fill="none" stroke="#fff" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round" />`,
  );

/** A large result on a pale ring. */
const result = (color, name, stroke = 7) =>
  svg(
    120,
    120,
    `<circle cx="60" cy="60" r="58" fill="${color}" opacity=".14" /><circle cx="60" cy="60" r="43" fill="${color}" />${glyph(name, { x: 60, y: 60, size: 50, color: "#fff", stroke })}`,
  );

/**
 * The empty circle agree_uncheck_icon has a radius of 8.25 and half a stroke of 0.75, together 9,
 * which equals the disc of `mark`; so the circle keeps its size when it is ticked. icon_change
 * passes a stroke of 4 in place of the 7 that the check and the cross get by default. Entries from
 * `moods` and `empty` are finished drawings, while `evening` is called with a number for each use.
 */
export const pictures = {
  add_circle_icon: icon("circle-plus", { size: 20, color: theme, stroke: 1.75 }),
  step_up: icon("plus", { color: ink }),
  step_down: icon("minus", { color: ink }),
  minus_circle_icon: icon("circle-minus", { color: red }),
  red_delete_icon: svg(
    24,
    24,
    `<circle cx="12" cy="12" r="10" fill="${red}" /><path d="M7.500 12h9" stroke="#fff" stroke-width="2.200" stroke-linecap="round" />`,
  ),
  // bars
  back_icon_default: icon("chevron-left", { stroke: 2 }),
  icon_white_back: icon("chevron-left", { color: "#fff", stroke: 2 }),
  right_more_icon: icon("dots"),
  right_more_icon_red_point: svg(24, 24, `${glyph("dots")}<circle cx="20.5" cy="5.5" r="2.5" fill="${red}" />`),
  add_icon: icon("plus", { stroke: 2 }),
  icon_scene_detail: icon("list-details", { color: theme }),

  // arrows
  right_row_icon: icon("chevron-right", row),
  icon_mine_next: icon("chevron-up", row),
  icon_mine_next_down: icon("chevron-down", row),
  drop_down: icon("chevron-down", { ...row, color: grey }),
  rise: icon("chevron-up", { ...row, color: grey }),
  black_arrow_up_icon: icon("chevron-up", { ...row, color: ink }),
  black_arrow_down_icon: icon("chevron-down", { ...row, color: ink }),
  gray_up_arrow: icon("chevron-up", { size: 16, color: grey, stroke: 1.5 }),
  gray_down_arrow: icon("chevron-down", { size: 16, color: grey, stroke: 1.5 }),
  icon_arrow_left: handle("chevron-left"),
  icon_arrow_right: handle("chevron-right"),

  // marks and actions
  tick_icon: icon("check", { color: theme, stroke: 2 }),
  agree_checked_icon: mark(theme, tick),
  agree_uncheck_icon: svg(
    20,
    20,
    `<circle cx="10" cy="10" r="8.25" fill="#fff" stroke="#c6ccd8" stroke-width="1.5" />`,
  ),
  icon_unsel: mark("#d3d8e2", tick),
  clear_icon: mark("#c6ccd8", cross),
  gray_eys_close_icon: icon("eye-closed", { color: pale }),
  gray_eys_open_icon: icon("eye", { color: grey }),
  icon_copy: icon("copy", { size: 16, color: grey, stroke: 1.4 }),
  icon_delete: icon("trash", { color: red }),
  play: svg(
    48,
    48,
    `<circle cx="24" cy="24" r="23" fill="#000" opacity=".45" /><path d="M19.500 15.500v17a1.200 1.200 0 0 0 1.800 1l14-8.500a1.200 1.200 0 0 0 0-2l-14-8.500a1.200 1.200 0 0 0-1.800 1Z" fill="#fff" />`,
  ),

  // states
  bt_conneting_icon: icon("loader-2", line),
  bt_connect_fail: icon("link-off", { ...line, color: grey }),
  wifi_icon: icon("wifi", line),
  bluetooth_icon: icon("bluetooth", line),
  icon_loading: icon("loader-2", { size: 20, color: theme, stroke: 1.8 }),
  icon_success: mark(green, tick),
  icon_fail: mark(red, cross),
  silentLoading: icon("hourglass-high", { color: theme }),
  normalCheck: icon("file-check", { color: theme }),
  icon_change: result(theme, "replace", 4),
  bigCheck: result(green, "check"),
  bigUncheck: result(red, "x"),
  icon_emotion_saving: moods.saving,
  icon_emotion_fail: moods.failed,
  icon_emotion_search: moods.done,

  // in place of something
  no_data: empty.noData,
  no_network_icon: empty.noNetwork,
  upgradeEmpty: empty.upToDate,
  scene: evening(320),
  show_detail: evening(400),
  /** Devices, people and scene cards without a picture: white text stays readable on it. */
  default: svg(
    120,
    120,
    `<defs>${downwards("tile", "#bcc5d5", "#9fabc0")}</defs><rect width="120" height="120" rx="26" fill="url(#tile)" />${glyph("smart-home", { x: 60, y: 58, size: 72, color: "#fff", stroke: 4.5 })}`,
  ),
};
