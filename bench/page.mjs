/**
 * When something is next on screen: milliseconds since the page began to open, and since the finger was lifted.
 * `what` is a text, or a selector in square brackets. Bundles below the one in front are inert.
 */
export function paintOf(page, what) {
  return page.evaluate(
    (what) =>
      new Promise((resolve) => {
        const isThere = () =>
          what.startsWith("[")
            ? document.querySelector(`${what}:not([inert] *)`)
            : document.body?.textContent.includes(what);
        let lifted = 0;
        addEventListener("pointerup", (event) => (lifted = event.timeStamp), { capture: true, once: true });
        const look = () => {
          if (!isThere()) return requestAnimationFrame(look);
          // the frame that shows it is painted before the next task
          setTimeout(() => resolve({ sinceOpening: performance.now(), sinceTap: performance.now() - lifted }));
        };
        look();
      }),
    what,
  );
}

/** A finger's tap. Playwright's own asks, while it lasts, what lies under the finger: among many views that takes longer. */
export async function tap(page, control) {
  const { x, y, width, height } = await control.boundingBox();
  await page.touchscreen.tap(x + width / 2, y + height / 2);
}

/** A finger that goes from one point to another, one move per frame. For a long press it first waits for `holdUntil`. */
export async function drag(page, from, to, duration, holdUntil) {
  const chromium = await page.context().newCDPSession(page);
  const touch = (type, ...touchPoints) => chromium.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", from);
  await holdUntil?.();
  const start = performance.now();
  for (let way = 0; way < 1; way = (performance.now() - start) / duration) {
    await touch("touchMove", { x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way });
    await page.waitForTimeout(16);
  }
  await touch("touchEnd");
}

/** Moves the list in sight down by `distance` pixels, at the pace of a thrown one. A headless browser has no momentum. */
export function fling(page, distance) {
  return page.evaluate(async (distance) => {
    const PIXELS_PER_MS = 3;
    let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    while (getComputedStyle(list).overflowY !== "auto") list = list.parentElement;
    const [from, start] = [list.scrollTop, performance.now()];
    for (let way = 0; way < distance;) {
      await new Promise(requestAnimationFrame);
      way = Math.min(distance, (performance.now() - start) * PIXELS_PER_MS);
      list.scrollTop = from + way;
    }
  }, distance);
}

async function timeOf(metric, page, work) {
  const chromium = await page.context().newCDPSession(page);
  await chromium.send("Performance.enable");
  const time = async () => {
    const { metrics } = await chromium.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === metric).value * 1000;
  };
  const before = await time();
  await work();
  return (await time()) - before;
}

/** Milliseconds that scripts run while `work` does. */
export const scriptTimeOf = (page, work) => timeOf("ScriptDuration", page, work);

/** Milliseconds that the page is busy, with scripts, layout and paint, from the start of `work` until it is idle again. */
export const busyTimeOf = (page, work) => timeOf("TaskDuration", page, () => work().then(() => idle(page)));

/** Waits until the page has had next to nothing to do for half a second, but no longer than 30 s. */
export async function idle(page) {
  for (let i = 0; i < 60; i++) if ((await timeOf("TaskDuration", page, () => page.waitForTimeout(500))) < 50) return;
}

/** Megabytes that scripts hold, the simulated home's included. */
export async function heapOf(page) {
  const chromium = await page.context().newCDPSession(page);
  await chromium.send("HeapProfiler.collectGarbage");
  return (await chromium.send("Runtime.getHeapUsage")).usedSize / 1e6;
}

/** How smoothly the page moves while `work` runs. */
export async function frames(page, work) {
  await page.evaluate(() => {
    const times = (window.frameTimes = []);
    const note = (time) => {
      times.push(time);
      if (window.frameTimes === times) requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  const scriptTime = await scriptTimeOf(page, work);
  const times = await page.evaluate(() => {
    const times = window.frameTimes;
    window.frameTimes = null;
    return times;
  });
  const gaps = times.slice(1).map((time, i) => time - times[i]);
  return {
    "frames per second": (1000 * gaps.length) / (times.at(-1) - times[0]),
    "ms longest frame": Math.max(...gaps),
    "ms script per second": (1000 * scriptTime) / (times.at(-1) - times[0]),
  };
}

/** The numbers, each with `when` added to its name. */
export const labelled = (when, numbers) =>
  Object.fromEntries(Object.entries(numbers).map(([what, number]) => [`${what}, ${when}`, number]));

/** Starts the phone and closes the app: the simulated home can then be refurnished before the app opens. */
export async function startWithoutApp(page) {
  await page.goto("/#燃气报警器");
  await page.waitForFunction(() => window.phone && document.body?.textContent.includes("燃气报警器"));
  await page.evaluate(() => {
    const { phone } = window;
    while (phone.front) phone.screen.close();
    phone.stored.clear();
  });
}
