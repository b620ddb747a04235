/*
 * Operates lamps from their panels and checks the properties the devices then hold. The first
 * journey goes both ways, from panel to lamp and from lamp to panel. The second picks a colour,
 * saves it, leaves colour mode and returns by the saved entry.
 */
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

journey("a colour picked on the wheel shines, is kept under a name, and comes back with a tap", async ({ page }) => {
  const shines = (identifier: string) =>
    page.evaluate((id) => Number(window.phone.home.device("电视灯带").properties.get(id)), identifier);
  // The hue sits above the lower 16 bits: 0x5A0000 >> 16 gives 0x5A, which is 90.
  const hue = async () => (await shines("ColorHSV")) >> 16;

  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("button", { name: "电视灯带详情" }).tap();
  await page.getByText("色温盘试试").tap();

  await page.getByRole("button", { name: "切换到彩色盘" }).tap();
  const wheel = (await page.getByRole("slider", { name: "颜色" }).boundingBox())!;
  // Both points lie 20 px inside the wheel's edge. The hue is read as an angle, so ending a
  // quarter turn from the top gives 90.
  const [top, right] = [
    { x: wheel.x + wheel.width / 2, y: wheel.y + 20 },
    { x: wheel.x + wheel.width - 20, y: wheel.y + wheel.height / 2 },
  ];
  await drag(page, top, { x: right.x - 30, y: top.y + 30 }, right);
  await expect.poll(hue).toBe(90);
  expect(await shines("ColorMode")).toBe(1);

  await page.getByRole("button", { name: "收藏灯光" }).tap();
  await page.getByPlaceholder("请输入收藏光色名称").fill("草地");
  await page.getByText("确认").tap();
  const saved = page.getByRole("button", { name: "草地" });
  await expect(saved).toBeVisible();

  // Leaves colour mode first; otherwise ColorMode would still be 1 and the tap on the saved colour
  // would prove nothing.
  await page.getByRole("button", { name: "明亮" }).tap();
  await expect.poll(() => shines("ColorMode")).toBe(0);
  await page.waitForTimeout(800); // quick taps on modes are held back
  await saved.tap();
  await expect.poll(() => shines("ColorMode")).toBe(1);
  expect(await hue()).toBe(90);
});
