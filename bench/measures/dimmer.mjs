/*
 * Records frame rates while a finger moves 220 px along the dimmer's ruler.
 */
import { drag, frames } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "drag the ruler of the dimmer switch",
    runs: 3,
    async run(page) {
      await page.goto("/#客厅旋钮");
      const ruler = page.getByRole("slider", { name: "亮度调节" });
      // Nothing is tapped; the wait keeps the box below from going stale.
      await ruler.tap({ trial: true });
      const { x, y } = await ruler.boundingBox();
      return frames(page, () => drag(page, { x: x + 60, y: y + 30 }, { x: x + 280, y: y + 30 }, 2000));
    },
  },
];
