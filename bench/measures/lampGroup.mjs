/*
 * Times the ticking of one lamp, then of all 200, in the lamp chooser. The home is refurnished
 * while the app is closed, and only then does the hash open the chooser.
 */
import { idle, startWithoutApp, paintOf, tap } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "lamp chooser",
    runs: 3,
    async run(page) {
      await startWithoutApp(page);
      await page.evaluate(() => {
        const { home } = window.phone;
        const { product } = home.device("客厅灯");
        // Only the gateways stay, so the count on screen can reach exactly 200.
        home.devices.replace(home.gateways);
        for (let i = 0; i < 200; i++) home.add(product, { name: `灯${i}`, room: `房间${i % 20}` });
        location.hash = "main/SelectLampPage";
      });
      const lamp = page.getByRole("checkbox", { name: "灯0" });
      await lamp.waitFor();
      await idle(page);
      const one = paintOf(page, "已选择1个灯");
      await tap(page, lamp);
      const { sinceTap } = await one;
      // Work left over from the first tick would otherwise slow the second measurement.
      await idle(page);
      const all = paintOf(page, "已选择200个灯");
      await tap(page, page.getByRole("button", { name: "全选" }));
      return {
        "ms from a tap to the tick of one of 200 lamps (goal: under 50)": sinceTap,
        "ms from a tap on select-all to all their ticks": (await all).sinceTap,
      };
    },
  },
];
