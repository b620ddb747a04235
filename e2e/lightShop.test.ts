/*
 * Checks the light shop's catalogue: how its tabs, vertical scroll and sideways swipes work
 * together, and whether its pictures can be fetched. Positions in pixels carry the first journey;
 * a card whose left edge is at 16 means that its page has finished sliding in. The second journey
 * collects picture paths from the cloud's answers and requests each of them.
 */
import type { Locator, Page } from "@playwright/test";
import { drag, expect, journey } from "./journey";

const topOf = async (control: Locator) => Math.round((await control.boundingBox())!.y);
const leftOf = async (control: Locator) => Math.round((await control.boundingBox())!.x);
/**
 * Fifteen points, 20 px apart, from x = 340 down to 60.
 */
const swipeLeft = (page: Page, y: number) =>
  drag(page, ...Array.from({ length: 15 }, (_, i) => ({ x: 340 - i * 20, y })));

journey("the catalogue's tabs stay while it scrolls, and agree with a swipe", async ({ page }) => {
  await page.goto("/#main/LightBoxListPage");
  const tab = (name: string) => page.getByRole("tab", { name });
  const card = (name: string) => page.getByRole("button", { name });

  await tab("情景光").tap();
  await expect.poll(() => leftOf(card("海边日落"))).toBe(16);
  await expect(page.getByText("把晚霞搬回家")).toBeInViewport(); // the banner, which moves the tabs down
  const unscrolled = await topOf(tab("情景光"));
  // The wheel acts on what lies under the mouse, so the mouse is moved over the list first.
  await page.mouse.move(180, 600);
  await page.mouse.wheel(0, 3000);
  await expect(card("深海漫游")).toBeInViewport({ ratio: 1 });
  await expect(page.getByText("把晚霞搬回家")).not.toBeInViewport();
  await expect(tab("情景光")).toBeInViewport({ ratio: 1 });
  const pinned = await topOf(tab("情景光"));
  // The tabs rise with the content and then stop at the top; more than 150 px shows that the
  // banner has really scrolled away.
  expect(pinned).toBeLessThan(unscrolled - 150);

  // the next page comes with its top, and the last slides out as it was
  const lastCard = await card("深海漫游").elementHandle();
  // Notes the card's top in every frame until its right edge has left the screen. One single value
  // in the set means that the old page never jumped up or down while sliding out.
  const topsInSight = await lastCard!.evaluateHandle((element) => {
    const tops = new Set<number>();
    const watch = () => {
      const { top, right } = element.getBoundingClientRect();
      if (right > 0) tops.add(Math.round(top));
      if (right > 0) requestAnimationFrame(watch);
    };
    watch();
    return tops;
  });
  await swipeLeft(page, 400);
  await expect(tab("自然光")).toHaveAttribute("aria-selected", "true");
  await expect.poll(() => leftOf(card("森林清晨"))).toBe(16);
  expect(await topOf(tab("自然光"))).toBe(pinned);
  expect(await topsInSight.evaluate((tops) => [...tops])).toHaveLength(1);
  // The new page starts from its top: its first card lies below the pinned tabs, not scrolled
  // under them.
  expect(await topOf(card("森林清晨"))).toBeGreaterThan(pinned + 40);

  // a finger on a row of cards moves the row, and turns no page
  await tab("空间光").tap();
  await expect.poll(() => leftOf(card("明亮会客"))).toBe(16);
  await swipeLeft(page, (await topOf(card("明亮会客"))) + 80);
  await expect.poll(() => leftOf(card("明亮会客"))).toBeLessThan(-100);
  await expect(tab("空间光")).toHaveAttribute("aria-selected", "true");
});

journey("every picture of the shop is there", async ({ page, request }) => {
  await page.goto("/#main/LightBoxListPage");
  await page.getByRole("tab", { name: "空间光" }).waitFor();
  const pictures = await page.evaluate(async () => {
    const ask = (path: string) => window.phone.cloud.request("GET", path, null, "{}");
    const catalogue = await ask("/v2/lightbox/schemes");
    // The ids are cut out of the raw JSON text, and each one leads to a further answer with the
    // pictures of its spaces.
    const ids = catalogue.match(/(?<="id":")[^"]+/g)!;
    const schemes = await Promise.all(ids.map((id) => ask(`/v1/lightbox/schemes/${id}/spaces`)));
    return [...new Set([catalogue, await ask("/v1/lightbox/banners"), ...schemes].join().match(/\/pictures\/[^"]+/g))];
  });
  // Keeps the loop below from passing on too short a list.
  expect(pictures).toContain("/pictures/shop/template-3-balcony.jpg");
  // The type is checked, not just the status, since a server may answer an unknown path with an
  // HTML page.
  for (const url of pictures) expect((await request.get(url)).headers()["content-type"], url).toMatch(/^image\//);
});
