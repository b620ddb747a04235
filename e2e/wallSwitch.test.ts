import type { Page } from "@playwright/test";
import { expect, journey } from "./journey";

// with the desk beside the phone
journey.use({ viewport: { width: 1440, height: 900 } });

const powerOf = (page: Page, name: string, element = "PowerSwitch") =>
  page.evaluate(([name, element]) => window.phone.home.device(name!).properties.get(element!), [name, element]);

journey("three lamps become a group although one refuses at first, and its card switches them", async ({ page }) => {
  const lamps = ["客厅灯", "餐厅吊灯", "主卧吊灯"];
  await page.goto("/");
  const phone = page.frameLocator("iframe");
  await page.getByRole("button", { name: "主卧吊灯" }).click();
  await page.getByLabel("Asked to join").selectOption("设备忙");

  await phone.getByRole("tab", { name: "设备" }).tap();
  await phone.getByRole("button", { name: "添加" }).last().tap();
  await phone.getByText("创建设备组").tap();
  for (const name of lamps) await phone.getByRole("checkbox", { name }).tap();
  await phone.getByRole("button", { name: "下一步" }).tap();
  await expect(phone.getByText("失败原因, 设备忙")).toBeVisible();

  await page.getByLabel("Asked to join").selectOption("joins");
  await phone.getByRole("button", { name: "重试", exact: true }).tap();
  await expect(phone.getByText("成功添加到灯组")).toHaveCount(3);
  await phone.getByRole("button", { name: "灯组名称" }).tap();
  await phone.getByRole("alertdialog").getByRole("textbox").fill("晚间灯组");
  await phone.getByRole("button", { name: "确认" }).tap();
  await phone.getByRole("button", { name: "保存" }).tap();

  await phone.getByText("知道了").tap(); // the first-use guide shows the new card
  await phone.getByRole("switch", { name: "晚间灯组" }).last().tap();
  for (const name of lamps) await expect.poll(() => powerOf(page, name)).toBe(1);
});

journey("one key of a switch drives a lamp, and another follows a key elsewhere", async ({ page }) => {
  await page.goto("/");
  const phone = page.frameLocator("iframe");
  const goBack = async (to: string) => {
    await phone.getByRole("button", { name: "返回" }).last().tap();
    await expect(phone.getByRole("heading", { name: to })).toBeVisible();
  };
  await phone.getByRole("tab", { name: "设备" }).tap();
  await phone.getByRole("tab", { name: "厨房", exact: true }).tap();
  await phone.getByRole("button", { name: "厨房开关" }).last().tap();

  await phone.getByRole("button", { name: "厨房顶灯" }).tap();
  await phone.getByRole("button", { name: "绑定智能灯" }).tap();
  await phone.getByRole("checkbox", { name: "客厅灯" }).tap();
  await expect(phone.getByText("已选择1个设备")).toBeVisible();
  await page.getByRole("button", { name: "厨房开关" }).click();
  await expect(page.getByText("厨房顶灯 drives 客厅灯")).toBeVisible();
  await page.getByRole("switch", { name: "厨房顶灯" }).click();
  await expect.poll(() => powerOf(page, "客厅灯")).toBe(1);

  await goBack("厨房顶灯");
  await goBack("厨房开关");
  await phone.getByRole("button", { name: "排气扇" }).tap();
  await phone.getByRole("button", { name: "多控关联" }).tap();
  await phone.getByRole("checkbox", { name: "卫生间开关" }).tap();
  await phone.getByRole("button", { name: "确认" }).tap();
  await expect(page.getByText("排气扇 switches with 卫生间开关")).toBeVisible();
  await goBack("排气扇");
  await page.getByRole("button", { name: "卫生间开关" }).click();
  await page.getByRole("switch", { name: "Switch", exact: true }).click();
  await expect(phone.getByRole("switch", { name: "开关", exact: true })).toBeChecked();
});
