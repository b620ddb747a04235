/*
 * Takes a user from the sign-in by SMS code to a lamp and a leak sensor, and back to the sign-in
 * when the login ends. endLogin clears the flag in the running app without touching the screen; in
 * both places the tap that follows it is what leads to the sign-in. A second journey checks the
 * back arrow over an embedded web page.
 */
import type { Page } from "@playwright/test";
import { codeBySms, expect, journey } from "./journey";

const endLogin = (page: Page) => page.evaluate(() => void (window.phone.state.signedIn = false));

journey("from the sign-in to a device and back", async ({ page }) => {
  await page.goto("/#main");
  // The app has to be up before the login is ended, so that it is lost in the middle of use and
  // not at the start.
  await page.getByRole("tab", { name: "设备" }).waitFor();
  await endLogin(page);
  await page.getByRole("tab", { name: "设备" }).tap();

  await page.getByPlaceholder("请输入手机号码").fill("13800000000");
  const code = await codeBySms(page, page.getByRole("button", { name: "获取验证码" }));
  await page.getByPlaceholder("请输入验证码").fill(code);
  await page.getByRole("checkbox", { name: "我已阅读并同意" }).tap();
  await page.getByRole("button", { name: "登录/注册" }).tap();

  await page.getByRole("tab", { name: "设备" }).tap();
  const lamp = page.getByRole("switch", { name: "客厅灯" });
  await lamp.tap();
  await expect(lamp).toBeChecked();

  await page.getByRole("button", { name: "水槽漏水传感器详情" }).tap();
  await expect(page.getByText("当前状态：无水状态")).toBeVisible();
  // The sensor reports by itself, and the open page must follow without a tap or a reload.
  await page.evaluate(() => window.phone.home.device("水槽漏水传感器").report({ WatervolumeStatus: 1 }));
  await expect(page.getByText("当前状态：检测到漏水")).toBeVisible();

  await page.getByRole("button", { name: "更多" }).tap();
  await page.getByText("它的名称").tap();
  await page.getByRole("alertdialog").getByRole("textbox").fill("洗碗机下面");
  await page.getByRole("button", { name: "确认" }).tap();
  await page.getByRole("button", { name: "返回" }).last().tap();
  // The page beneath was opened under the old name and has to take on the new one.
  await expect(page.getByRole("heading", { name: "洗碗机下面" })).toBeVisible();

  await endLogin(page);
  await page.getByText("日志").tap();
  await expect(page.getByRole("button", { name: "登录/注册" })).toBeVisible();
});

journey("the back arrow first walks back through the web's own pages", async ({ page }) => {
  await page.goto("/#main/PasswordLogin");
  await page.getByText("《用户协议》").tap();
  const web = page.frameLocator("iframe");
  await web.getByRole("link", { name: "下一页" }).tap();
  await expect(web.getByRole("heading")).toHaveText("网页第2页");
  const back = page.getByRole("button", { name: "返回" }).last();
  // Two pages deep in the web, the first tap only returns from 网页第2页 to 网页第1页; the second leaves
  // the web for the sign-in page.
  await back.tap();
  await expect(web.getByRole("heading")).toHaveText("网页第1页");
  await back.tap();
  await expect(page.getByRole("heading", { name: "密码登录" })).toBeVisible();
});
