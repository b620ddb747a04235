// `npm run shipped`: the JavaScript that goes to phones, not the source, over the simulated host and home.
import { BUNDLE_NAMES } from "../../modules/base/constant/bundleNames";
import { HOST_EVENT_CHANNEL } from "../../modules/base/host/types";
import { panelOf } from "../launcher";
import { createHost } from "../phone/host";
import { Phone } from "../phone/Phone";
import { loadComparison } from "./layout";
import { Runtime } from "./Runtime";
import { textsIn } from "./Views";

/** Enough for a page's loads and its link to the mesh. */
const OPENED_MS = 2000;
const FRAME_MS = 16;

describe.each(["android", "ios"] as const)("built for %s", (platform) => {
  let phone: Phone;
  let runtime: Runtime;
  let compareLayouts: Awaited<ReturnType<typeof loadComparison>>;

  const settle = () => jest.advanceTimersByTimeAsync(OPENED_MS);
  const tap = async (...names: string[]) => {
    for (const name of names) {
      runtime.tap(name);
      await settle();
    }
  };

  beforeAll(async () => {
    compareLayouts = await loadComparison();
    jest.useFakeTimers();
    phone = new Phone((name, properties) => runtime.open(name, properties), { platform });
    runtime = new Runtime(platform, createHost(phone));
    phone.raise = (event) => runtime.emit(HOST_EVENT_CHANNEL, event);
    runtime.load(`dist/plain/${platform}.js`);
  });

  test.each(BUNDLE_NAMES)("%s opens without an error and draws, on each of its devices", async (name) => {
    const panels = phone.home.devices.map(panelOf).filter((panel) => panel.name === name);
    for (const { params } of panels.length > 0 ? panels : [{ params: {} }]) {
      phone.openBundle(name, params);
      await settle();
      const { screen } = runtime;
      const texts = screen.flatMap(textsIn);
      runtime.redraw();
      await jest.advanceTimersByTimeAsync(FRAME_MS);
      expect(runtime.screen.flatMap(textsIn)).toEqual(texts);
      phone.screen.close();
      await settle();
      expect(runtime.errors.splice(0)).toEqual([]);
      expect(texts.filter((text) => text !== "加载中")).not.toEqual([]);
      expect(texts.join()).not.toContain("加载失败");
      expect(compareLayouts(screen)).toBeUndefined();
    }
  });

  test("while the keyboard is up, the first tap on a dialog's answer counts", async () => {
    phone.openBundle("SingleLamp", panelOf(phone.home.device("客厅灯")).params);
    await settle();
    await tap("开关", "收藏灯光", "请输入收藏光色名称");
    expect(runtime.screen.flatMap(textsIn)).toContain("取消");
    await tap("取消");
    expect(runtime.screen.flatMap(textsIn)).not.toContain("取消");
    phone.screen.close();
  });

  test("a promise that fails unheard is logged", () => {
    runtime.onUnhandled?.(1, "nobody waited");
    expect(runtime.errors.splice(0)).toContain("nobody waited");
    runtime.onUnhandled?.(2, { code: 403, result: { mobileNo: "13800000000" } });
    expect(JSON.stringify(runtime.errors.splice(0))).toMatch(/^(?!.*13800000000).*403/);
  });

  // on Android the system knows by itself
  if (platform === "ios")
    test("no outside server is asked whether the internet is there", () => {
      expect(runtime.netInfo?.reachabilityShouldRun?.()).toBe(false);
    });
});
