/*
 * Times the tick of one device among 200 in the scene editor's picker. The home is refurnished
 * with the editor already open, but before the tap that opens the picker.
 */
import { idle, paintOf, tap } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "scene picker",
    runs: 3,
    async run(page) {
      await page.goto("/#Scene/CreatManualScenePage");
      const add = page.getByRole("button", { name: "添加设备" });
      await add.waitFor();
      await page.evaluate(() => {
        const { home } = window.phone;
        const { product } = home.device("客厅灯");
        home.devices.replace(home.gateways);
        for (let i = 0; i < 200; i++) home.add(product, { name: `灯${i}`, room: `房间${i % 20}` });
      });
      await tap(page, add);
      const lamp = page.getByRole("checkbox", { name: "灯0" });
      await lamp.waitFor();
      await idle(page);
      // Matches any ticked box, so it relies on none being ticked before the tap.
      const tick = paintOf(page, '[role="checkbox"][aria-checked="true"]');
      await tap(page, lamp);
      return { "ms from a tap to the tick of one of 200 devices (goal: under 50)": (await tick).sinceTap };
    },
  },
];
