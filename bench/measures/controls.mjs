/*
 * Times two taps on a lamp's switch and records frame rates while a finger drags first a slider,
 * then a point on the colour wheel. For the taps, `paintOf` starts watching before `tap` lifts the
 * finger and is awaited after it. The drags run inside `frames`, whose numbers are returned as
 * they are.
 */
import { drag, frames, paintOf, tap } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "tap",
    async run(page) {
      await page.goto("/#客厅灯", { waitUntil: "commit" });
      // a locator would look again only after up to half a second
      await page.waitForFunction(() => document.querySelector("[role=switch]:not([inert] *)"));
      // Awaiting here would hold back the very tap that the watch is waiting for.
      const first = paintOf(page, "[aria-checked=true]");
      await tap(page, page.getByRole("switch"));
      const { sinceOpening } = await first;
      // the simulated home answers at once, so that only the program's own time counts
      await page.evaluate(() => (window.phone.later = (work) => void setTimeout(work)));
      await page.waitForTimeout(400); // else it would be a double tap
      const second = paintOf(page, "[aria-checked=false]");
      await tap(page, page.getByRole("switch"));
      const { sinceTap } = await second;
      return {
        "ms from opening the page on a lamp's panel to the first tap answered (goal: under 1000)": sinceOpening,
        "ms from a tap to the changed state on screen (goal: under 50)": sinceTap,
      };
    },
  },
  {
    name: "drag a slider",
    runs: 3,
    async run(page) {
      await page.goto("/#gallery/touch");
      const { x, y, width, height } = await page.getByRole("slider", { disabled: false }).last().boundingBox();
      return frames(page, () =>
        drag(page, { x: x + 10, y: y + height / 2 }, { x: x + width - 10, y: y + height / 2 }, 2000),
      );
    },
  },
  {
    name: "drag on the colour wheel",
    runs: 3,
    async run(page) {
      await page.goto("/#gallery/light");
      const wheel = page.getByRole("slider", { name: "颜色", disabled: false });
      await wheel.scrollIntoViewIfNeeded();
      const { x, y, width } = await wheel.boundingBox();
      // The width serves both axes: on a wheel 300 px wide the finger stays 261 px from the left
      // edge and moves from 60 to 240 px below the top.
      const right = x + 0.87 * width;
      return frames(page, () => drag(page, { x: right, y: y + 0.2 * width }, { x: right, y: y + 0.8 * width }, 2000));
    },
  },
];
