/*
 * Follows a door lock's camera call and the purchase of a cloud storage plan through the page, and
 * reads window.phone for what the screen doesn't tell. In the first journey a ring starts the
 * stream, answering adds the microphone and hanging up stops both; the clip and the log entry are
 * looked up last, because the call has to come first. The hook hands the page to
 * expectNoStoredSecret after each of the two.
 */
import { expect, expectNoStoredSecret, journey } from "./journey";

journey.afterEach(({ page }) => expectNoStoredSecret(page));

journey("the bell rings: the user answers, opens the door, hangs up, and plays the clip", async ({ page }) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  // Both flags come from one evaluate, so a comparison never mixes two moments.
  const running = () =>
    page.evaluate(() => ({ stream: window.phone.videos.isStreaming, microphone: window.phone.videos.isMicrophoneOn }));

  await page.goto("/#入户门锁");
  await expect(page.getByText("已上锁")).toBeVisible();
  await page.evaluate(() => window.phone.lock("入户门锁").hand.pressBell());
  await expect.poll(running).toEqual({ stream: true, microphone: false });
  await expect(page.getByText("正在加载中")).toBeHidden();
  await button("接听").tap();
  await button("远程开门").tap();
  // Read once, without polling: answering must already have turned the microphone on by the time
  // the door is to be opened.
  expect(await running()).toEqual({ stream: true, microphone: true });
  await button("确认").tap();
  await expect.poll(() => page.evaluate(() => window.phone.toasts)).toEqual(["开锁成功"]);
  await button("挂断").tap();
  await expect.poll(running).toEqual({ stream: false, microphone: false });

  await page.getByText("门锁记录").tap();
  await page.getByText("有人按门铃").first().tap();
  await expect(page.getByText("00:12").first()).toBeVisible();
  const track = page.getByRole("slider", { name: "播放进度" });
  // The position is polled since it grows only as the clip plays; above 0, playback has begun.
  await expect.poll(async () => Number(await track.getAttribute("aria-valuenow"))).toBeGreaterThan(0);
  await button("关闭").tap();
  await page.getByRole("tab", { name: "全部消息" }).tap();
  await expect(page.getByText("远程开锁")).toBeVisible();
});

journey("a plan is bought, and its order is listed", async ({ page }) => {
  await page.goto("/#入户门锁");
  await page.getByText("云存储").tap();
  await page.getByRole("tab", { name: "年卡" }).tap();
  await page.getByRole("radio", { name: "年卡套餐2" }).tap();
  await page.getByRole("button", { name: "立即购买" }).tap();
  await expect(page.getByRole("heading", { name: "成功购买" })).toBeVisible();
  await page.getByRole("button", { name: "返回" }).tap();
  await page.getByRole("button", { name: "订单" }).tap();
  await expect(page.getByText("30天循环云存储年卡")).toBeVisible();
});
