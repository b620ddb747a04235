/*
 * Checks that the second click of a double click does no harm when the first has changed what lies
 * under the pointer. In one journey a list moves up by a row, in the other a page is slow to be
 * covered. Both then look for traces of a second action.
 */
import { doubleClick, expect, expectToast, journey } from "./journey";

journey("a double click on the 移除 of a failed lamp spares the one that moves up", async ({ page }) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await page.goto("/");
  await page.evaluate(() => window.phone.home.device("客厅灯").setPower(false));
  await page.getByRole("tab", { name: "场景" }).tap();
  await page.getByRole("button", { name: "灯光商城" }).tap();
  for (const name of ["模板", "添加模板", "添加设备"]) await button(name).first().tap();
  for (const name of ["客厅灯", "餐厅吊灯"]) await page.getByRole("checkbox", { name }).tap();
  await button("下一步").tap();
  await expect(page.getByText("添加成功")).toBeVisible();
  await expect(button("移除")).toHaveCount(2);

  await doubleClick(page, button("移除").first());
  await expectToast(page, "移除成功");
  // Waiting for the toast to go gives a second removal time to show. The count must still have
  // dropped by just one, from 2 to 1.
  await expect(page.getByText("移除成功")).toHaveCount(0);
  await expect(button("移除")).toHaveCount(1);
  await expect(page.getByText("添加成功")).toBeVisible();
});

journey("a double click on 创建场景 runs no scene on the page below", async ({ page }) => {
  await page.goto("/");
  await page.evaluate(() => {
    const { bundles } = window.phone;
    // Binding keeps the original method tied to its object, as it is called later from the timer.
    const open = bundles.openBundle.bind(bundles);
    // as long as a real host may take to cover the page
    bundles.openBundle = (...bundle) => void setTimeout(() => open(...bundle), 300);
  });
  await page.getByRole("button", { name: "回家", exact: true }).waitFor();
  await page.getByRole("button", { name: "添加", exact: true }).tap();
  // For 300 milliseconds after the first click the page below stays uncovered, so the second click
  // can land on it.
  await doubleClick(page, page.getByRole("menuitem", { name: "创建场景" }));
  await expect(page.getByText("手动场景", { exact: true })).toBeVisible();
  // A scene started by the second click would have left its toast in this list.
  expect(await page.evaluate(() => window.phone.toasts)).toEqual([]);
});
