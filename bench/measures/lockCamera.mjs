/*
 * Measures a door lock's pages: the delay before its stream starts, dragging on a clip's track,
 * and scrolling through 200 events. The stream's delay is taken inside the page by wrapping two
 * methods of the simulated phone; the other two go through `frames` and get their labels from
 * `labelled`.
 */
import { drag, fling, frames, labelled } from "../page.mjs";

const EVENTS = 200;

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "lock stream",
    runs: 3,
    async run(page) {
      await page.goto("/#入户门锁");
      await page.getByText("实时查看", { exact: true }).waitFor();
      await page.evaluate(() => {
        const { phone } = window;
        // The originals are called below as plain functions, so they must be bound to keep their
        // `this`.
        const [raise, run] = [phone.raise.bind(phone), phone.run.bind(phone)];
        let awake;
        phone.raise = (event) => {
          // `??=` keeps the time of the first such report; later ones don't restart the clock.
          if (JSON.stringify(event).includes("LowPowerState")) awake ??= performance.now();
          raise(event);
        };
        phone.run = (operation, ...rest) => {
          // The number sits in an object because `waitForFunction` waits for something truthy, and
          // a bare 0 would never end the wait.
          if (operation.endsWith(".startFYDevice")) window.streamDelay = { ms: performance.now() - awake };
          return run(operation, ...rest);
        };
      });
      await page.getByText("实时查看", { exact: true }).tap();
      const { ms } = await (await page.waitForFunction(() => window.streamDelay)).jsonValue();
      return { "ms from the lock's report that it is awake to the start of its stream": ms };
    },
  },
  {
    name: "lock clip",
    runs: 3,
    async run(page) {
      await page.goto("/#入户门锁/DozeZiduDailyRecord");
      await page.getByText("有人按门铃").first().tap();
      await page.getByText("00:01", { exact: true }).waitFor();
      const { x, y, width, height } = await page.getByRole("slider").boundingBox();
      const across = () => drag(page, { x: x + 5, y: y + height / 2 }, { x: x + width - 5, y: y + height / 2 }, 2000);
      return labelled("dragging on a clip's track", await frames(page, across));
    },
  },
  {
    name: "lock events",
    runs: 3,
    async run(page) {
      await page.goto("/#入户门锁");
      await page.getByText("门锁记录", { exact: true }).waitFor();
      await page.evaluate((count) => {
        const { camera } = window.phone.lock("入户门锁");
        camera.storageDays = 30;
        // 200 events wanted means 250 furnished.
        camera.furnish(count * 1.25); // the app shows four of five
      }, EVENTS);
      await page.getByText("门锁记录", { exact: true }).tap();
      await page.getByText("有人按门铃").first().waitFor();
      // page by page to the end, then once more through all that has come
      await page.mouse.move(180, 500);
      while (!(await page.getByText("已加载完全部数据").isVisible())) await page.mouse.wheel(0, 2000);
      await page.mouse.wheel(0, -100_000);
      await page.waitForTimeout(1000);
      // 200 events make 12,800 px, which `fling` covers in about 4.3 s.
      return labelled(`scrolling ${EVENTS} events`, await frames(page, () => fling(page, EVENTS * 64)));
    },
  },
];
