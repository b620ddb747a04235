/*
 * Tries the widget gallery, which runs without a phone around it. One journey visits the page of
 * each family linked from the index, one swipes a carousel by mouse, and one goes through the
 * dialogs of the showcase page.
 */
import { expect, journey } from "./journey";

journey("every family of widgets shows its samples", async ({ page }) => {
  await page.goto("/#gallery");
  await expect(page.getByRole("heading", { name: "Gallery" })).toBeVisible();
  // Reading the texts doesn't wait for links to appear; the heading awaited above shows that the
  // index has been drawn.
  const families = await page.getByRole("link").allTextContents();
  for (const family of families) {
    await page.getByRole("link", { name: family, exact: true }).click();
    await expect(page.getByRole("heading", { name: family, exact: true })).toBeVisible();
    await page.getByRole("link", { name: "Gallery" }).click();
  }
});

journey("a swipe turns the carousel, from the first page also back to the last", async ({ page }) => {
  await page.goto("/#gallery/carousel");
  const carousel = page.getByRole("region", { name: "Carousel, 3", exact: true });
  // The place of the first page at rest is the yardstick: whichever page is shown later must come
  // to the same x.
  const first = (await carousel.getByText("第1页").boundingBox())!;
  for (const [by, shown] of [
    [250, "第3页"],
    [-250, "第1页"],
    [-250, "第2页"],
  ] as const) {
    // The stroke is centred on the text's left edge: for 250 it runs from 125 px left of it to 125
    // px right, which turns back from page 1 to page 3.
    const start = { x: first.x - by / 2, y: first.y + 40 };
    await page.mouse.move(start.x, start.y);
    await page.mouse.down();
    await page.mouse.move(start.x + by, start.y, { steps: 5 });
    await page.mouse.up();
    await expect.poll(async () => (await carousel.getByText(shown).boundingBox())?.x).toBeCloseTo(first.x, 0);
  }
});

journey("the showcase page opens the phone's dialogs, and a prompt hands over what was typed", async ({ page }) => {
  await page.goto("/#gallery");
  await page.getByRole("button", { name: "UIWidgetShowPage" }).tap();
  await expect(page.getByText("APP通用组件")).toBeVisible();
  await page.getByRole("button", { name: "BigWhiteButton" }).tap();
  await page.getByRole("button", { name: "确定" }).tap();
  await page.getByRole("button", { name: "showPrompt" }).tap();
  const prompt = page.getByRole("alertdialog", { name: "弹窗输入标题" });
  await prompt.getByRole("textbox").fill("落地灯");
  // Listening starts before the tap and is awaited after it; a message logged during the tap would
  // otherwise be missed.
  const line = page.waitForEvent("console", (message) => message.text().includes("落地灯"));
  await prompt.getByRole("button", { name: "确定" }).tap();
  await line;
  await page.getByRole("button", { name: "返回" }).first().tap();
  await expect(page.getByRole("heading", { name: "Gallery" })).toBeVisible();
});
