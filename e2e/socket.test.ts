/*
 * Tests a socket's countdown on the phone page and its timers on the desk, with the browser's
 * clock in the test's hands. In both journeys the clock is installed before the page is opened, so
 * that the app takes its time from it from the beginning. The outcome is read from the device, the
 * controls or both.
 */
import { expect, journey } from "./journey";

journey("a countdown is started from the socket's card, runs out, and switches the socket", async ({ page }) => {
  const power = () => page.evaluate(() => window.phone.home.device("洗衣机插座").properties.get("PowerSwitch"));
  await page.clock.install();
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "阳台" }).tap();
  await page.getByRole("button", { name: "洗衣机插座详情" }).tap();

  await page.getByRole("button", { name: "定时 去设置" }).tap();
  await page.getByRole("button", { name: "倒计时" }).tap();
  await page.getByRole("button", { name: "倒计时 开启" }).tap();
  await page.getByRole("radio", { name: "关" }).tap();
  await expect(page.getByText("1分钟后关闭")).toBeVisible();
  await page.getByRole("button", { name: "启动" }).tap();

  const ring = page.getByRole("progressbar", { name: "倒计时", exact: true });
  await expect(ring).toBeVisible();
  // Without this check, the 0 below could also come from a socket that was off all along.
  expect(await power()).toBe(1);
  // Jumps ahead by the one minute that the page has announced, so the test need not wait for it.
  await page.clock.fastForward("01:00");
  await expect.poll(power).toBe(0);
  await expect(ring).toBeHidden();
  await expect(page.getByRole("checkbox", { name: "开关" })).not.toBeChecked();
  await expect(page.getByRole("button", { name: "定时 去设置" })).toBeVisible();
});

journey.describe(() => {
  // At this size the page shows the desk, and the phone sits in an iframe inside it.
  journey.use({ viewport: { width: 1440, height: 900 } });

  journey("the desk lists a socket's timers, and runs the next one now", async ({ page }) => {
    // Noon with a fixed offset: the timer at 22:30 is still ahead, on whatever day and in whatever
    // time zone the test runs.
    await page.clock.install({ time: "2027-01-04T12:00:00+08:00" });
    await page.goto("/#热水器插座");
    await page.getByRole("button", { name: "热水器插座" }).click();
    await page.getByRole("tab", { name: "Schedules" }).click();
    await expect(page.getByRole("listitem").filter({ hasText: "周末早晨" })).toContainText("disabled");
    await page.getByRole("button", { name: "Run the next one now" }).click();
    await expect(page.frameLocator("iframe").getByRole("checkbox", { name: "开关" })).toBeChecked();
    // Running the timer early has switched the socket on but has not moved the timer's own time.
    await expect(page.getByRole("listitem").filter({ hasText: "晚上洗澡" })).toContainText("22:30");
  });
});
