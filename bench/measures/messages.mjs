/*
 * Records frame rates while a finger scrolls back through a message list that has been loaded to
 * its end. The inbox is refilled before the category is opened.
 */
import { drag, frames } from "../page.mjs";

const ROWS = 300;

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "messages",
    runs: 3,
    async run(page) {
      await page.goto("/#mine/MessageCenterPage");
      const category = page.getByRole("button", { name: "设备通知" });
      await category.waitFor();
      await page.evaluate((rows) => {
        const { inbox } = window.phone.world;
        inbox.messages.clear();
        // Counts down, so 第1条消息 is sent last.
        for (let i = rows; i > 0; i--) inbox.notify("通知", `第${i}条消息`);
      }, ROWS);
      await category.tap();
      // page by page to the end, then back through all that has come
      await page.mouse.move(180, 500);
      while (!(await page.getByText("已加载完全部数据").isVisible())) await page.mouse.wheel(0, 2000);
      // Five strokes of 600 px bring the list back by about 3,000 px, not necessarily to its top.
      const smoothness = await frames(page, async () => {
        for (let i = 0; i < 5; i++) await drag(page, { x: 180, y: 150 }, { x: 180, y: 750 }, 400);
      });
      return Object.fromEntries(
        Object.entries(smoothness).map(([what, number]) => [`${what}, scrolling ${ROWS} messages`, number]),
      );
    },
  },
];
