/*
 * Drives two journeys that start on the 我的 tab: one through avatar, password and a new sign-in,
 * the other through an invoice request. They enter by openMineTab and press mostly by button. The
 * first runs on a single page from start to end, because the picture and password set early are
 * what the later sign-in is checked against.
 */
import type { Page } from "@playwright/test";
import { codeBySms, expect, journey } from "./journey";

/**
 * The name matches as a substring, and pages lying over each other may hold buttons of the same
 * name. Hidden matches are dropped, and of the rest the one latest in the document is taken.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name }).filter({ visible: true }).last();

async function openMineTab(page: Page) {
  await page.goto("/#main/TabPage");
  await page.getByRole("tab", { name: "我的" }).tap();
}

journey("the user changes avatar and password, signs out, and signs in with the new password", async ({ page }) => {
  await openMineTab(page);
  await button(page, "个人中心").tap();
  await button(page, "修改头像").tap();
  await button(page, "相册").tap();
  await button(page, "奶奶").tap();
  await expect(button(page, "修改头像").locator("img")).toHaveAttribute("src", /grandmother/);

  await button(page, "账号与安全").tap();
  await button(page, "账号密码").tap();
  // codeBySms is awaited before fill starts, so the field gets the code that it returned for this
  // press of the button.
  await page.getByPlaceholder("请输入验证码").fill(await codeBySms(page, button(page, "获取验证码")));
  await page.getByPlaceholder("6-12位新密码").fill("24681357");
  await page.getByRole("checkbox", { name: "我已阅读并同意" }).tap();
  await button(page, "保存").tap();
  // Waits until the password page is gone, so that Escape acts on the page beneath and not on this
  // one.
  await expect(page.getByRole("heading", { name: "修改密码" })).toHaveCount(0);
  await page.keyboard.press("Escape");
  await button(page, "退出登录").tap();

  await page.getByRole("link", { name: "密码登录" }).tap();
  await expect(page.getByRole("heading", { name: "密码登录" })).toBeVisible();
  await page.getByRole("textbox", { name: "手机号码" }).last().fill("13800000000");
  await page.getByPlaceholder("请输入密码").fill("24681357");
  await page.getByRole("checkbox", { name: "我已阅读并同意" }).last().tap();
  await button(page, "登录").tap();
  await page.getByRole("tab", { name: "我的" }).tap();
  await expect(button(page, "个人中心").locator("img").first()).toHaveAttribute("src", /grandmother/);
  // The filter keeps log lines that hold the new password or base64 data. Comparing with an empty
  // list, not counting, prints the offending lines on failure.
  expect(await page.evaluate(() => window.phone.log.filter((line) => /24681357|base64/.test(line)))).toEqual([]);
});

journey("the user asks for an invoice, and the list shows it under way", async ({ page }) => {
  await openMineTab(page);
  await button(page, "订单管理").tap();
  // One request is already under way, so the new one is proved by the count going from 1 to 2.
  await expect(page.getByText("申请中")).toHaveCount(1);
  await page.getByRole("button", { name: "开发票" }).first().tap();
  await page.getByRole("textbox", { name: "发票抬头（必填）" }).fill("小林");
  await page.getByRole("textbox", { name: "常用邮箱（必填）" }).fill("xiao.lin@example.com");
  await button(page, "确认提交").tap();
  await expect(page.getByText("申请成功!")).toBeVisible();
  await button(page, "完成").tap();
  await expect(page.getByText("申请中")).toHaveCount(2);
});
