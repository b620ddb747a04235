/*
 * Records frame rates while a light is long-pressed and dragged down a list of ten loops, all
 * opened beforehand.
 */
import { drag, frames, idle } from "../page.mjs";

/**
 * Light numbers run on from loop to loop: the second holds 4 to 6, the tenth 28 to 30.
 */
const loops = Array.from({ length: 10 }, (_, i) => ({
  loopNum: i + 1,
  name: `回路${i + 1}`,
  lightNum: 3,
  lightInfo: [1, 2, 3].map((n) => ({ lightType: 1, lightId: 3 * i + n, name: `轨道灯${3 * i + n}` })),
}));

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "drag a track light over ten open cards",
    runs: 3,
    async run(page) {
      await page.goto("/#客厅轨道灯");
      await page.getByText("回路1(4)").waitFor();
      // The answer is set before the event is raised, so that a reading which follows it gets
      // these ten loops.
      await page.evaluate((result) => {
        window.phone.answer("GET /v1/kelvo/getLoopInfo/:iotId", () => ({ code: 200, result }));
        window.phone.home.device("客厅轨道灯").raise("TrackLightLoopEvent", { LoopEvent: 1 });
      }, loops);
      await page.getByText("回路10(3)").waitFor();
      for (const { name } of loops.toReversed()) await page.getByText(`${name}(3)`).tap();
      await idle(page);
      const light = page.getByText("轨道灯1", { exact: true });
      const { y } = await light.boundingBox();
      // down to the edge, where the list scrolls
      return frames(page, () => drag(page, { x: 150, y }, { x: 150, y: 805 }, 2000, () => light.nth(1).waitFor()));
    },
  },
];
