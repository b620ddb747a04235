/*
 * Takes a lighting scheme from the shop, matches it with lamps of the home, changes a brightness
 * and a colour temperature, and saves, runs and reopens it. The first save is made to fail for one
 * device, so the retry is covered too. window.phone serves to cut that device's power, to put the
 * lamps into another state before the run, and to read them after it.
 */
import { expect, journey } from "./journey";

journey("a scheme is matched, changed and saved, reaches every device, runs, and opens as it was", async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true }).last();
  const editor = page.getByRole("dialog");
  // Matched by the beginning of the name, since the rest is the value, as in 亮度 40%.
  const firstTile = (name: RegExp) => page.getByRole("button", { name }).first();
  const plug = (hasPower: boolean) =>
    page.evaluate((on) => window.phone.home.device("电视灯带").setPower(on), hasPower);
  // Values come in the order of the ids, so a loop of [1, 400, 500] means power, brightness and
  // colour temperature.
  const lights = () =>
    page.evaluate(() => {
      const read = (name: string, ...ids: string[]) =>
        ids.map((id) => window.phone.home.device(name).properties.get(id));
      return {
        exchanged: read("客厅灯", "PowerSwitch"),
        loop: read("客厅轨道灯", "PowerSwitch_4", "BrightValue_4", "ColorTemperature_4"),
        strip: read("电视灯带", "PowerSwitch", "BrightValue"),
      };
    });

  await page.goto("/");
  await page.getByRole("tab", { name: "场景" }).tap();
  await button(/灯光商城/).tap();
  await button("明亮会客").tap();
  await button("自动匹配").tap();

  await button(/^主灯/).tap();
  await page.getByRole("checkbox", { name: "客厅灯" }).tap();
  await page.getByRole("button", { name: "展开", exact: true }).last().waitFor();
  // all() doesn't wait, hence the waitFor before it. It yields locators by position, and the
  // pattern takes both labels: a button that turns from 展开 into 收起 on its tap still counts, and
  // the later ones keep their places.
  for (const fold of await page.getByRole("button", { name: /^(展开|收起)$/ }).all()) await fold.tap();
  await page.getByRole("checkbox", { name: "回路3" }).first().tap();
  await button("下一步").tap();
  await expect(page.getByText("配置区域")).toHaveCount(0);

  await firstTile(/^亮度/).tap();
  await editor.getByRole("slider", { name: "亮度" }).tap({ position: { x: 120, y: 16 } });
  await editor.getByRole("button", { name: "确认" }).tap();
  await expect(editor).toHaveCount(0);
  await firstTile(/^色温/).tap();
  await editor.getByRole("slider", { name: "色温" }).tap({ position: { x: 20, y: 120 } });
  await editor.getByRole("button", { name: "确认" }).tap();
  await expect(editor).toHaveCount(0);

  // With its power off, the strip can't take the configuration, so the app must name it and offer
  // 重试.
  await plug(false);
  await button("保存").tap();
  await expect(page.getByText("电视灯带配置下发失败")).toBeVisible();
  await plug(true);
  await button("重试").tap();
  await expect(page.getByText("场景保存成功")).toBeVisible();
  await button("返回").tap();
  // button takes the last match, so the first page must be gone before the next 返回 is meant for
  // the one beneath.
  await expect(page.getByText("场景保存成功")).toHaveCount(0);
  await button("返回").tap();

  await page.evaluate(() => {
    // Every value set here differs from the expected one, so the lamps can match only after the
    // scheme has run.
    const { home } = window.phone;
    home.device("客厅灯").report({ PowerSwitch: 0 });
    home.device("客厅轨道灯").report({ PowerSwitch_4: 0, BrightValue_4: 10, ColorTemperature_4: 0 });
    home.device("电视灯带").report({ PowerSwitch: 0, BrightValue: 10 });
  });
  await page.getByRole("tab", { name: "自定义" }).tap();
  await button("明亮会客").tap();
  // The brightness of 40% arrives at the loop as 400. The strip stays at 1000, because only the
  // first brightness tile was changed.
  await expect.poll(lights).toEqual({ exchanged: [0], loop: [1, 400, 500], strip: [1, 1000] });

  await button("编辑明亮会客").tap();
  await expect(firstTile(/^亮度/)).toHaveAccessibleName("亮度 40%");
  await expect(firstTile(/^色温/)).toHaveAccessibleName("色温 4200K");
  await expect(page.getByText("回路3")).toBeVisible();
});
