import { createRequire } from "node:module";
import { litBanner, litRoom, litTile } from "./draw/rooms/litRoom.mjs";

const { subjects, banners } = createRequire(import.meta.url)("../simulator/home/lightBox/schemes.json");
const schemes = subjects.flatMap(({ groups }) =>
  groups.flatMap((group) => group.schemes.map((scheme, place) => ({ ...scheme, place }))),
);

/** What the simulated light shop serves: each scheme's rooms in its own light, a small cover, a tile, and the banners. */
export const folder = "public/pictures/shop";
export const scales = { "": 2 };
export const format = "jpg";

export const pictures = Object.fromEntries([
  ...schemes.flatMap((scheme) => [
    [`${scheme.id}-cover`, litRoom(scheme, scheme.rooms[0], 220, scheme.place)],
    [`${scheme.id}-tile`, litTile(scheme)],
    ...scheme.rooms.map((room) => [`${scheme.id}-${room}`, litRoom(scheme, room, 400, scheme.place % 2)]),
  ]),
  ...banners.map(({ scheme }) => [`${scheme}-banner`, litBanner(schemes.find(({ id }) => id === scheme))]),
]);
