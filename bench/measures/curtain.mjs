/*
 * Records how smoothly the curtain's panel follows a finger that moves 85 px sideways on its
 * picture.
 */
import { drag, frames } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "drag the sheer curtain with its twelve vanes",
    runs: 3,
    async run(page) {
      await page.goto("/#客厅梦幻帘");
      await page.getByText("窗帘开至 60%").waitFor();
      const picture = page.getByRole("slider", { name: "窗帘", exact: true });
      // A trial tap only waits until the picture is visible, still and uncovered.
      await picture.tap({ trial: true });
      const { x, y } = await picture.boundingBox();
      return frames(page, () => drag(page, { x: x + 10, y: y + 100 }, { x: x + 95, y: y + 100 }, 2000));
    },
  },
];
