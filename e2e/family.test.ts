/*
 * Follows a home from its creation to its guest, then switches to another home. A room is added
 * and a guest invited in the new home, and the pending invitation must show on the sharing page.
 * The last part goes back to the list of homes, chooses 爸妈家 and expects the device tab to show
 * that home's gateway.
 */
import { expect, journey } from "./journey";

journey("a new home gets a room and a guest; another one shows its devices once it is chosen", async ({ page }) => {
  const press = (name: string) => page.getByRole("button", { name, exact: true }).tap();
  const type = async (name: string) => {
    const prompt = page.getByRole("alertdialog");
    await prompt.getByRole("textbox").fill(name);
    await prompt.getByRole("button", { name: "确认" }).tap();
  };
  const goBack = () => page.keyboard.press("Escape");

  await page.goto("/#main/TabPage");
  await press("我的家");
  await press("家庭管理");
  await press("新建家庭");
  await type("海边小屋");
  // Matched as a substring, unlike in press, so the button may carry more text than the home's
  // name.
  await page.getByRole("button", { name: "海边小屋" }).tap();

  await press("房间管理");
  await press("新增房间");
  await type("阁楼");
  await expect(page.getByText("阁楼")).toBeVisible();
  await goBack();

  await press("添加家庭成员");
  await page.getByPlaceholder("请输入手机号码").fill("13700000000");
  await page.getByRole("radio", { name: "访客" }).tap();
  await press("发送邀请");
  await press("分享管理");
  await expect(page.getByText("13700000000")).toBeVisible();
  await expect(page.getByText("等待接收")).toBeVisible();

  for (let i = 0; i < 3; i++) await goBack();
  await expect(page.getByText("5个家庭")).toBeVisible();
  await page.getByRole("checkbox", { name: "爸妈家" }).tap();
  // The choice must have taken effect before the page is left, or the device tab could still show
  // the former home.
  await expect(page.getByRole("checkbox", { name: "爸妈家" })).toBeChecked();
  await goBack();
  await page.getByRole("tab", { name: "设备" }).tap();
  await expect(page.getByText("爸妈家网关").first()).toBeVisible();
});
