import { person } from "./draw/signs.mjs";

/** The pictures that a lock's user can have, as the simulated image server holds them. */
export const folder = "public/pictures/doorlock";
export const scales = { "": 1.5 };

export const pictures = {
  头像5: person(["#cfe6ff", "#9cc9f7"], "#f0bf98", "#2b2a33", "#4a5d8f", false),
  头像4: person(["#ffe0dc", "#ffb9b0"], "#f8cfae", "#5a3a26", "#e0625a", true),
  头像3: person(["#d9f2e4", "#a9dfc6"], "#f6cdb0", "#c9ccd6", "#3f8f87", false),
  头像2: person(["#f3dcf2", "#dfb6dc"], "#f6cdb0", "#c9ccd6", "#9a6bb8", true),
  头像1: person(["#ffe3b8", "#ffc677"], "#f8cfae", "#8a5a2b", "#3a82dc", false),
};
