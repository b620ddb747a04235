import { heapOf, idle, paintOf, tap } from "../page.mjs";

const ROUNDS = 10;

/** Opens the Device tab with all its cards drawn. Answers, for each bundle of the furnished home, the arrow of one card. */
async function arrowsOf(page) {
  await page.goto("/#main");
  await page.getByRole("tab", { name: "设备" }).tap();
  const all = page.getByRole("button", { name: /详情$/ });
  for (let drawn = -1; drawn < (await all.count()); await idle(page)) {
    drawn = await all.count();
    await all.last().scrollIntoViewIfNeeded();
  }
  const names = await page.evaluate(() =>
    Object.fromEntries(
      window.phone.home.devices
        .toReversed()
        .map((device) => [device.product.bundle, device.product.cards ? device.nickName : device.element().name]),
    ),
  );
  return Object.entries(names).map(([bundle, name]) => [bundle, page.locator(`[aria-label="${name}详情"]`).first()]);
}

/** Milliseconds from the lifted finger to the first frame in which a second bundle shows a page that has loaded. */
const paintOfPanel = (page) =>
  page.evaluate(
    () =>
      new Promise((resolve, reject) => {
        setTimeout(() => reject(new Error(`No panel has loaded; ${window.phone.front} is in front`)), 10_000);
        let lifted = 0;
        addEventListener("pointerup", (event) => (lifted = event.timeStamp), { capture: true, once: true });
        const look = () => {
          const panel = window.phone.front === "main" ? null : document.querySelector("#root > div:last-child");
          if (!panel?.textContent || panel.textContent.includes("加载中")) return requestAnimationFrame(look);
          setTimeout(() => resolve(performance.now() - lifted));
        };
        look();
      }),
  );

async function visit(page, arrow) {
  await arrow.evaluate((element) => element.scrollIntoView({ block: "center", inline: "nearest" }));
  await page.waitForTimeout(200); // a list that has just scrolled takes no tap
  const shown = paintOfPanel(page);
  await tap(page, arrow);
  const time = await shown;
  // the card ignores a second tap that follows at once, and the panel links and reads meanwhile
  await page.waitForTimeout(500);
  await page.evaluate(() => window.phone.bundles.closeAllBundle());
  await page.waitForFunction(() => document.querySelectorAll("#root > div").length === 1);
  return time;
}

/** What the simulated phone notes of each call would count as the program's. */
const forgetCalls = (page) =>
  page.evaluate(() => {
    for (const notes of [window.phone.history, window.phone.log]) notes.length = 0;
  });

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "modules before the first card",
    runs: 1,
    async run(page) {
      await page.addInitScript(() => {
        const count = (window.moduleCount = { known: 0, run: 0 });
        let define;
        const counting = (factory, ...rest) => {
          count.known++;
          define((...args) => (count.run++, factory(...args)), ...rest);
        };
        Object.defineProperty(window, "__d", {
          get: () => define && counting,
          set(given) {
            define = given;
          },
        });
      });
      await page.goto("/#main", { waitUntil: "commit" });
      await page.waitForFunction(() => document.body);
      await paintOf(page, "[role=slider]");
      const { known, run } = await page.evaluate(() => window.moduleCount);
      return { "modules have run, with libraries, pictures and the simulator": run, "modules are loaded": known };
    },
  },
  {
    name: "every panel, opened for the first time (goal: under 150)",
    runs: 3,
    async run(page) {
      const arrows = await arrowsOf(page);
      // only the program's own time counts
      await page.evaluate(() => (window.phone.later = (work) => void setTimeout(work)));
      const times = {};
      for (const [bundle, arrow] of arrows) {
        await idle(page);
        times[`ms from the tap to the controls of ${bundle}`] = await visit(page, arrow);
      }
      return times;
    },
  },
  {
    name: "every panel, ten times",
    runs: 1,
    async run(page) {
      const arrows = await arrowsOf(page);
      const heaps = [];
      for (let round = 0; round < ROUNDS; round++) {
        for (const [, arrow] of arrows) await visit(page, arrow);
        await idle(page);
        await forgetCalls(page);
        heaps.push(await heapOf(page));
      }
      return {
        "kB heap after the first round": heaps[0] * 1000,
        "kB heap after the last": heaps.at(-1) * 1000,
        "% more (goal: under 10)": (heaps.at(-1) / heaps[0] - 1) * 100,
      };
    },
  },
];
