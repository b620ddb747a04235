import type { Locator } from "@playwright/test";
import { expect, fingerOf, journey } from "./journey";

// wide enough for the desk, and high enough for the phone in full size: Playwright misses what lies in a scaled frame
journey.use({ viewport: { width: 1440, height: 900 } });

journey(
  "a loop is dimmed, its colour saved and run again, and two lights are dragged to other loops",
  async ({ page }) => {
    await page.goto("/");
    const phone = page.frameLocator("iframe");
    const touch = await fingerOf(page);
    const tracks = page.getByRole("button", { name: "客厅轨道灯" }).locator("[data-loop]");
    const brightness = () => tracks.evaluateAll((all) => all.map((track) => Number(track.dataset.brightness)));
    const lights = () => tracks.evaluateAll((all) => all.map((track) => track.childElementCount));
    const cards = phone.getByText(/^回路\d+\(\d+\)$/);
    /** Once it stands still, and nothing lies over it. */
    const boxOf = async (control: Locator) => {
      await control.tap({ trial: true });
      return (await control.boundingBox())!;
    };

    await phone.getByRole("tab", { name: "设备" }).tap();
    await phone.getByRole("button", { name: "客厅轨道灯详情" }).tap();
    await expect(cards).toHaveText(["回路1(4)", "回路2(5)", "回路3(2)"]);

    await phone.getByRole("button", { name: "调整光色" }).nth(1).tap();
    const slider = await boxOf(phone.getByRole("slider", { name: "亮度" }));
    const along = (part: number) => ({ x: slider.x + slider.width * part, y: slider.y + slider.height / 2 });
    for (const part of [0.7, 0.5, 0.3, 0]) await touch(part === 0.7 ? "touchStart" : "touchMove", along(part));
    await touch("touchEnd");
    await expect.poll(brightness).toEqual([0.7, 0.01, 0.7]);

    await phone.getByRole("button", { name: "收藏灯光" }).tap();
    await phone.getByPlaceholder("请输入收藏光色名称").fill("深夜");
    await phone.getByText("确认").tap();
    const saved = phone.getByRole("button", { name: "深夜" });
    await expect(saved).toHaveAttribute("aria-selected", "true");
    await phone.getByRole("button", { name: "阅读" }).tap();
    await expect.poll(brightness).toEqual([0.7, 0.8, 0.7]);
    await saved.tap();
    await expect.poll(brightness).toEqual([0.7, 0.01, 0.7]);
    await phone.getByRole("button", { name: "关闭" }).tap({ position: { x: 180, y: 100 } });

    await cards.first().tap();
    /** Carries a light to a place so far below the title of a card. */
    const carry = async (name: string, card: Locator, below: number) => {
      const copies = phone.getByText(name, { exact: true });
      const from = await boxOf(copies);
      const to = (await card.boundingBox())!.y + below;
      await touch("touchStart", { x: from.x + 100, y: from.y });
      // the long press has lifted a copy of the row
      await expect(copies).toHaveCount(2);
      // a browser reports the first move only as leaving the row; and of quick moves the list heeds only one
      for (const y of [to, to + 1, to + 2]) await touch("touchMove", { x: from.x + 100, y });
      await touch("touchEnd");
    };
    await carry("轨道灯1", cards.nth(1), 10);
    await expect(cards).toHaveText(["回路1(3)", "回路2(6)", "回路3(2)"]);
    expect(await lights()).toEqual([3, 6, 2]);
    await carry("泛光灯1", cards.last(), 130);
    await expect(cards).toHaveText(["回路1(2)", "回路2(6)", "回路3(2)", "回路4(1)"]);
    expect(await lights()).toEqual([2, 6, 2, 1]);
  },
);
