/*
 * Draws two white signs without a ground of their own, so they show only on something darker.
 */
import { icon, svg } from "./draw/pen.mjs";

export const folder = "modules/kit/lamp/resource/images";

const white = "#ffffff";

/**
 * The dashed circle's outer edge is at 18.5 + 1 = 19.5, half a unit inside the picture.
 */
export const pictures = {
  icon_oval: svg(
    40,
    40,
    `<circle cx="20" cy="20" r="18.5" fill="none" stroke="${white}" stroke-width="2" stroke-dasharray="5 4" />`,
  ),
  icon_gesture: icon("hand-finger", { size: 43, color: white, stroke: 2.25 }),
};
