/*
 * Checks colorAt along a scale and beyond it: at 0.25 red is 255 - 7 = 248, "f8".
 */
import { colorAt } from "./color";

test.each([
  [0, "#ffb48d"],
  [0.25, "#f8d5c4"],
  [0.5, "#F2F7FC"],
  [0.75, "#c8e3fd"],
  [1, "#9fcfff"],
  [1.1, "#9fcfff"],
])("at %d a scale of three colours has %s", (progress, color) => {
  expect(colorAt(["#FFB48D", "#F2F7FC", "#9FCFFF"], progress)).toBe(color);
});
