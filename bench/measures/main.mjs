import { drag, frames, paintOf, scriptTimeOf, tap } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "home",
    runs: 3,
    async run(page) {
      await page.goto("/#燃气报警器");
      await page.waitForFunction(() => window.phone && document.body?.textContent.includes("燃气报警器"));
      await page.evaluate(() => {
        const { home } = window.phone;
        const { product } = home.device("客厅灯");
        home.devices.clear();
        for (let i = 0; i < 200; i++) home.add(product, { name: `灯${i}`, room: `房间${i % 20}` });
        home.device("灯0").report({ PowerSwitch: 1 });
      });
      const shown = paintOf(page, "房间0");
      const start = await page.evaluate(() => {
        const now = performance.now();
        window.phone.openBundle("main");
        return now;
      });
      const first = (await shown).sinceOpening - start;
      const slider = page.getByRole("slider", { name: "灯0", exact: true });
      await slider.scrollIntoViewIfNeeded();
      const { x, y, width, height } = await slider.boundingBox();
      const dragging = await frames(page, () =>
        drag(page, { x: x + 10, y: y + height / 2 }, { x: x + width - 10, y: y + height / 2 }, 2000),
      );
      return {
        "ms from opening the home to 200 lamps in 20 rooms": first,
        ...Object.fromEntries(
          Object.entries(dragging).map(([what, number]) => [`${what}, a finger on a lamp's slider`, number]),
        ),
      };
    },
  },
  {
    name: "devices",
    runs: 3,
    async run(page) {
      await page.goto("/#main");
      await page.waitForFunction(() => document.body?.textContent.includes("设备"));
      await page.evaluate(() => {
        const { home } = window.phone;
        const { product } = home.device("客厅灯");
        home.devices.clear();
        for (let i = 0; i < 200; i++) home.add(product, { name: `灯${i}`, room: `房间${i % 20}` });
      });
      const [first, last] = [paintOf(page, "灯0"), paintOf(page, "灯199")];
      await tap(page, page.getByRole("tab", { name: "设备" }));
      const shown = { first: (await first).sinceTap, last: (await last).sinceTap };
      // their pictures are still on the way
      await page.waitForTimeout(500);

      // the simulated home answers at once, so that only the program's own time counts
      await page.evaluate(() => (window.phone.later = (work) => void setTimeout(work)));
      const lit = paintOf(page, "开60%");
      await tap(page, page.getByRole("switch", { name: "灯0", exact: true }).first());
      const { sinceTap } = await lit;

      // each is shown on its own; were other cards drawn anew, it would take many times as long
      const pushes = 10;
      const pushing = await scriptTimeOf(page, () =>
        page.evaluate(async (pushes) => {
          for (let i = 0; i < pushes; i++) {
            window.phone.home.device("灯0").report({ PowerSwitch: i % 2 });
            await new Promise((next) => setTimeout(next, 450));
          }
        }, pushes),
      );

      await page.evaluate(() => {
        const { devices } = window.phone.home;
        const push = (count) => devices[(count * 7) % 200].report({ PowerSwitch: count % 2 });
        let count = 0;
        setInterval(() => push(count++), 50);
      });
      const smoothness = await frames(page, () => drag(page, { x: 180, y: 700 }, { x: 180, y: 200 }, 2000));
      return {
        "ms from the tap on the tab to the first of 200 devices": shown.first,
        "ms to the last": shown.last,
        "ms from a tap on a card to its new state (goal: under 50)": sinceTap,
        "ms script for a push that changes one card": pushing / pushes,
        ...Object.fromEntries(
          Object.entries(smoothness).map(([what, number]) => [`${what}, pushes and a finger`, number]),
        ),
      };
    },
  },
];
