import { drag, expect, journey } from "./journey";

journey("a tap switches the lamp, and the panel follows when somebody switches it by hand", async ({ page }) => {
  await page.goto("/#客厅灯");
  const power = page.getByRole("switch", { name: "开关" });
  await power.tap();
  await expect(power).toBeChecked();
  expect(await page.evaluate(() => window.phone.home.device("客厅灯").properties.get("PowerSwitch"))).toBe(1);

  await page.evaluate(() => window.phone.home.device("客厅灯").report({ PowerSwitch: 0 }));
  await expect(power).not.toBeChecked();
});

journey("a finger on the wheel colours the lamp; one that misses the switch changes nothing", async ({ page }) => {
  await page.goto("/#电视灯带");
  const hue = () => page.evaluate(() => Number(window.phone.home.device("电视灯带").properties.get("ColorHSV")) >> 16);
  await page.getByRole("button", { name: "切换到彩色盘" }).tap();
  const wheel = (await page.getByRole("slider", { name: "颜色" }).boundingBox())!;
  const at = (across: number, down: number) => ({
    x: wheel.x + across * wheel.width,
    y: wheel.y + down * wheel.height,
  });

  await drag(page, at(0.5, 0.1), at(0.8, 0.2), at(0.9, 0.5));
  await expect.poll(hue).toBe(90);
  await drag(page, at(0.69, 0.5));
  await drag(page, at(0.5, 0.9));
  await expect.poll(hue).toBe(180);
  const written = await page.evaluate(() => window.phone.requests("PUT /v1/dc/setDeviceProperty/:iotId").length);
  expect(written).toBe(2);
});
