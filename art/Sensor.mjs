import { icon } from "./draw/pen.mjs";

export const folder = "modules/Sensor/resource/images";

export const pictures = { icon_journal: icon("notes") };
