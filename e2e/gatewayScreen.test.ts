/*
 * Edits the gateway's screen in the phone and checks the result on the desk beside it. The phone
 * lies in an iframe, while the tiles of the first screen are in the outer page, so an assertion on
 * tiles proves that a change has crossed over. The order matters: the drag relies on the lamp and
 * the scene having just been added as the last two.
 */
import { expect, fingerOf, journey } from "./journey";

// wide enough for the desk, and high enough for the phone in full size: Playwright misses what lies in a scaled frame
journey.use({ viewport: { width: 1440, height: 900 } });

journey("a lamp and a scene are put on the gateway's screen, and one is dragged above the other", async ({ page }) => {
  await page.goto("/");
  const phone = page.frameLocator("iframe");
  await page.getByRole("button", { name: "客厅中控屏" }).click();
  const tiles = page.getByRole("list", { name: "First screen" }).getByRole("listitem");
  const furnished = await tiles.allTextContents();

  await phone.getByRole("tab", { name: "设备" }).tap();
  await phone.getByRole("button", { name: /客厅中控屏/ }).tap();
  await phone.getByText("屏幕设置").tap();
  for (const [kind, name] of [
    ["设备", "客厅灯"],
    ["场景", "离家"],
  ] as const) {
    await phone.getByRole("button", { name: "添加", exact: true }).last().tap();
    await phone.getByRole("dialog").getByRole("button", { name: kind, exact: true }).tap();
    await phone.getByRole("checkbox", { name }).first().tap();
    await phone.getByRole("button", { name: "完成" }).tap();
    // The heading also counts while hidden, so this waits until the sheet has left the document
    // and can't cover the next tap.
    await expect(phone.getByRole("heading", { name: `添加${kind}`, includeHidden: true })).toHaveCount(0);
    await expect(phone.getByRole("slider", { name: `${name}的位置` })).toBeVisible();
  }
  await expect(tiles).toHaveText([...furnished, "客厅灯", "离家"]);

  const row = phone.getByRole("slider", { name: "离家的位置" });
  // Playwright measures from the main page's viewport even for elements in a frame, so these
  // numbers fit the touches sent to the page.
  const { x, y, height } = (await row.boundingBox())!;
  const copies = phone.getByText("离家", { exact: true });
  const before = await copies.count();
  const touch = await fingerOf(page);
  await touch("touchStart", { x: x + 180, y: y + height / 2 });
  // the long press has lifted a copy of the row
  await expect(copies).toHaveCount(before + 1);
  // The finger starts at the row's middle and rises by one row height in all: the factors 0.2,
  // -0.1 and -0.5 end half a row above its top edge.
  for (const way of [0.3, 0.6, 1]) await touch("touchMove", { x: x + 180, y: y + height * (0.5 - way) });
  await touch("touchEnd");
  await expect(tiles).toHaveText([...furnished, "离家", "客厅灯"]);
});
