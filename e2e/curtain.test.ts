/*
 * Follows a curtain through a drag, the journey to its new opening and a pause on the way back.
 * The page's clock is faked and then stopped, so positions midway can be read without a race. Each
 * runFor moves the curtain on, and the properties of the simulated device are compared with what
 * the page draws.
 */
import { drag, expect, journey } from "./journey";

journey("a sheer curtain is dragged to an opening, travels there, and is paused while it closes", async ({ page }) => {
  const opening = () =>
    page.evaluate(() => Number(window.phone.home.device("客厅梦幻帘").properties.get("CurtainPosition")));
  const isRunning = () =>
    page.evaluate(() => window.phone.home.device("客厅梦幻帘").properties.get("CurtainConrtol") !== 2);
  // Has to come before the page loads, so that the page's timers run on the faked clock from the
  // start.
  await page.clock.install();
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "客厅" }).tap();
  await page
    .getByRole("button", { name: /^客厅梦幻帘/ })
    .first()
    .tap();

  const picture = page.getByRole("slider", { name: "窗帘", exact: true });
  await expect(picture).toHaveAttribute("aria-valuenow", "60");
  await picture.tap({ trial: true });
  // from here on time passes only when told, so that a busy machine misses nothing on the way
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
  const { x, y } = (await picture.boundingBox())!;
  // The finger goes 45 pixels to the left, which raises the opening from 60 to 90.
  await drag(page, ...[70, 55, 40, 25].map((left) => ({ x: x + left, y: y + 100 })));
  await expect(picture).toHaveAttribute("aria-valuenow", "90");
  // After 1.8 seconds the curtain must be between the two values, and after 3.8 it must have
  // arrived and stopped.
  await page.clock.runFor(1800);
  expect(await opening()).toBeGreaterThan(60);
  expect(await opening()).toBeLessThan(90);
  await page.clock.runFor(2000);
  expect([await opening(), await isRunning()]).toEqual([90, false]);

  // dispatchEvent fires the click directly, without the checks that tap makes first.
  await page.getByRole("button", { name: "关", exact: true }).dispatchEvent("click");
  await page.clock.runFor(2000);
  expect(await isRunning()).toBe(true);
  await page.getByRole("button", { name: "停", exact: true }).dispatchEvent("click");
  await page.clock.runFor(1000);
  const halted = await opening();
  expect([await isRunning(), halted > 0 && halted < 90]).toEqual([false, true]);
  await expect(page.getByText(`窗帘开至 ${halted}%`)).toBeVisible();
  const panel = await page.getByTestId("curtain panel").first().boundingBox();
  // The panel narrows as the curtain opens: stopped at 50, it is 70 pixels wide. The precision of
  // 0 allows a difference of less than half a pixel.
  expect(panel!.width).toBeCloseTo(100 - 0.6 * halted, 0);
});
