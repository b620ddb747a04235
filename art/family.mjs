import { nobody } from "./draw/empty.mjs";
import { icon, red, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/family/resource/image";

export const pictures = {
  pic_default_no_sharing: nobody,
  add_circle_icon: icon("circle-plus", { size: 20, color: theme, stroke: 1.75 }),
  red_delete_icon: svg(
    24,
    24,
    `<circle cx="12" cy="12" r="10" fill="${red}" /><path d="M7.500 12h9" stroke="#fff" stroke-width="2.200" stroke-linecap="round" />`,
  ),
};
