/*
 * Times the opening of the editor for a scene of 50 devices. The scene is built in the page from
 * an existing one, then found under its tab and opened with a measured tap.
 */
import { paintOf, tap } from "../page.mjs";

const DEVICES = 50;

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "scene",
    runs: 3,
    async run(page) {
      await page.goto("/");
      const tab = page.getByRole("tab", { name: "场景" });
      await tab.waitFor();
      await page.evaluate((count) => {
        const { home } = window.phone;
        const model = home.device("餐厅吊灯");
        // Takes the actions that the 回家 scene holds for one lamp, as the pattern for the new
        // lamps.
        const items = home.scenes
          .find(({ name }) => name === "回家")
          .actions.filter(({ params }) => params.iotId === model.iotId);
        // Gives one list of actions per new lamp, with that lamp's ids and name put in; `flat`
        // joins the 50 lists below.
        const actions = Array.from({ length: count }, (_, i) => {
          const { iotId, deviceName, nickName } = home.add(model.product, { name: `筒灯${i + 1}号` });
          return items.map(({ uri, params }) => ({
            uri,
            params: { ...params, iotId, deviceName, purposeName: nickName },
          }));
        });
        home.addScene({ name: "全亮", icon: "party", actions: actions.flat() });
      }, DEVICES);
      await tab.tap();
      await page.getByText("自定义").tap();
      const edit = page.getByRole("button", { name: "编辑全亮" }).last();
      // it waits until the pager has come to rest, too
      await edit.scrollIntoViewIfNeeded();
      const painted = paintOf(page, "继续添加");
      await tap(page, edit);
      return { [`ms from a tap to the editor of a scene of ${DEVICES} devices`]: (await painted).sinceTap };
    },
  },
];
