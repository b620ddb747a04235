/*
 * Measures the script time of one progress report while 50 lamps wait for upgrades. All upgrades
 * are started from the list, then the page is sent reports as if from Bluetooth.
 */
import { startWithoutApp, scriptTimeOf } from "../page.mjs";

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "upgrades",
    runs: 3,
    async run(page) {
      await startWithoutApp(page);
      await page.evaluate(() => {
        const { home } = window.phone;
        const { product } = home.device("客厅灯");
        home.devices.clear();
        for (let i = 0; i < 50; i++)
          home.add(product, { name: `灯${i}`, room: `房间${i % 10}`, newFirmware: "2.0" }).whenUpgraded = "silent";
        window.phone.openBundle("mine", { firstPage: "UpgradeListPage" });
      });
      await page.getByRole("button", { name: "升级", exact: true }).first().waitFor();
      await page.getByRole("button", { name: "一键升级" }).tap();
      await page.getByRole("button", { name: "确认" }).tap();
      // `nth` counts from 0, so this waits for the 49th waiting row: all lamps but one.
      await page.getByText("等待中").nth(48).waitFor();
      // the dialog is still fading
      await page.waitForTimeout(1000);

      // were other rows drawn anew, it would take many times as long
      const reports = 40;
      // The pauses between reports aren't script time and don't count.
      const time = await scriptTimeOf(page, () =>
        page.evaluate(async (reports) => {
          for (let i = 1; i <= reports; i++) {
            // Progress climbs from 0.02 to 40 / 50 = 0.8, the 80% awaited below.
            const message = { key: "BLE_OTA_MESSAGE", type: "progress", result: { progress: i / 50 } };
            await new Promise((next) => setTimeout(next, 50));
            window.phone.raise({ event: "qv_bluetooth_event", type: "LANBLE_BLUEOOTHT_MESSAGE", message });
          }
        }, reports),
      );
      await page.getByText("80%").waitFor();
      // A total of 20 ms over 40 reports gives 500 µs each.
      return { "µs script for one progress report in a list of 50 tasks": (1000 * time) / reports };
    },
  },
];
