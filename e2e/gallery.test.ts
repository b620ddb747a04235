import { expect, journey } from "./journey";

journey("every family of widgets shows its samples", async ({ page }) => {
  await page.goto("/#gallery");
  await expect(page.getByRole("heading", { name: "Gallery" })).toBeVisible();
  const families = await page.getByRole("link").allTextContents();
  for (const family of families) {
    await page.getByRole("link", { name: family, exact: true }).click();
    await expect(page.getByRole("heading", { name: family, exact: true })).toBeVisible();
    await page.getByRole("link", { name: "Gallery" }).click();
  }
});
