/*
 * Opens the door lock from its card, waits for it to lock itself again, then switches a setting
 * on. Both need the direct Bluetooth link, so that is awaited first.
 */
import { expect, expectNoStoredSecret, journey } from "./journey";

journey("the lock is opened from its card, and a setting changed over the link", async ({ page }) => {
  const holds = (identifier: string) =>
    page.evaluate((id) => window.phone.home.device("入户门锁").properties.get(id), identifier);

  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "玄关" }).tap();
  await page.getByRole("button", { name: "入户门锁详情" }).tap();
  await expect(page.getByText("蓝牙直连")).toBeVisible();
  await page.getByRole("button", { name: "开锁", exact: true }).tap();
  await page.getByRole("button", { name: "确定" }).tap();
  await expect(page.getByText("已开锁")).toBeVisible();
  // Polled on the device itself, and soon enough: the lock closes again without a further tap, as
  // the next line expects.
  await expect.poll(() => holds("LockState")).toBe(1);
  await expect(page.getByText("已上锁")).toBeVisible();

  await page.getByRole("button", { name: "更多" }).tap();
  await page.getByText("门锁设置").tap();
  const setting = page.getByRole("switch", { name: "防误触模式" });
  await setting.tap();
  await expect(setting).toBeChecked();
  expect(await holds("AntiTouchMode")).toBe(1);
  await expectNoStoredSecret(page);
});
