// `npm run shipped`: the JavaScript that goes to phones, not the source, over the simulated host and home.
import { BUNDLE_NAMES, type BundleName } from "../../modules/base/constant/bundleNames";
import { HOST_EVENT_CHANNEL } from "../../modules/base/host/types";
import { panelOf } from "../launcher";
import { createHost } from "../phone/host";
import { Phone } from "../phone/Phone";
import { loadComparison } from "./layout";
import { Runtime } from "./Runtime";
import { textsIn, type View } from "./Views";

/** Enough for a page's loads and its link to the mesh. */
const OPENED_MS = 2000;
const FRAME_MS = 16;

/** Taps that lead from a bundle's first page to others. From a panel, "更多" leads to its device's settings. */
const WAYS: Partial<Record<BundleName, string[]>> = {
  SmartConfig: ["手动添加"],
  family: ["家庭管理", "我的家", "房间管理"],
  main: ["场景", "缤纷光效，等你下载", "明亮会客", "自动匹配"],
  mine: ["设置"],
  Scene: ["手动场景"],
};

describe.each(["android", "ios"] as const)("built for %s", (platform) => {
  let phone: Phone;
  let runtime: Runtime;
  let compareLayouts: Awaited<ReturnType<typeof loadComparison>>;

  /** Opens a bundle, taps its way through these controls, and closes it. Answers each screen that it showed. */
  async function visit(name: BundleName, params: object | undefined, ...controls: string[]): Promise<View[][]> {
    const settle = () => jest.advanceTimersByTimeAsync(OPENED_MS);
    phone.openBundle(name, params);
    await settle();
    const screens = [runtime.screen];
    for (const control of controls) {
      runtime.tap(control);
      await settle();
      screens.push(runtime.screen);
    }
    const texts = runtime.screen.flatMap(textsIn);
    runtime.redraw();
    await jest.advanceTimersByTimeAsync(FRAME_MS);
    expect(runtime.screen.flatMap(textsIn)).toEqual(texts);
    phone.screen.close();
    await settle();
    expect(runtime.errors.splice(0)).toEqual([]);
    return screens;
  }

  beforeAll(async () => {
    compareLayouts = await loadComparison();
    jest.useFakeTimers();
    phone = new Phone((name, properties) => runtime.open(name, properties), { platform });
    runtime = new Runtime(platform, createHost(phone));
    phone.raise = (event) => runtime.emit(HOST_EVENT_CHANNEL, event);
    runtime.load(`dist/plain/${platform}.js`);
  });

  test.each(BUNDLE_NAMES)("%s opens pages and draws them without an error, on each of its devices", async (name) => {
    const panels = phone.home.devices.map(panelOf).filter((panel) => panel.name === name);
    for (const { params } of panels.length > 0 ? panels : [{ params: {} }]) {
      const screens = await visit(name, params, ...(WAYS[name] ?? ["更多"]));
      const texts = screens.map((screen) => screen.flatMap(textsIn).filter((text) => text !== "加载中"));
      const isEmpty = texts.map((page, i) => page.join() === (texts[i - 1] ?? []).join());
      expect(isEmpty).not.toContain(true);
      expect(texts.join()).not.toContain("加载失败");
      expect(screens.flatMap((screen) => compareLayouts(screen) ?? [])).toEqual([]);
    }
  });

  test("while the keyboard is up, the first tap on a dialog's answer counts", async () => {
    const lamp = panelOf(phone.home.device("客厅灯")).params;
    const screens = await visit("SingleLamp", lamp, "开关", "收藏灯光", "请输入收藏光色名称", "取消");
    const isAsking = screens.map((screen) => screen.flatMap(textsIn).includes("取消"));
    expect(isAsking).toEqual([false, false, true, true, false]);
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
