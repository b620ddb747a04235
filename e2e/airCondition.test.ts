/*
 * Opens an air conditioner through its gateway's card, switches it on, drags its slider and checks
 * the temperature both in the simulated home and on the page. The property is read from the
 * gateway, not from the unit.
 */
import { drag, expect, journey } from "./journey";

journey("a unit is opened from the card of its gateway, and takes the temperature of a drag", async ({ page }) => {
  const temperature = () => page.evaluate(() => window.phone.home.device("中央空调").properties.get("Temperature_1"));
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "客厅" }).tap();
  await page.getByRole("button", { name: "中央空调详情" }).tap();
  await page.getByRole("button", { name: "客厅空调 客厅" }).tap();
  await page.getByRole("switch", { name: "开关", exact: true }).tap();

  const scale = page.getByRole("slider", { name: "温度调节" });
  await expect(scale).toBeEnabled();
  // A trial tap presses nothing, but waits until the slider holds still and can be hit, so that
  // the box measured next stays right.
  await scale.tap({ trial: true });
  const { x, y, width, height } = (await scale.boundingBox())!;
  // The scale runs from 16 at the left edge to 30 at the right: 21 lies at 5/14 of the width, plus
  // 2 pixels.
  const tickOf = (degrees: number) => ({ x: x + ((degrees - 16) / 14) * width + 2, y: y + height / 2 });
  await drag(page, ...[26, 25, 23, 22, 21].map(tickOf));
  await expect.poll(temperature).toBe(21);
  await expect(page.getByText("当前温度 21°C")).toBeVisible();

  await page.getByRole("button", { name: "返回" }).last().tap();
  await expect(page.getByRole("button", { name: "全屋新风 客厅" })).toBeVisible();
});
