/*
 * Gathers the cloud's pictures into one flat table whose keys are paths below the folder. The
 * drawing itself is done by the imported helpers; here each name only gets its sign and colours.
 * Covers of scenes are taken over whole from their own table, while lighting, rooms and people are
 * listed one by one.
 */
import { showCode } from "./draw/guides.mjs";
import { covers } from "./draw/covers.mjs";
import { onOff } from "./draw/pen.mjs";
import { lighting, person, room } from "./draw/signs.mjs";

/** What the simulated cloud serves beside the devices: covers of scenes, lighting on and off, guides, rooms, people. */
export const folder = "public/pictures";
export const scales = { "": 1.5 };

/**
 * The part before the slash keeps the groups apart: a cover named `x` becomes `scene/x` and cannot
 * displace a room or a person. Within a group names must differ, for where two spread keys are
 * equal, the later one silently wins. `onOff` yields an object of its own, hence the spreading.
 */
export const pictures = {
  ...Object.fromEntries(Object.entries(covers).map(([name, cover]) => [`scene/${name}`, cover])),
  ...onOff("lighting/bright", lighting("sun-high")),
  ...onOff("lighting/soft", lighting("lamp")),
  ...onOff("lighting/reading", lighting("book")),
  ...onOff("lighting/movie", lighting("movie")),
  ...onOff("lighting/dinner", lighting("tools-kitchen-2")),
  ...onOff("lighting/night", lighting("moon-stars")),
  ...onOff("lighting/party", lighting("confetti")),
  ...onOff("lighting/romance", lighting("candle")),
  ...onOff("lighting/work", lighting("device-laptop")),
  ...onOff("lighting/dark", lighting("bulb-off")),
  ...onOff("lighting/saved", lighting("heart")),
  "guide/show-code": showCode,
  "room/all": room("smart-home", "amber"),
  "room/living": room("sofa", "amber"),
  "room/bedroom": room("bed", "violet"),
  "room/kids": room("horse-toy", "rose"),
  "room/kitchen": room("chef-hat", "amber"),
  "room/dining": room("tools-kitchen-2", "rose"),
  "room/bathroom": room("bath", "blue"),
  "room/study": room("books", "mint"),
  "room/balcony": room("plant-2", "mint"),
  "room/entrance": room("door", "violet"),
  "room/cloakroom": room("hanger", "rose"),
  "room/garage": room("car-garage", "blue"),
  "room/garden": room("trees", "mint"),
  "room/office": room("armchair-2", "blue"),
  "person/woman": person(["#ffe3b8", "#ffc677"], "#f8cfae", "#3d2b2b", "#3f8f87", true),
  "person/man": person(["#cfe6ff", "#9cc9f7"], "#f0bf98", "#2b2a33", "#f29a4a", false),
  "person/grandmother": person(["#f3dcf2", "#dfb6dc"], "#f6cdb0", "#c9ccd6", "#9a6bb8", true),
  "person/friend": person(["#d9f2e4", "#a9dfc6"], "#e5ad84", "#5a3a26", "#4a5d8f", false),
};
