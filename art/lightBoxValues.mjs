/*
 * Draws both wheels with a hole reckoned from the ring's size and width.
 */
import { readFileSync } from "node:fs";
import { colorRing, whiteRing } from "./draw/wheel.mjs";

/**
 * The path counts from the working directory, which must be the project's root.
 */
const { size, width } = JSON.parse(readFileSync("modules/kit/lightBox/values/ring.json"));
/**
 * In percent of the radius: a ring 20 wide in a picture of 200 gives 100 * (1 - 20 / 100) = 80.
 */
const hole = 100 * (1 - width / (size / 2));

export const folder = "modules/kit/lightBox/values/images";

export const pictures = {
  rgb_on: colorRing(size, hole),
  "cw-wheel": whiteRing(size, hole),
};
