/*
 * Measures the main bundle: its start, a home of 200 lamps, the Device tab at 35 and at 1,000
 * devices, and reports pushed by devices. Apart from the plain start, each begins with
 * `openHomeOf`, which furnishes the home while the app is closed. Steps are parted by `idle`, so
 * that work left over from one isn't counted in the next.
 */
import {
  busyTimeOf,
  drag,
  fling,
  frames,
  heapOf,
  idle,
  labelled,
  startWithoutApp,
  paintOf,
  scriptTimeOf,
  tap,
} from "../page.mjs";

/** Opens the app in a home of so many lamps in 20 rooms. Answers the milliseconds until its first room is on screen. */
async function openHomeOf(page, lamps) {
  await startWithoutApp(page);
  await page.evaluate((lamps) => {
    const { home } = window.phone;
    const { product } = home.device("客厅灯");
    home.devices.clear();
    for (let i = 0; i < lamps; i++) home.add(product, { name: `灯${i}`, room: `房间${i % 20}` });
    home.device("灯0").report({ PowerSwitch: 1 });
  }, lamps);
  // The watch starts before the bundle opens, so the first frame with the room isn't missed.
  const shown = paintOf(page, "房间0");
  // Read in the page, since `sinceOpening` runs on the page's clock and also covers the phone's
  // own start. With a start at 4,000 and the room at 4,650, the answer is 650.
  const start = await page.evaluate(() => {
    const now = performance.now();
    window.phone.openBundle("main");
    return now;
  });
  return (await shown).sinceOpening - start;
}

/** The simulated home answers at once, so that only the program's own time counts. */
const answerAtOnce = (page) => page.evaluate(() => (window.phone.later = (work) => void setTimeout(work)));

/** Goal: tap, panel and heap at 1,000 devices within 1.5 times those at 35. */
const deviceTab = (lamps) => ({
  name: `${lamps} devices`,
  runs: 3,
  async run(page) {
    await openHomeOf(page, lamps);
    await idle(page);
    // Awaited only in the returned object. Its listener takes one `pointerup`, that of the tap on
    // the tab, so the later taps don't disturb it.
    const first = paintOf(page, "全部设备（");
    const opening = await busyTimeOf(page, () => tap(page, page.getByRole("tab", { name: "设备" })));

    await answerAtOnce(page);
    // Five times are taken and the middle one is reported: of 20, 90, 22, 21 and 23 that is 22, so
    // one slow tap doesn't count.
    const taps = [];
    for (let i = 0; i < 5; i++) {
      // Expects on for `i` = 0, off for 1, and so on, which relies on 灯1 being off at first. A
      // state already on screen would end the watch before the tap.
      const changed = paintOf(page, `[aria-label=灯1][aria-checked=${i % 2 === 0}]`);
      await tap(page, page.locator("[role=switch][aria-label=灯1]").first());
      taps.push((await changed).sinceTap);
      await idle(page);
    }
    // Read before a panel is opened, so that the panel's memory isn't included.
    const heap = await heapOf(page);

    const panel = paintOf(page, "[role=slider][aria-label=亮度]");
    await tap(page, page.locator("[role=switch][aria-label=灯1] + [aria-label=灯1详情]").first());
    const { sinceTap: untilPanel } = await panel;
    await idle(page);
    // The panel must go first, because `fling` moves whichever list lies under the middle of the
    // screen.
    await page.evaluate(() => window.phone.bundles.closeBundle());
    await idle(page);

    const flinging = await frames(page, () => fling(page, 1600));
    await idle(page);

    return {
      "ms from the tap on the tab to its first cards": (await first).sinceTap,
      "ms busy with opening the tab": opening,
      "ms from a tap on a card to its new state (goal: under 50)": taps.toSorted((a, b) => a - b)[2],
      "ms from a tap on a card's arrow to its panel": untilPanel,
      "MB heap": heap,
      ...labelled("a fling over two screens", flinging),
      ...labelled("seven screens without a rest", await frames(page, () => fling(page, 6000))),
    };
  },
});

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "start",
    async run(page) {
      // Going on at commit lets the watch begin while the page still loads. The clock counts from
      // the navigation, so the wait up to here is included.
      await page.goto("/#main", { waitUntil: "commit" });
      await page.waitForFunction(() => document.body);
      const { sinceOpening } = await paintOf(page, "[role=slider]");
      return { "ms from opening the page to the Home tab with its scenes and lamps": sinceOpening };
    },
  },
  {
    name: "home",
    runs: 3,
    async run(page) {
      const first = await openHomeOf(page, 200);
      // With no work of its own, this counts what the page still does after the first room is
      // shown, until it is idle.
      const opening = await busyTimeOf(page, async () => {});
      const slider = page.getByRole("slider", { name: "灯0", exact: true });
      await slider.scrollIntoViewIfNeeded();
      const { x, y, width, height } = await slider.boundingBox();
      const dragging = await frames(page, () =>
        drag(page, { x: x + 10, y: y + height / 2 }, { x: x + width - 10, y: y + height / 2 }, 2000),
      );
      const last = paintOf(page, "房间19");
      // Recording goes on until the fling has ended and the last room has been found.
      const flinging = await frames(page, () => fling(page, 6000).then(() => last));
      return {
        "ms from opening a home of 200 lamps to the first of its 20 rooms": first,
        "ms busy after that, with the rooms out of sight": opening,
        ...labelled("a finger on a lamp's slider", dragging),
        ...labelled("a fling to the last room", flinging),
      };
    },
  },
  deviceTab(35),
  deviceTab(1000),
  {
    name: "pushes",
    runs: 3,
    async run(page) {
      await openHomeOf(page, 200);
      await tap(page, page.getByRole("tab", { name: "设备" }));
      await paintOf(page, "全部设备（");
      await idle(page);
      await answerAtOnce(page);

      // each is shown on its own; were other cards drawn anew, it would take many times as long
      const pushes = 10;
      // Counts only the time in which scripts run, so the pauses of 450 ms add nothing.
      const pushing = await scriptTimeOf(page, () =>
        page.evaluate(async (pushes) => {
          for (let i = 0; i < pushes; i++) {
            // `openHomeOf` left 灯0 on, so beginning with 0 makes each report a real change.
            window.phone.home.device("灯0").report({ PowerSwitch: i % 2 });
            await new Promise((next) => setTimeout(next, 450));
          }
        }, pushes),
      );

      await page.evaluate(() => {
        const { devices } = window.phone.home;
        // Steps of 7 spread the pushes over the list: 0, 7, 14, and after 196 comes 3. As 7 and
        // 200 share no factor, no lamp comes twice within 200 pushes.
        const push = (count) => devices[(count * 7) % 200].report({ PowerSwitch: count % 2 });
        let count = 0;
        // Nothing stops this interval, so it must start after the script time above has been read.
        // During the drag of two seconds it pushes about 40 times.
        setInterval(() => push(count++), 50);
      });
      const smoothness = await frames(page, () => drag(page, { x: 180, y: 700 }, { x: 180, y: 200 }, 2000));
      return {
        "ms script for a push that changes one of 200 cards": pushing / pushes,
        ...labelled("pushes and a finger", smoothness),
      };
    },
  },
];
