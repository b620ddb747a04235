/*
 * Switches an automation off and checks this on the switch as well as in the home's scenes, then
 * goes to the personal centre and back.
 */
import { drag, expect, journey } from "./journey";

journey("an automation is switched off, and its user looks at the personal centre", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("tab", { name: "场景" }).tap();
  await expect(page.getByRole("button", { name: "起床" })).toBeVisible();
  // A nearly level swipe, 240 to the left and only 4 down, brings up the automations.
  await drag(page, { x: 300, y: 400 }, { x: 260, y: 402 }, { x: 140, y: 404 }, { x: 60, y: 404 });

  const automation = page.getByRole("switch", { name: "夜里十一点关灯开关" });
  await automation.tap();
  await expect(automation).not.toBeChecked();
  // This function runs in the browser and can't see the test's variables, so the name is written
  // out in it. If the scene were missing, the result would be undefined and not pass for false.
  const isOn = () => window.phone.home.scenes.find(({ name }) => name === "夜里十一点关灯")?.isOn;
  await expect.poll(() => page.evaluate(isOn)).toBe(false);

  await page.getByRole("tab", { name: "我的" }).tap();
  await page.getByRole("button", { name: "个人中心" }).tap();
  await expect.poll(() => page.evaluate(() => window.phone.front)).toBe("mine");
  await page.getByRole("button", { name: "返回" }).tap();
  await expect(page.getByRole("button", { name: "一键升级" })).toBeVisible();
});
