import { expect, journey } from "./journey";

journey("a day at home: a device moves to another room, and gets new firmware over Bluetooth", async ({ page }) => {
  await page.goto("/");

  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "厨房" }).tap();
  await page.getByRole("button", { name: "燃气报警器详情" }).last().tap();
  await page.getByRole("button", { name: "更多" }).tap();
  await page.getByRole("button", { name: "所在房间 厨房" }).tap();
  await page.getByRole("checkbox", { name: "餐厅" }).tap();
  await page.getByRole("button", { name: "保存" }).tap();
  await expect(page.getByRole("button", { name: "所在房间 餐厅" })).toBeVisible();

  await page.getByRole("button", { name: "固件升级 1.0.2" }).tap();
  await page.getByRole("button", { name: "升级" }).first().tap();
  await page.getByRole("button", { name: "确定" }).tap();
  await expect(page.getByRole("progressbar", { name: "升级进度" })).toBeVisible();
  await expect(page.getByText("升级成功")).toBeVisible({ timeout: 10_000 });
  expect(await page.evaluate(() => window.phone.home.device("燃气报警器").firmwareVersion)).toBe("1.0.3");
});
