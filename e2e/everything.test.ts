/*
 * Walks through the app's bundles and proves that each name in BUNDLE_NAMES is either opened from
 * a device's card or listed as needing no device. The first journey taps the cards on the device
 * tab one by one and notes the bundle and the device from the phone's own history of calls; the
 * second reaches four of the remaining bundles through buttons and menus. Both wait in
 * expectLoaded for a drawn page, then return with backToTabs, since the next control can be tapped
 * only with main in front.
 */
import type { Page } from "@playwright/test";
import { BUNDLE_NAMES } from "../modules/base/constant/bundleNames";
import { expect, journey } from "./journey";

/**
 * The first journey compares this list exactly with the bundles it has not opened, so a new bundle
 * fails there until a device opens it or its name is added here.
 */
const WITHOUT_DEVICE = ["main", "mine", "family", "Scene", "SmartConfig"];

const front = (page: Page) => page.evaluate(() => window.phone.front);

/** The bundle in front has come to rest on a page that it could load and draw. */
async function expectLoaded(page: Page) {
  // Bundles further back stay in the document but are inert, so the last one that isn't is the one
  // in front.
  const bundle = page.locator("#root > div:not([inert])").last();
  await expect(bundle.getByRole("button").first()).toBeVisible();
  await expect(bundle.getByText("加载中")).toHaveCount(0);
  await expect(bundle.getByText(/加载失败|页面出错了/)).toHaveCount(0);
}

/** By the system's back key. The colour lamp's guide and the lock's offer don't take it: their last button closes them. */
async function backToTabs(page: Page) {
  await expect(async () => {
    const close = page.getByRole("dialog").getByRole("button").last();
    // The short timeout matters: a button that vanishes while its dialog closes fails this attempt
    // only, and the next one looks afresh.
    if (await close.isVisible()) await close.tap({ timeout: 2000 });
    else if ((await front(page)) !== "main") await page.keyboard.press("Escape");
    expect(await front(page)).toBe("main");
  }).toPass({ intervals: [100, 400] });
}

journey("every device of the furnished home opens from its card", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("tab", { name: "设备" }).tap();
  const all = page.getByRole("button", { name: /详情$/ });
  await expect(all.first()).toBeVisible();

  const opened = { bundles: new Set<string>(), devices: new Set<string>() };
  // further cards are drawn while the list scrolls
  for (let i = 0; i < (await all.count()); i++) {
    await journey.step((await all.nth(i).getAttribute("aria-label"))!, async () => {
      await all.nth(i).tap();
      await expect.poll(() => front(page)).not.toBe("main");
      await expectLoaded(page);
      // The last openBundle call belongs to the card just tapped; its arguments are the bundle's
      // name and a JSON text that holds the iotId.
      const [name, params] = await page.evaluate(
        () => window.phone.history.filter(({ name }) => name.endsWith(".openBundle")).at(-1)!.args as string[],
      );
      opened.bundles.add(name!);
      opened.devices.add(JSON.parse(params!).iotId);
      await backToTabs(page);
    });
  }

  const missed = await page.evaluate(
    (opened) => window.phone.home.devices.filter(({ iotId }) => !opened.includes(iotId)).map((one) => one.nickName),
    [...opened.devices],
  );
  expect(missed).toEqual([]);
  // Both sides are sorted because only membership counts, not the order of BUNDLE_NAMES.
  expect(BUNDLE_NAMES.filter((name) => !opened.bundles.has(name)).sort()).toEqual([...WITHOUT_DEVICE].sort());
});

journey("every other bundle opens from its control on the Home tab", async ({ page }) => {
  await page.goto("/");
  const family = await page.evaluate(async () => {
    // The page may not have set up window.phone yet when goto returns, so this looks again on each
    // frame.
    while (!window.phone) await new Promise(requestAnimationFrame);
    return window.phone.home.name;
  });
  // Controls are tapped in order: for Scene, first 添加, then 创建场景 in the menu it opens.
  const ways = { family: [family], mine: ["消息"], SmartConfig: ["添加", "添加设备"], Scene: ["添加", "创建场景"] };
  for (const [bundle, controls] of Object.entries(ways)) {
    for (const name of controls)
      await page.getByRole("button", { name, exact: true }).or(page.getByRole("menuitem", { name })).tap();
    await expect.poll(() => front(page)).toBe(bundle);
    await expectLoaded(page);
    await backToTabs(page);
  }
});
