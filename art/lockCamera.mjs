/*
 * Draws the signs for the camera's pages in a few fixed styles, one for each place where they
 * stand. Signs on the bar are dark unless a colour is given, those on the video and on buttons are
 * white and need a darker ground. Events and kinds of storage get a tinted disc, whose sign grows
 * with it. A new picture should take the helper of its place, so that its size and line match its
 * neighbours.
 */
import { glyph, grey, icon, ink, pale, red, svg } from "./draw/pen.mjs";

/** The door lock's camera: live view, call, events, clips and their storage. */
export const folder = "modules/qvDozeZidu/resource/camera";

const white = "#ffffff";
const onBar = (name, color = ink) => icon(name, { size: 26, color, stroke: 1.7 });
/**
 * Gives no size, so `icon` falls back on its own.
 */
const onVideo = (name) => icon(name, { color: white, stroke: 1.9 });
const onButton = (name) => icon(name, { size: 32, color: white, stroke: 2.2 });

/** A sign on a tinted disc. */
const disc = (size, name, tint, color) => {
  // The middle serves as the radius too, so the disc touches all four edges. The line grows more
  // slowly than the disc: 1.58 at size 28, 2 at 48 and 3.33 at 112.
  const [x, y, stroke] = [size / 2, size / 2, 1 + size / 48];
  const sign = glyph(name, { x, y, size: size * 0.58, color, stroke });
  return svg(size, size, `<circle cx="${x}" cy="${y}" r="${x}" fill="${tint}" />${sign}`);
};

/**
 * `hang_up` is the handset of `answer` turned by 135° around the middle, (16, 16). In `loading` a
 * quarter arc from the top to the right lies on a faint full circle of the same radius, 20.
 */
export const pictures = {
  icon_tabbar_video: onBar("video"),
  icon_tabbar_video_active: onBar("player-stop-filled", red),
  icon_tabbar_take: onBar("camera"),
  icon_tabbar_playback: onBar("history"),
  icon_volume: onBar("volume"),
  icon_volume_mute: onBar("volume-3"),
  icon_tabbar_speak: onButton("microphone"),

  answer: onButton("phone-filled"),
  hang_up: svg(
    32,
    32,
    `<g transform="rotate(135 16 16)">${glyph("phone-filled", { x: 16, y: 16, size: 30, color: white })}</g>`,
  ),
  open_door: onButton("lock-open"),
  missed_call: disc(112, "phone-x", "#e4e6ee", pale),

  item_bell_icon: disc(28, "bell", "#fff1d9", "#e8890c"),
  item_people_icon: disc(28, "walk", "#e2f0ff", "#3a82dc"),
  openlock: disc(28, "hammer", "#ffe6e3", "#e0483c"),
  wrong_open: disc(28, "lock-x", "#efe8ff", "#7a5bd0"),
  icon_calendar: icon("calendar", { size: 18, color: grey, stroke: 1.4 }),

  play_icon: onVideo("player-play-filled"),
  stop_video: onVideo("player-pause-filled"),
  close_video: onVideo("x"),
  resize_video: onVideo("arrows-maximize"),
  small_video: onVideo("arrows-minimize"),
  icon_mute: onVideo("volume-3"),
  icon_not_mute: onVideo("volume"),
  item_download_icon: onVideo("download"),
  loading: svg(
    56,
    56,
    `<g fill="none" stroke="${white}" stroke-width="3.5" stroke-linecap="round"><circle cx="28" cy="28" r="20" opacity=".25" /><path d="M28 8a20 20 0 0 1 20 20" /></g>`,
  ),

  sd_card: icon("receipt"),
  smart_detection: disc(48, "eye-check", "#e2f0ff", "#3a82dc"),
  cloud_storage: disc(48, "cloud-lock", "#fff1d9", "#e8890c"),
  infinite_storage: disc(48, "infinity", "#ddf6ec", "#1f9e7c"),
};
