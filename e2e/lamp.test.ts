import { expect, journey } from "./journey";

journey("a tap switches the lamp, and the panel follows when somebody switches it by hand", async ({ page }) => {
  await page.goto("/#客厅灯");
  const power = page.getByRole("switch", { name: "开关" });
  await power.tap();
  await expect(power).toBeChecked();
  expect(await page.evaluate(() => window.phone.home.device("客厅灯").properties.get("PowerSwitch"))).toBe(1);

  await page.evaluate(() => window.phone.home.device("客厅灯").report({ PowerSwitch: 0 }));
  await expect(power).not.toBeChecked();
});
