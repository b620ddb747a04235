/*
 * Binds a curtain motor to a wall panel in the panel's settings, goes back and checks that the
 * panel's button now moves that curtain. The curtain is read from the simulated home, so the last
 * step proves the binding itself and not just its display.
 */
import { expect, journey } from "./journey";

journey("a curtain is bound to the key of a wall panel, and travels on that key's button", async ({ page }) => {
  const opening = () => page.evaluate(() => window.phone.home.device("主卧窗帘").properties.get("CurtainPosition"));
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "阳台" }).tap();
  await page.getByRole("button", { name: "阳台窗帘面板详情" }).tap();
  const open = page.getByRole("button", { name: "打开", exact: true });
  await expect(open).toBeVisible();
  await page.getByRole("button", { name: "更多" }).tap();
  await page.getByRole("button", { name: "绑定电机" }).tap();

  const motor = page.getByRole("checkbox", { name: "主卧窗帘" });
  await motor.tap();
  await expect(page.getByText("待绑定")).toBeVisible();
  await page.getByRole("button", { name: "确定" }).tap();
  // A failed binding would keep one of these words on show, so this waits for the end and rules
  // out failure.
  await expect(page.getByText(/待绑定|绑定中|绑定失败/)).toBeHidden();
  await expect(motor).toBeChecked();

  await page.getByRole("button", { name: "返回" }).last().tap();
  // The list must be gone before the next tap, or last() could find its back button again.
  await expect(motor).toBeHidden();
  await page.getByRole("button", { name: "返回" }).last().tap();
  // The binding alone must not have moved the curtain.
  expect(await opening()).toBe(0);
  await open.tap();
  await expect.poll(opening).toBe(100);
});
