/*
 * Programs a battery switch and a knob in the app, then works them by hand and looks at the lamps.
 * pull acts on the device itself, as a person at the switch would, and valueOf reads what a lamp
 * holds afterwards. The battery switch sleeps, so it has to be woken before each command that is
 * to get through. Both journeys enter by openCard, which loads the app afresh and opens the card
 * from its room's tab.
 */
import type { Page } from "@playwright/test";
import { drag, expect, expectToast, journey } from "./journey";

/**
 * The names go in as an argument, because the function runs in the browser and has no access to
 * the test's variables.
 */
const valueOf = (page: Page, lamp: string, property = "PowerSwitch") =>
  page.evaluate(([name, id]) => window.phone.home.device(name!).properties.get(id!), [lamp, property]);

/** As on the desk. */
const pull = (page: Page, name: string, lever: string) =>
  page.evaluate(
    ([key, wanted]) => {
      const device = window.phone.home.device(key!);
      // For an unknown lever, find gives undefined and the call throws, so a misspelt name can't
      // pass for a pull without effect.
      device.product.levers!.find((one) => one.name === wanted)!.pull(device);
    },
    [name, lever],
  );

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).last();

async function openCard(page: Page, room: string, name: string) {
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  await page.getByRole("tab", { name: room }).tap();
  await page.getByRole("button", { name: `${name}详情` }).tap();
}

journey("a battery switch is woken and programmed, and its keys work without the network", async ({ page }) => {
  const name = "床头情景开关";
  await openCard(page, "主卧", name);
  await page.getByRole("button", { name: "按键二" }).tap();
  await page.getByRole("checkbox", { name: "回家" }).tap();
  await button(page, "绑定").tap();
  // This tells the app that the switch is awake although nobody has woken it: the command fails,
  // and 绑定 is needed again after the real waking.
  await button(page, "已激活").tap();
  await expectToast(page, "设备连接失败");
  await pull(page, name, "Wake it");
  await button(page, "绑定").tap();
  await expect(page.getByRole("button", { name: /按键二.*回家/ })).toBeVisible();

  await page.getByRole("button", { name: "全关键" }).tap();
  await page.getByRole("checkbox", { name: "主卧" }).tap();
  await page.getByRole("checkbox", { name: "餐厅" }).tap();
  await pull(page, name, "Wake it"); // it has slept since a minute after the last command
  await button(page, "确认").tap();
  // The list closes once the command has come through; only then may the network be cut below.
  await expect(page.getByRole("checkbox", { name: "餐厅" })).toBeHidden();

  await page.evaluate(() => void (window.phone.state.network = false));
  await pull(page, name, "Press key 2");
  expect([await valueOf(page, "客厅灯"), await valueOf(page, "餐厅吊灯")]).toEqual([1, 1]);
  // The all-off key covers only the rooms ticked above: 餐厅吊灯 goes from 1 to 0, while 客厅灯, in a
  // room not ticked, stays at 1.
  await pull(page, name, "Press key 1");
  expect([await valueOf(page, "客厅灯"), await valueOf(page, "餐厅吊灯")]).toEqual([1, 0]);
});

journey("the knob dims a lamp, and then a group that was made on the way", async ({ page }) => {
  const brightness = (lamp: string) => valueOf(page, lamp, "BrightValue");
  const knob = page.getByRole("button", { name: "旋转调节亮度" });
  await openCard(page, "客厅", "客厅旋钮");
  await knob.tap();
  await page.getByRole("tab", { name: "儿童房" }).last().tap();
  await page.getByRole("checkbox", { name: "儿童房吊灯" }).tap();
  await button(page, "关联").tap();
  await expect(knob).toContainText("儿童房吊灯");

  const ruler = page.getByRole("slider", { name: "亮度调节" });
  // A trial tap touches nothing but waits until the ruler stands still, so that the box measured
  // next holds for the drag.
  await ruler.tap({ trial: true });
  const { x, y } = (await ruler.boundingBox())!;
  // Five points 20 apart make one drag of 80 to the right, which raises the brightness.
  await drag(page, ...[100, 120, 140, 160, 180].map((way) => ({ x: x + way, y: y + 30 })));
  await expect.poll(() => brightness("儿童房吊灯")).toBeGreaterThan(350);
  // Kept to show at the end that the knob no longer acts on this lamp.
  const first = await brightness("儿童房吊灯");

  await knob.tap();
  await button(page, "创建灯组").tap();
  await page.getByRole("checkbox", { name: "客厅灯" }).last().tap();
  await page.getByRole("checkbox", { name: "主卧吊灯" }).last().tap();
  await button(page, "下一步").tap();
  // One message for each of the two lamps; both must have joined before the group is named and
  // saved.
  await expect(page.getByText("成功添加到灯组")).toHaveCount(2);
  await page.getByRole("button", { name: "灯组名称" }).tap();
  await page.getByRole("alertdialog").getByRole("textbox").fill("新灯组");
  await button(page, "确认").tap();
  await button(page, "保存").tap();
  await expect(page.getByRole("button", { name: "灯组名称" })).toBeHidden();
  await page.getByRole("tab", { name: "客厅" }).last().tap();
  await page.getByRole("checkbox", { name: "新灯组" }).tap();
  await button(page, "关联").tap();
  await expect(knob).toContainText("新灯组");

  // Taken after linking, just before the turn, so that the difference is due to this one pull.
  // From 500, for instance, the group's lamp must go to 400, while the lamp linked earlier keeps
  // its value.
  const before = Number(await brightness("主卧吊灯"));
  await pull(page, "客厅旋钮", "Turn it down");
  expect([await brightness("主卧吊灯"), await brightness("儿童房吊灯")]).toEqual([before - 100, first]);
});
