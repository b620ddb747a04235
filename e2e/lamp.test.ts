import { expect, journey } from "./journey";

journey("a tap switches the lamp, and the panel follows when somebody switches it by hand", async ({ page }) => {
  await page.goto("/#客厅灯");
  await page.getByRole("button", { name: "开灯" }).tap();
  await expect(page.getByRole("button", { name: "关灯" })).toBeVisible();
  expect(await page.evaluate(() => window.phone.home.device("客厅灯").properties.get("PowerSwitch"))).toBe(1);

  await page.evaluate(() => window.phone.home.device("客厅灯").report({ PowerSwitch: 0 }));
  await expect(page.getByRole("button", { name: "开灯" })).toBeVisible();
});
