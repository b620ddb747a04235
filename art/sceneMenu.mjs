import { green, theme } from "./draw/pen.mjs";
import { trigger } from "./sceneTriggers.mjs";

/** What the simulated cloud serves for the menu that begins a scene. */
export const folder = "public/pictures/menu";
export const scales = { "": 3 };

export const pictures = {
  manual: trigger("hand-click", theme),
  light: trigger("bulb", "#f7845b"),
  time: trigger("alarm", "#5b8def"),
  device: trigger("door-enter", green),
};
