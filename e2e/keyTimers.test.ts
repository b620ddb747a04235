/*
 * Checks that one list tells two gestures apart: a sideways swipe uncovers a row's delete button,
 * and an upward drag scrolls. The timers are put straight into the simulated world before the list
 * is opened, which spares entering them by hand. Row positions are read from their left edge, 32
 * px at rest and -44 px when swiped aside.
 */
import { drag, expect, journey } from "./journey";

journey("a key's timers scroll under a finger, and one that is swiped aside is deleted", async ({ page }) => {
  await page.goto("/#卫生间开关");
  const timers = page.getByRole("button", { name: /^定时/ });
  await expect(timers).toBeVisible();
  await page.evaluate(() => {
    const device = window.phone.home.device("卫生间开关");
    const jobParam = { element: device.element().id, onoff: 1 };
    // Fourteen timers, from 10:00 to 23:00, make the list longer than the screen, which the scroll
    // at the end needs.
    for (let hour = 10; hour < 24; hour++) {
      const jobList = [{ triggerTime: `${hour}:00`, days: [1], jobParam }];
      window.phone.world.schedules.add(device, { scheduleType: 1, status: 0, jobList });
    }
  });
  await timers.tap();

  const row = (time: string) => page.getByRole("button", { name: `${time} 周一 开` });
  const left = async (time: string) => Math.round((await row(time).boundingBox())!.x);
  const swipe = async (time: string) => {
    const y = (await row(time).boundingBox())!.y + 20;
    await drag(page, ...[240, 220, 180, 120, 60].map((x) => ({ x, y })));
  };
  // the page has come to rest
  await expect.poll(() => left("10:00")).toBe(32);

  await swipe("10:00");
  await expect.poll(() => left("10:00")).toBe(32 - 76);
  await swipe("11:00");
  // Swiping a second row aside closes the first, so one row at most stays open.
  await expect.poll(async () => [await left("10:00"), await left("11:00")]).toEqual([32, 32 - 76]);
  // a tap that comes at once after a swipe may still count as its end
  const deletions = () => page.evaluate(() => window.phone.requests("DELETE /v1/schedule/:iotId/schedules/:id").length);
  await expect(async () => {
    // The second delete button belongs to 11:00. Counting the requests first keeps a repeated
    // attempt from deleting another timer.
    if ((await deletions()) === 0) await page.getByRole("button", { name: "删除" }).nth(1).tap();
    expect(await deletions()).toBe(1);
  }).toPass();
  await expect(row("11:00")).toBeHidden();
  await expect(page.getByRole("progressbar")).toBeHidden();

  await expect(row("23:00")).not.toBeInViewport();
  await drag(page, ...[700, 650, 500, 300, 150].map((y) => ({ x: 180, y })));
  await expect(row("23:00")).toBeInViewport();
});
