/*
 * Changes a saved colour in the lamp's settings, then ties a wall switch's key to the same lamp.
 * The saved light is planted in the simulated device before the hash opens its panel. The lamp
 * must follow the wheel before anything is confirmed, and later follow a report that comes from
 * the wall switch alone.
 */
import { drag, expect, expectToast, journey } from "./journey";

journey("a saved colour changes while the lamp shows it, and a wall key is tied to the lamp", async ({ page }) => {
  await page.goto("/");
  await page.evaluate(() => {
    const lamp = window.phone.home.device("电视灯带");
    // The first four hex digits hold the hue: 00c8 is 200. After the drag to 90 they must read
    // 005a.
    lamp.savedLights.push({ id: "sea", name: "深海", rgbValue: "00c85064" });
    location.hash = "电视灯带";
  });
  const hue = () => page.evaluate(() => Number(window.phone.home.device("电视灯带").properties.get("ColorHSV")) >> 16);
  await page.getByText("色温盘试试").tap();

  await page.getByRole("button", { name: "更多" }).tap();
  await page.getByRole("button", { name: "光色模式" }).tap();
  await page.getByRole("button", { name: "深海" }).tap();
  const sheet = page.getByRole("dialog");
  await sheet.getByRole("slider", { name: "亮度" }).tap({ trial: true }); // it has come to rest
  const wheel = (await sheet.getByRole("slider", { name: "颜色" }).boundingBox())!;
  const right = { x: wheel.x + wheel.width - 20, y: wheel.y + wheel.height / 2 };
  await drag(page, { x: wheel.x + wheel.width / 2, y: wheel.y + 20 }, { x: right.x - 30, y: right.y - 60 }, right);
  // Polled before confirming, since the lamp shows the new hue while the sheet is still open.
  await expect.poll(hue).toBe(90);
  await page.getByText("确认").tap();
  await expectToast(page, "保存成功");
  const saved = await page.evaluate(() => window.phone.home.device("电视灯带").savedLights[0]?.rgbValue);
  expect(saved).toMatch(/^005a/);

  for (let pages = 0; pages < 2; pages++) await page.getByRole("button", { name: "返回" }).last().tap();
  await page.getByRole("button", { name: "绑定智能开关" }).tap();
  await page.getByRole("checkbox", { name: "玄关灯" }).tap();
  await expect(page.getByRole("checkbox", { name: "玄关灯" })).toBeChecked();
  await page.getByText("完成").tap();
  const power = page.getByRole("switch", { name: "开关" });
  // The lamp must be on before the key is pressed, or finding it off afterwards would say nothing
  // about the tie.
  await expect(power).toBeChecked();
  await page.evaluate(() => {
    const wallSwitch = window.phone.home.device("玄关开关");
    wallSwitch.report({ PowerSwitch_1: 0 }); // somebody presses the key
  });
  await expect(power).not.toBeChecked();
});
