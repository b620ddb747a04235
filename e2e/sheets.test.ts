/*
 * Tries the wheel picker and the modal sheets on their gallery pages. The wheel is turned by a
 * throw and by a short pull, and the sample's `said` element shows the value that the confirmation
 * delivered. The second journey presses Escape on two sheets, one that closes on it and one that
 * stays.
 */
import { drag, expect, journey } from "./journey";

journey("a turned wheel is confirmed as it stands, also while it still runs", async ({ page }) => {
  await page.goto("/#gallery/pickers");
  const sample = page.getByRole("region", { name: "WheelPicker", exact: true });
  const wheel = page.getByRole("slider", { name: "渐变时间" });

  await sample.getByRole("button", { name: "打开" }).tap();
  await expect(wheel).toHaveAttribute("aria-valuetext", "2秒");
  await expect(wheel).toBeInViewport({ ratio: 1 }); // the sheet has slid in
  // The box is measured once and used for both openings, so the second also waits until the wheel
  // is in full view.
  const { x, y, width, height } = (await wheel.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y - 300, { steps: 5 });
  await page.mouse.up();
  // Tapped right after the release, without waiting for the wheel to come to rest.
  await page.getByRole("button", { name: "确认" }).tap();
  await expect(sample.getByTestId("said")).toHaveText("onSure(6)");

  await sample.getByRole("button", { name: "打开" }).tap();
  await expect(wheel).toHaveAttribute("aria-valuetext", "2秒");
  await expect(wheel).toBeInViewport({ ratio: 1 });
  // The wheel has opened at 2 again, not at the 6 confirmed before; a pull of 55 upwards moves it
  // on by two, to 4.
  await drag(page, { x: x + 80, y: y + height / 2 }, { x: x + 80, y: y + height / 2 - 55 });
  await page.getByRole("button", { name: "确认" }).tap();
  await expect(sample.getByTestId("said")).toHaveText("onSure(4)");
});

journey("the back key closes the sheets that close themselves, and no others", async ({ page }) => {
  await page.goto("/#gallery/sheets");
  const open = (name: string) =>
    page.getByRole("region", { name, exact: true }).getByRole("button", { name: "打开" }).tap();
  const sheet = page.getByRole("dialog");

  await open("CommonSingleModal");
  await expect(sheet.getByText("切换家庭")).toBeVisible();
  await page.keyboard.press("Escape");
  await expect(sheet).toHaveCount(0);

  await open("PageModal");
  await page.keyboard.press("Escape");
  // This tap is the proof that Escape has left the sheet open, as it needs the button to be still
  // there.
  await sheet.getByRole("button", { name: "取消" }).tap();
  await expect(sheet).toHaveCount(0);
});
