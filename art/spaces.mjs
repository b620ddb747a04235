import { litRoom } from "./draw/rooms/litRoom.mjs";

/** The spaces of light-group templates, as simulator/home/LightTemplates.ts counts them: in white light, then in colours. */
export const folder = "public/pictures/space";
export const scales = { "": 2 };
export const format = "jpg";

const white = { sky: "dawn", white: [3200, 70], curtain: 100 };
const coloured = {
  sky: "night",
  white: [3000, 30],
  tints: [
    [268, 65],
    [196, 75],
  ],
  curtain: 100,
};

export const pictures = {
  "living-1": litRoom(white, "living", 400),
  "living-2": litRoom(coloured, "living", 400, 1),
  "bedroom-1": litRoom(white, "bedroom", 400),
  "bedroom-2": litRoom(coloured, "bedroom", 400, 1),
  "dining-1": litRoom(white, "dining", 400),
};
