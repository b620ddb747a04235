import { expect, journey } from "./journey";

journey(
  "two devices are upgraded by the phone and one by the cloud, and the history tells of them",
  async ({ page }) => {
    const button = (name: string) => page.getByRole("button", { name, exact: true }).last();
    const confirm = () => page.getByRole("alertdialog").getByRole("button", { name: "确认" }).last().tap();
    const versionOf = (name: string) => page.evaluate((name) => window.phone.home.device(name).firmwareVersion, name);
    const rowOf = (name: string) => page.getByText(name, { exact: true }).last().locator("..");
    const upgrade = async (row: ReturnType<typeof rowOf>) => {
      await row.getByRole("button", { name: "升级", exact: true }).tap();
      await confirm();
    };

    await page.goto("/#main/TabPage");
    await page.getByRole("tab", { name: "我的" }).tap();
    await button("一键升级").tap();
    await expect(rowOf("露台警号")).toContainText("超出连接范围");
    await upgrade(rowOf("主卧吊灯"));
    await upgrade(rowOf("燃气报警器"));
    await expect.poll(() => versionOf("主卧吊灯")).toBe("1.0.5");
    await expect.poll(() => versionOf("燃气报警器")).toBe("1.0.3");
    await expect(page.getByText("安装中")).toHaveCount(0);

    await button("升级记录").tap();
    await expect(rowOf("固件版本更新到V1.0.5，更新了主控模块。")).toContainText("主卧吊灯");
    await expect(rowOf("固件版本更新到V1.0.3，更新了主控模块。")).toContainText("燃气报警器");
    await button("返回").tap();

    await page.getByRole("tab", { name: "云端升级" }).tap();
    await button("中控屏").tap();
    await upgrade(button("中控屏").locator(".."));
    await expect.poll(() => versionOf("客厅中控屏")).toBe("1.1.0");
    await expect(page.getByText("客厅中控屏/主控")).toHaveCount(0);
  },
);
