/*
 * Draws the pictures of the user's own pages: messages, feedback, leaving, the search for devices
 * and tiles that look like apps. Crosses and tiles come from two functions, the rest is drawn in
 * place.
 */
import { noMessages } from "./draw/empty.mjs";
import { downwards, glyph, grey, icon, ink, pale, red, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/mine/resource/image";

/** A white sign on a rounded square, as the icon of an app. */
const tile = (name, ...colors) =>
  svg(
    56,
    56,
    `<defs>${downwards("fill", ...colors)}</defs><rect x="4" y="4" width="48" height="48" rx="13" fill="url(#fill)" />${glyph(name, { x: 28, y: 28, size: 30, color: "#fff", stroke: 2.25 })}`,
  );

/** A white cross on a disc. */
const cross = (fill) =>
  svg(
    20,
    20,
    `<circle cx="10" cy="10" r="9" fill="${fill}" />${glyph("x", { x: 10, y: 10, size: 13, color: "#fff" })}`,
  );

/**
 * In `scanning` the discs lie on one another, so the tint deepens inwards: 13% in the outer ring,
 * about 24% in the next, then the solid middle. The edge of `icon_image_add` is inset by .75, half
 * its line, so that the line ends exactly at the picture's border and is not cut off.
 */
export const pictures = {
  bg_default_message: noMessages,
  down_more: icon("history", { color: ink }),
  icon_fail: cross(red),
  icon_mine_exit: svg(
    80,
    80,
    `<circle cx="40" cy="40" r="40" fill="${red}" opacity=".1" />${glyph("user-x", { x: 41, y: 40, size: 42, color: red, stroke: 3 })}`,
  ),
  scanning: svg(
    237,
    146,
    `${[70, 50, 30].map((r) => `<circle cx="118.500" cy="73" r="${r}" fill="${theme}" opacity="${r === 30 ? 1 : 0.13}" />`).join("")}${glyph("bluetooth", { x: 118.5, y: 73, size: 34, color: "#fff", stroke: 2.75 })}`,
  ),

  icon_logo_app: tile("smart-home", "#ffc670", theme),
  icon_upload_log: tile("file-upload", "#8fc0f7", "#5b9bea"),
  icon_image_add: svg(
    64,
    64,
    `<rect x=".750" y=".750" width="62.500" height="62.500" rx="8" fill="#f7f7f9" stroke="#d3d8e2" stroke-width="1.500" stroke-dasharray="4 4" />${glyph("camera-plus", { x: 32, y: 32, size: 28, color: pale })}`,
  ),
  feedback_delete: cross(grey),
};
