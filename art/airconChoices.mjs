import { choiceIcons } from "./draw/climate.mjs";

/** What the simulated cloud serves for a unit that has its own lists of modes and speeds. */
export const folder = "public/pictures/aircon";
export const scales = { "": 3 };

export const pictures = Object.fromEntries(Object.entries(choiceIcons).filter(([name]) => !/dry|wind2/.test(name)));
