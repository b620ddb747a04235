/*
 * Measures a long-press drag in a list of 30 widgets and a tick in a chooser of 200 devices. In
 * both, `lamps` makes the data and `openWith` plants it as the cloud's answer before it opens the
 * widgets.
 */
import { drag, frames, idle, paintOf, tap } from "../page.mjs";

/** Opens the widgets of the gateway's screen, where the cloud answers `pattern` with `result`. */
async function openWith(page, pattern, result) {
  await page.goto("/#客厅中控屏");
  await page.getByText("屏幕设置").waitFor();
  // The function runs in the page and takes one argument, hence the array. The answer must be in
  // place before the tap below asks for it.
  await page.evaluate(([pattern, result]) => window.phone.answer(pattern, { code: 200, result }), [pattern, result]);
  await tap(page, page.getByText("屏幕设置"));
  await page.getByText("长按拖动").waitFor();
  await idle(page);
}

const lamps = (count) =>
  Array.from({ length: count }, (_, i) => ({
    iotId: `lamp-${i}`,
    elementId: "PowerSwitch",
    nickName: `灯${i}`,
    roomName: "客厅",
    thingProperty: { name: "TestMode", value: 2 },
  }));

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "drag a row among 30 widgets",
    runs: 3,
    async run(page) {
      const widgets = lamps(30).map((lamp) => ({ ...lamp, widgetId: lamp.iotId, componentType: 1 }));
      await openWith(page, "GET /v2/devices/:iotId/screen/bound/components", widgets);
      // Without `exact`, 灯1 would match 灯10 to 灯19 as well.
      const { y } = await page.getByText("灯1", { exact: true }).boundingBox();
      // A second element with the same text shows that the long press has lifted the row. `drag`
      // awaits this between touching down and its first move.
      const isLifted = () => page.getByText("灯1", { exact: true }).nth(1).waitFor();
      // down to the edge, where the list scrolls
      return frames(page, () => drag(page, { x: 180, y }, { x: 180, y: 805 }, 2000, isLifted));
    },
  },
  {
    name: "device chooser of a gateway's screen",
    runs: 3,
    async run(page) {
      const rooms = [{ roomId: -1, roomName: "全部", normalDevices: lamps(200) }];
      await openWith(page, "GET /v5/devices/:iotId/screen/bindable/components", rooms);
      await tap(page, page.getByRole("button", { name: "添加", exact: true }));
      await page.getByRole("button", { name: "设备", exact: true }).tap();
      const lamp = page.getByRole("checkbox", { name: "灯0" });
      await lamp.tap({ trial: true });
      await idle(page);
      const ticked = paintOf(page, "[role=checkbox][aria-checked=true]");
      await tap(page, lamp);
      return { "ms from a tap to the tick of one of 200 devices (goal: under 50)": (await ticked).sinceTap };
    },
  },
];
