/*
 * Builds a template out of three lamps, saves a light effect based on it and plays that effect.
 * One lamp is offline at first, so that binding fails and has to be retried. Each saved name is
 * the handle for the next stage: the template is ticked when the effect is made, and the effect is
 * tapped in the custom tab. What the lamps report while it plays is collected inside the page.
 */
import { expect, expectToast, journey } from "./journey";

journey("a template is filled with lamps, and a light effect plays on them", async ({ page }) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true }).last();
  const tick = (name: string) => page.getByRole("checkbox", { name }).tap();
  const plug = (isIn: boolean) => page.evaluate((is) => window.phone.home.device("餐厅吊灯").setPower(is), isIn);
  const add = async (slot: number, ...lamps: string[]) => {
    // Every slot of the template has its own button of this name, so slot counts them from 0.
    await page.getByRole("button", { name: "添加设备" }).nth(slot).tap();
    for (const lamp of lamps) await tick(lamp);
    await button("下一步").tap();
  };
  const saveAs = async (name: string) => {
    await button("保存").tap();
    await page.getByRole("textbox").fill(name);
    await button("确认").tap();
  };

  await page.goto("/");
  await page.getByRole("tab", { name: "场景" }).tap();
  await page.getByRole("button", { name: "灯光商城" }).tap();
  await button("模板").tap();
  await button("添加模板").tap();

  await plug(false);
  await add(0, "客厅灯", "餐厅吊灯");
  await expect(page.getByText("失败原因, 设备离线")).toBeVisible();
  await plug(true);
  await button("重试").tap();
  await expectToast(page, "绑定成功");
  await add(1, "床头灯带");
  // Two lamps in the first slot and one in the second make three.
  await expect(page.getByText("添加成功")).toHaveCount(3);
  await saveAs("晚餐布光");
  await expect(button("晚餐布光")).toBeVisible();
  // The page with the save button must be gone before going back, or the tap could land on the
  // page that is leaving.
  await expect(button("保存")).toHaveCount(0);
  await button("返回").tap();

  await page.getByRole("tab", { name: "情景光" }).tap();
  await button("深海漫游").tap();
  await button("下一步").tap();
  await tick("晚餐布光");
  await button("确认").tap();
  await expect(page.getByText("墙面彩光")).toBeVisible();
  await saveAs("海底晚餐");
  await expect(button("保存")).toHaveCount(0);
  await button("返回").tap();

  // all that the lamps report is noted: a busy machine may look too late for a segment
  const seen = await page.evaluateHandle(() => {
    const { world } = window.phone;
    const noted = { lamps: [] as string[], hues: [] as number[] };
    // The former handler is still called first, so the rest of the simulation goes on getting its
    // reports.
    const passOn = world.onReport;
    world.onReport = (device, properties) => {
      passOn(device, properties);
      if (device.product.part !== "lamp") return;
      if (!noted.lamps.includes(device.nickName)) noted.lamps.push(device.nickName);
      const hue = Number(properties.ColorHSV) >> 16;
      // A report without a colour gives NaN, which the shift turns into 0 and this skips. Repeats
      // are dropped too: 196, 196, 228 is noted as 196, 228.
      if (hue && hue !== noted.hues.at(-1)) noted.hues.push(hue);
    };
    return noted;
  });
  await page.getByRole("tab", { name: "自定义" }).tap();
  await button("海底晚餐").tap();
  // The handle points at the live object in the page, so each poll sees what has been added. Only
  // the first two hues are compared, as the effect may play on.
  await expect.poll(() => seen.evaluate(({ hues }) => hues.slice(0, 2))).toEqual([196, 228]);
  expect(new Set(await seen.evaluate(({ lamps }) => lamps))).toEqual(new Set(["客厅灯", "餐厅吊灯", "床头灯带"]));
  expect(await page.evaluate(() => window.phone.home.device("餐厅吊灯").properties.get("PowerSwitch"))).toBe(1);
});
