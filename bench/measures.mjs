// To measure something new, add an entry: `run` gets a fresh page and answers numbers under their names, unit included.
import { execFileSync } from "node:child_process";
import { readFileSync, statSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { drag, frames, paintOf, scriptTimeOf, tap } from "./page.mjs";

/**
 * Gives 0 for an empty list.
 */
const sum = (numbers) => numbers.reduce((total, number) => total + number, 0);

/** @type {{ name: string, runs?: number, run: (page: import("@playwright/test").Page) => Promise<Record<string, number>> }[]} */
export const measures = [
  {
    name: "size",
    runs: 1,
    // Reads dist/web from the disk, so the web build must exist and be the one that the page is
    // served from.
    async run(page) {
      const scripts = [];
      // Listens before the page is opened, or the first scripts would be missed. A script
      // requested twice counts twice.
      page.on("request", (request) => {
        if (request.resourceType() === "script")
          scripts.push(readFileSync(`dist/web${new URL(request.url()).pathname}`));
      });
      await page.goto("/#客厅灯", { waitUntil: "networkidle" });
      // Blocks until the bundle is built, so that the size read below is that of the present code.
      // A failing build throws and ends the measurement; its errors go to the terminal.
      execFileSync("npm", ["run", "build", "android"], { stdio: ["ignore", "ignore", "inherit"] });
      // The scripts are buffers, so `length` counts bytes, not characters; 250000 of them give 250
      // kB. Each is compressed on its own, as it would be sent.
      return {
        "kB script until the first page stands": sum(scripts.map((script) => script.length)) / 1000,
        "kB of it on the way, with gzip": sum(scripts.map((script) => gzipSync(script).length)) / 1000,
        "kB Android bytecode": statSync("dist/android/index.android.bundle").size / 1000,
      };
    },
  },
  {
    name: "tap",
    async run(page) {
      // Goes on as soon as the document begins to arrive; waiting for the load would delay the
      // first tap.
      await page.goto("/#客厅灯", { waitUntil: "commit" });
      // a locator would look again only after up to half a second
      await page.waitForFunction(() => document.querySelector("[role=switch]"));
      // Started before the tap and awaited after it: the watcher has to be in place when the
      // change comes, and awaiting it here would wait for a tap that never happens. The lamp must
      // be off at first.
      const first = paintOf(page, "[aria-checked=true]");
      await tap(page, page.getByRole("switch"));
      // Has to be done before the next steps, so that the change to `later` below touches only the
      // second figure.
      const { sinceOpening } = await first;
      // the simulated home answers at once, so that only the program's own time counts
      await page.evaluate(() => (window.phone.later = (work) => void setTimeout(work)));
      const second = paintOf(page, "[aria-checked=false]");
      await tap(page, page.getByRole("switch"));
      const { sinceTap } = await second;
      return {
        "ms from opening the page to the first tap answered (goal: under 1000)": sinceOpening,
        "ms from a tap to the changed state on screen (goal: under 50)": sinceTap,
      };
    },
  },
  {
    name: "drag a slider",
    runs: 3,
    async run(page) {
      await page.goto("/#gallery/touch");
      // The box is in the coordinates of the window, as the mouse needs them. The finger stays 10
      // units inside both ends: a slider 300 wide at x = 20 is dragged from 30 to 310.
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
      // Must come before the box is taken, for scrolling moves it.
      await wheel.scrollIntoViewIfNeeded();
      const { x, y, width } = await wheel.boundingBox();
      // A vertical line through the right of the ring, not through its hole. With the box taken as
      // square, it is 74% of the radius from the middle at its nearest and about 95% at both ends,
      // so the finger stays on colours throughout.
      const right = x + 0.87 * width;
      return frames(page, () => drag(page, { x: right, y: y + 0.2 * width }, { x: right, y: y + 0.8 * width }, 2000));
    },
  },
  {
    name: "home",
    runs: 3,
    async run(page) {
      await page.goto("/#燃气报警器");
      await page.waitForFunction(() => window.phone && document.body?.textContent.includes("燃气报警器"));
      await page.evaluate(() => {
        const { home } = window.phone;
        // Taken before `clear`, which removes the lamp that it is read from.
        const { product } = home.device("客厅灯");
        home.devices.clear();
        // The remainder deals the lamps out evenly: room 7 gets lamps 7, 27 and so on up to 187,
        // ten in all.
        for (let i = 0; i < 200; i++) home.add(product, { name: `灯${i}`, room: `房间${i % 20}` });
        home.device("灯0").report({ PowerSwitch: 1 });
      });
      const shown = paintOf(page, "房间0");
      // Reads the clock in the page and in the same step as the opening, so that the way from the
      // test to the page is not counted.
      const start = await page.evaluate(() => {
        const now = performance.now();
        window.phone.openBundle("main");
        return now;
      });
      // Both times run from the opening of the page, so their difference is what the home took:
      // opened at 1800 and painted at 2300 gives 500.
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
      // Both watchers start before the tap. Awaiting them one after the other distorts nothing,
      // since each brings its own time since the tap.
      const [first, last] = [paintOf(page, "灯0"), paintOf(page, "灯199")];
      await tap(page, page.getByRole("tab", { name: "设备" }));
      const shown = { first: (await first).sinceTap, last: (await last).sinceTap };
      // their pictures are still on the way
      await page.waitForTimeout(500);

      // the simulated home answers at once, so that only the program's own time counts
      await page.evaluate(() => (window.phone.later = (work) => void setTimeout(work)));
      // The text that the card shows once the lamp is on; it depends on the brightness with which
      // a new lamp starts.
      const lit = paintOf(page, "开60%");
      await tap(page, page.getByRole("switch", { name: "灯0", exact: true }).first());
      const { sinceTap } = await lit;

      // each is shown on its own; were other cards drawn anew, it would take many times as long
      const pushes = 10;
      // `pushes` is handed over as an argument because the function runs in the page and cannot
      // see this scope.
      const pushing = await scriptTimeOf(page, () =>
        page.evaluate(async (pushes) => {
          // The tap has left the lamp on, so the first push turns it off and every later one
          // changes it again. A push without a change would lower the average.
          for (let i = 0; i < pushes; i++) {
            window.phone.home.device("灯0").report({ PowerSwitch: i % 2 });
            await new Promise((next) => setTimeout(next, 450));
          }
        }, pushes),
      );

      // Steps of 7 through 200 devices come to each one before any is repeated, since the two
      // numbers share no divisor: 0, 7, 14, and push 29 reaches device 3. The changes are thus
      // spread over the list while it scrolls.
      await page.evaluate(() => {
        const { devices } = window.phone.home;
        const push = (count) => devices[(count * 7) % 200].report({ PowerSwitch: count % 2 });
        let count = 0;
        // Nothing stops this timer, so it keeps pushing as long as the page lives. Anything that
        // needs a quiet page has to be measured before it.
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
