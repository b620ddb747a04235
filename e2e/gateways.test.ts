/*
 * Takes gateways through their upkeep, checking both what the phone shows and what the simulated
 * home holds. The first journey fails and then succeeds in joining Wi-Fi, moves a lamp to another
 * gateway and deletes a door sensor from the list; its steps build on each other, as the devices
 * come online only with their gateway. The second ties a lamp to a key in the phone and presses
 * that key on the desk.
 */
import type { Page } from "@playwright/test";
import { drag, expect, expectToast, journey } from "./journey";

/**
 * Reads the simulated home in the top page, which works beside the desk too, where the phone is
 * drawn in a frame. The gateway is undefined for a device that has none.
 */
const stateOf = (page: Page, name: string) =>
  page.evaluate((name) => {
    const { canBeReachedByCloud, gateway, properties } = window.phone.home.device(name);
    return { isOnline: canBeReachedByCloud, gateway: gateway?.nickName, power: properties.get("PowerSwitch") };
  }, name);

journey("a gateway gets its Wi-Fi back, hands one device over and lets another go", async ({ page }) => {
  // The clock has to be replaced before the page loads, so that the timers the page starts can be
  // moved on by hand.
  await page.clock.install();
  await page.goto("/");
  // Names match as substrings, which is why 连接 is asked for by an anchored pattern below: 去连接
  // contains it too.
  const button = (name: string | RegExp) => page.getByRole("button", { name }).last();
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: "阳台", exact: true }).tap();
  await button("储物间网关").tap();
  await button("去连接").tap();

  const password = page.getByPlaceholder("请输入WiFi密码");
  await password.fill("not-this-one");
  await button(/^连接$/).tap();
  // The attempt must have reached the gateway before the clock jumps, or the minute would pass
  // before there is anything to time out.
  await expect
    .poll(() => page.evaluate(() => window.phone.home.device("储物间网关").properties.get("setNetStatus")))
    .toBe(0);
  await expect(page.getByText("连接中...")).toBeVisible();
  await page.clock.fastForward(60_000);
  await expectToast(page, "设置Wi-Fi失败");
  await expect(password).toHaveValue("not-this-one");

  await password.fill("home2026");
  await button(/^连接$/).tap();
  await expect(password).toBeHidden();
  await expect(button("去连接")).toBeHidden();
  for (const name of ["储物间网关", "储物间灯", "储物间门"]) expect((await stateOf(page, name)).isOnline).toBe(true);
  expect(await page.evaluate(() => window.phone.log.join())).not.toMatch(/not-this-one|home2026/);

  await button("共有2个子设备").tap();
  await expect(button("储物间灯 阳台").locator("..")).toContainText("在线");
  await button("储物间灯 阳台").tap();
  await page.getByRole("checkbox", { name: "主卧网关" }).tap();
  await button("切换").tap();
  await expect.poll(async () => (await stateOf(page, "储物间灯")).gateway).toBe("主卧网关");
  await button("返回").tap();
  await expect(button("切换")).toBeHidden();
  // With the lamp handed over, one of the two devices is left, and with it one delete button.
  await expect(page.getByRole("button", { name: "删除" })).toHaveCount(1);

  const row = button("储物间门 阳台");
  const left = async () => Math.round((await row.boundingBox())!.x);
  await expect.poll(left).toBe(32);
  const y = (await row.boundingBox())!.y + 20;
  await drag(page, ...[240, 220, 180, 120, 60].map((x) => ({ x, y })));
  // The finger travels 180 px, but the row stops after 76, the width that uncovers its button: 32
  // - 76 = -44.
  await expect.poll(left).toBe(32 - 76);
  // Chromium takes a tap that follows a quick swipe for the end of its fling, and makes no click of it
  await expect(async () => {
    // Once the question is open, a further attempt must not tap the button behind it.
    if (await button("确定").isHidden()) await button("删除").tap({ timeout: 5000 });
    await expect(button("确定")).toBeVisible({ timeout: 1500 });
  }).toPass();
  await button("确定").tap();
  await expect(page.getByText("暂无数据")).toBeVisible();
  // The device is still known to the home, but without a gateway the cloud can't reach it.
  expect(await stateOf(page, "储物间门")).toMatchObject({ isOnline: false, gateway: undefined });
});

journey.describe("beside the desk", () => {
  journey.use({ viewport: { width: 1440, height: 900 } });

  journey("a key of the screen gateway gets a lamp, and switches it when it is pressed", async ({ page }) => {
    await page.goto("/");
    const phone = page.frameLocator("iframe");
    const button = (name: string) => phone.getByRole("button", { name }).last();
    await phone.getByRole("tab", { name: "设备" }).tap();
    await button("客厅中控屏").tap();
    await button("按键配置").tap();
    await button("沙发壁灯: 未配置").tap();
    await phone.getByRole("checkbox", { name: "客厅灯" }).tap();
    await expect(phone.getByText("已选择1个设备")).toBeVisible();
    await button("下一步").tap();
    await button("保存").tap();
    await expect(button("下一步")).toBeHidden();
    await expect(button("沙发壁灯: 客厅灯")).toBeVisible();

    await page.getByRole("button", { name: "客厅中控屏" }).click();
    await page.getByRole("switch", { name: "沙发壁灯" }).click();
    await expect.poll(async () => (await stateOf(page, "客厅灯")).power).toBe(1);
  });
});
