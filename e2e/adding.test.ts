import { expect, journey } from "./journey";

// wide enough for the desk, and high enough for the phone in full size: Playwright misses what lies in a scaled frame
journey.use({ viewport: { width: 1440, height: 900 } });

journey(
  "a lamp comes out of its box on the desk, is found, named and put in a room, and is switched from its new card",
  async ({ page }) => {
    await page.goto("/");
    const phone = page.frameLocator("iframe");
    const tap = (name: string) => phone.getByRole("button", { name, exact: true }).tap();
    await phone.getByRole("tab", { name: "设备" }).tap();
    await tap("添加");
    await phone.getByRole("menuitem", { name: "添加设备" }).tap();
    await expect(phone.getByText("正在扫描附近的蓝牙设备")).toBeVisible();

    await page.getByLabel("Unpack a new device").selectOption("筒灯");
    await tap("筒灯");
    await expect(phone.getByText("正在添加")).toBeVisible();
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
