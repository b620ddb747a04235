/*
 * Checks the message centre in three journeys that don't depend on one another. An invitation is
 * accepted and its home appears, a list cut short by a deletion still loads to its end, and a
 * double tap on the back button closes one page, not two. The second opens its list directly, with
 * the page's parameters as JSON in the address.
 */
import { doubleClick, expect, journey } from "./journey";

journey("an invitation to a home is accepted, and that home is then on the Home tab", async ({ page }) => {
  const press = (name: string) => page.getByRole("button", { name, exact: true }).tap();

  await page.goto("/#main/TabPage");
  await page.getByRole("button", { name: /消息/ }).tap();
  await page.getByRole("button", { name: "家庭消息" }).tap();
  await press("同意");
  await expect(page.getByText("已加入我的家,去看看？")).toBeVisible();
  await press("查看");
  await expect(page.getByRole("button", { name: "湖畔小院", exact: true })).toBeVisible();
  await page.getByRole("tab", { name: "设备" }).tap();
  await expect(page.getByText("湖畔小院吊灯").filter({ visible: true }).first()).toBeVisible();
});

journey("a list that a deletion has left shorter than a page still comes to its end", async ({ page }) => {
  await page.goto(`/#mine/MessageListPage?${JSON.stringify({ type: 5, title: "设备通知" })}`);
  await page.getByRole("button", { name: "编辑" }).tap();
  await page.getByRole("button", { name: "入户门锁" }).first().tap();
  await page.getByRole("button", { name: "删除", exact: true }).tap();
  // Scrolling starts only when the stored inbox is down to 24, so that the further pages are taken
  // from the shortened list.
  await page.waitForFunction(() => window.phone.world.inbox.of(5).length === 24);
  // Scrolling and looking are repeated together, as one turn of the wheel may not reach the end.
  // The timeout of 500 ms makes a vain attempt give way to the next scroll quickly.
  await expect(async () => {
    await page.mouse.move(180, 500);
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText("已加载完全部数据")).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(page.getByText(/^\d{4}-\d\d-\d\d /)).toHaveCount(24);
});

journey("a second tap on the back button of a list that slides away leaves the centre open", async ({ page }) => {
  await page.goto("/#main/TabPage");
  await page.getByRole("button", { name: /消息/ }).tap();
  await page.getByRole("button", { name: "家庭消息" }).tap();
  await expect(page.getByText("编辑", { exact: true })).toBeVisible();
  // If the second tap counted, the centre would close as well, and the 场景日志 button below could not
  // be found.
  await doubleClick(page, page.getByRole("button", { name: "返回" }).last());
  await expect(page.getByText("编辑", { exact: true })).toHaveCount(0);
  await page.getByRole("button", { name: "场景日志" }).tap();
  await expect(page.getByText("执行失败", { exact: true }).first()).toBeVisible();
});
