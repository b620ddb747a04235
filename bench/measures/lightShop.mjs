/*
 * Records frame rates while a finger scrolls the light shop down and up twice. The four strokes of
 * 600 px share one recording, so the turns count too.
 */
import { drag, frames, idle } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "scroll the light shop",
    runs: 3,
    async run(page) {
      await page.goto("/#main/LightBoxListPage");
      await page.getByRole("button", { name: "明亮会客" }).waitFor();
      await idle(page);
      const [low, high] = [750, 150].map((y) => ({ x: 180, y }));
      return frames(page, async () => {
        for (let i = 0; i < 2; i++) {
          await drag(page, low, high, 600);
          await drag(page, high, low, 600);
        }
      });
    },
  },
];
