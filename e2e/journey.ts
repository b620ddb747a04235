import { expect, type Locator, type Page, test } from "@playwright/test";

export { expect };

const linesWithSecrets = (page: Page) =>
  page.evaluate(() => {
    // the gallery has no phone
    const { log = [], secrets = [] } = (window.phone as typeof window.phone | undefined) ?? {};
    return log.filter((line) => secrets.some((secret) => line.includes(secret)));
  });

/** A tap is a touch of its own, however soon it follows: in between, the finger is elsewhere. */
const liftFinger = () =>
  addEventListener("touchend", () => {
    const elsewhere = new PointerEvent("pointerdown", { clientX: -100 });
    // under a journey's own clock it would else have the time of the tap, and pass for it
    document.body.dispatchEvent(Object.defineProperty(elsewhere, "timeStamp", { value: 0 }));
  });

/** A journey on which the browser reports no error, and after which the log holds no secret. */
export const journey = test.extend<{ quiet: void }>({
  quiet: [
    async ({ page }, use) => {
      const errors: string[] = [];
      page.on("pageerror", (error) => errors.push(String(error.stack)));
      page.on("console", (message) => {
        // Chromium's remark on a finger that comes down while the page still rolls
        const isRemark = message.text().startsWith("Ignored attempt to cancel a touchstart");
        if (message.type() === "error" && !isRemark) errors.push(message.text());
      });
      await page.addInitScript(liftFinger);
      await use();
      expect(errors).toEqual([]);
      expect(await linesWithSecrets(page)).toEqual([]);
    },
    { auto: true },
  ],
});

/** Toasts are gone before a busy browser is asked for them: the phone knows all that it has shown. */
export const expectToast = (page: Page, text: string) =>
  expect.poll(() => page.evaluate(() => window.phone.toasts)).toContain(text);

/** Asks for a code by SMS, and again until it has come: a tap is lost where the page still slides in. */
export async function codeBySms(page: Page, button: Locator): Promise<string> {
  const code = () => page.evaluate(() => window.phone.state.smsCode);
  await expect(async () => {
    if (!(await code())) await button.click({ timeout: 2000 });
    expect(await code()).not.toBe("");
  }).toPass();
  return code();
}

/** A finger that is led step by step. */
export async function fingerOf(page: Page) {
  const chromium = await page.context().newCDPSession(page);
  return (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: { x: number; y: number }[]) =>
    chromium.send("Input.dispatchTouchEvent", { type, touchPoints });
}

/** A finger that comes down at the first point and lifts at the last; Playwright's own only taps. */
export async function drag(page: Page, ...path: { x: number; y: number }[]) {
  const touch = await fingerOf(page);
  for (const [i, point] of path.entries()) await touch(i === 0 ? "touchStart" : "touchMove", point);
  await touch("touchEnd");
}

/** Both halves are 100 ms apart by their own clock: on a busy machine they may arrive much later. */
export async function doubleClick(page: Page, target: Locator) {
  await (await target.elementHandle())!.waitForElementState("stable"); // its page may still slide in
  const { x, y, width, height } = (await target.boundingBox())!;
  const place = { x: x + width / 2, y: y + height / 2, button: "left" } as const;
  const chromium = await page.context().newCDPSession(page);
  const first = Date.now() / 1000;
  for (const [i, timestamp] of [first, first + 0.1].entries()) {
    for (const type of ["mousePressed", "mouseReleased"] as const)
      await chromium.send("Input.dispatchMouseEvent", { ...place, type, timestamp, clickCount: i + 1 });
    await page.waitForTimeout(100);
  }
}

/** The phone's storage holds no password of a lock and no order text. */
export async function expectNoStoredSecret(page: Page) {
  const stored = await page.evaluate(() => {
    const { stored: all, world } = window.phone;
    return [...all.values()].filter((value) => [...world.secrets].some((secret) => value.includes(secret)));
  });
  expect(stored).toEqual([]);
}
