import type { Page } from "@playwright/test";
import { expect, journey } from "./journey";

// wide enough for the desk, and high enough for the phone in full size: Playwright misses what lies in a scaled frame
journey.use({ viewport: { width: 1440, height: 900 } });

/** The phone on the desk looks for new devices. */
async function search(page: Page) {
  await page.goto("/");
  const phone = page.frameLocator("iframe");
  const tap = (name: string) => phone.getByRole("button", { name, exact: true }).tap();
  await phone.getByRole("tab", { name: "设备" }).tap();
  await tap("添加");
  await phone.getByRole("menuitem", { name: "添加设备" }).tap();
  await expect(phone.getByText("正在扫描附近的蓝牙设备")).toBeVisible();
  return { phone, tap, unpack: (product: string) => page.getByLabel("Unpack a new device").selectOption(product) };
}

journey(
  "a lamp comes out of its box on the desk, is found, named and put in a room, and is switched from its new card",
  async ({ page }) => {
    const { phone, tap, unpack } = await search(page);
    await unpack("筒灯");
    await tap("筒灯");
    await tap("去设置");
    await phone.getByPlaceholder("请输入设备名称").fill("落地灯");
    await phone.getByRole("radio", { name: "书房" }).tap();
    await tap("确定");

    await tap("知道了"); // the first-use guide shows the card
    await phone.getByRole("switch", { name: "落地灯" }).first().tap();
    await expect(page.getByRole("region", { name: "书房" }).getByRole("button", { name: "落地灯" })).toBeVisible();
    await expect(phone.getByRole("switch", { name: "落地灯" }).first()).toBeChecked();
  },
);

journey("three lamps and a blinking one are added in one go; one fails, and is added again", async ({ page }) => {
  const { phone, tap, unpack } = await search(page);
  await unpack("筒灯");
  await page.getByRole("switch", { name: "Blinking" }).click();
  await unpack("筒灯");
  await unpack("筒灯");
  await unpack("吊灯");
  const outcome = page.getByLabel("When the app adds it, it");
  await outcome.selectOption("fails");
  await expect(phone.getByText("发现4个设备")).toBeVisible();

  await tap("一键添加");
  await expect(phone.getByText("1台设备添加失败")).toBeVisible();

  await outcome.selectOption("joins");
  await tap("重新添加");
  await expect(phone.getByRole("button", { name: "去设置" })).toBeVisible(); // on the lamp's own page
  await tap("完成");
  await expect(phone.getByText("添加失败设备")).toBeHidden();
  await tap("完成");
  await expect(page.getByRole("region", { name: "New" }).getByRole("button")).toHaveCount(0);
  await expect(phone.getByRole("tab", { name: "设备" })).toBeVisible();
});

journey("back from the lock's guide, the phone still finds what is unpacked", async ({ page }) => {
  const { phone, tap, unpack } = await search(page);
  await unpack("智能门锁");
  await tap("智能门锁");
  const guide = phone.getByText("已确认上述操作");
  await expect(guide).toBeVisible();
  await phone.getByRole("button", { name: "返回" }).last().tap();
  // the guide closes only when it has slid out, after the first page has begun to scan again
  await expect(guide).toHaveCount(0);
  await unpack("筒灯");
  await expect(phone.getByText("发现2个设备")).toBeVisible();
});
