/*
 * Pairs a pale bin sign with an alarm sign that `trigger` makes in its own blue.
 */
import { icon, pale } from "./draw/pen.mjs";
import { trigger } from "./sceneTriggers.mjs";

export const folder = "modules/Scene/resource/image";

export const pictures = {
  icon_delete: icon("trash", { size: 20, color: pale, stroke: 1.5 }),
  icon_scene_timing: trigger("alarm", "#5b8def"),
};
