/*
 * Puts one bundle over another on a simulated phone and checks which of them a back key, a
 * hang-up, a late answer or a toast reaches. The tests open bundles with `phone.open`, or with a
 * bare `phone.openBundle` inside `act` to catch the host halfway. `hold` and `release` place an
 * answer of the cloud at a chosen moment, and `pass` gives postponed closings time to happen. What
 * counts in the end is the route, the bundle in front, the dialog and the toasts.
 */
import { act } from "@testing-library/react-native";
import { SHEER, startAtCurtain, WRITE } from "../../../simulator/curtainDriver";
import { startPhone } from "../../../simulator/driver";
import type { Lock } from "../../../simulator/home/lock/Lock";
import { panelOf } from "../../../simulator/launcher";
import { HALL } from "../../../simulator/trackDriver";
import type { BundleName } from "../constant/bundleNames";

// A push opens a bundle above another, perhaps above itself.

const GROUP = "卧室灯组";

/** With what a push opens "qvDozeZidu" when somebody rings at a door. */
const callFrom = ({ device }: Lock) => ({
  targetPage: "DozeZiduLiveBellPage",
  iotId: device.iotId,
  pushTime: Date.now(),
});

test.each([
  ["the same socket", "洗衣机插座", ["定时", "定时", "去创建"], "洗衣机插座", []],
  ["another lamp group", "客餐厅灯组", ["更多"], GROUP, ["更多"]],
  ["another scene switch", "床头情景开关", ["按键二", "回家"], "进门情景面板", []],
  ["another controller", "客厅轨道灯", ["更多", "光色模式", "回路 1"], HALL, ["更多", "光色模式", "回路 1"]],
])(
  "who comes back from %s finds the panel of his own device, and no page above it",
  async (_, below, taps, above, tapsAbove) => {
    const phone = await startPhone({
      home: (home) => home.addLightGroup([home.device("主卧吊灯"), home.device("儿童房吊灯")], { name: GROUP }),
    });
    const open = async (device: string) => {
      const { name, params } = panelOf(phone.home.device(device));
      await phone.open(name as BundleName, params);
      await phone.pass(1000);
    };
    await phone.open("mine"); // the first bundle never closes
    await open(below);
    // Taken before `taps` lead deeper into the lower panel, so the final comparison also fails if
    // one of those pages is still open. The texts are needed because two panels of one kind can
    // share a route name.
    const panel = { page: phone.route.name, texts: phone.texts };
    await phone.tapSlowly(...taps);
    await open(above);
    // One 返回 undoes each tap of `tapsAbove`, and a last one leaves the upper panel: one in all for
    // the socket, two for the lamp group, four for the controller.
    await phone.tapSlowly(...tapsAbove, ...tapsAbove.map(() => "返回"), "返回");
    expect({ page: phone.route.name, texts: phone.texts }).toEqual(panel);
  },
);

test("the back key hangs up a call, though a page that takes the key has opened below", async () => {
  const { phone, curtain } = await startAtCurtain(SHEER.name);
  await phone.tapSlowly("更多", SHEER.init, "开始设置");
  // The answer is held until the call lies on top, so the page that follows the write opens
  // underneath it and mustn't get the back key.
  const late = phone.hold(WRITE);
  await phone.press("确认");
  await phone.open("qvDozeZidu", callFrom(phone.lock("入户门锁")));
  late.release();
  await phone.pass(1000);
  await phone.back();
  expect([phone.dialog, phone.front]).toEqual([undefined, curtain.product.bundle]);
});

test("the end of a call doesn't let the phone sleep over the upgrade below it", async () => {
  const phone = await startPhone();
  await phone.open("mine");
  await phone.open("SingleLamp", panelOf(phone.home.device("主卧吊灯")).params);
  await phone.tapSlowly("更多", "固件升级");
  await phone.open("qvDozeZidu", callFrom(phone.lock("入户门锁")));
  await phone.tapSlowly("挂断");
  // The call's end must leave the screen on for the upgrade page; it may go dark only once that
  // page itself is left.
  expect([phone.route.name, phone.state.screenStaysOn]).toEqual(["OTAUpgradePage", true]);
  await phone.tapSlowly("返回");
  expect(phone.state.screenStaysOn).toBe(false);
});

test("the back key is for what the user sees: pressed while a panel is still opening, it closes nothing, then or later", async () => {
  const phone = await startPhone();
  await phone.open("main");
  const { name, params } = panelOf(phone.home.device(SHEER.name));
  // The host has been asked but nothing waits for the panel to mount, so the back key arrives in
  // between.
  act(() => phone.openBundle(name!, params));
  await phone.back();
  expect(phone.front).toBe(name);
  // Beyond both limits in `ShownBundle`, 3000 ms for opening and 1000 ms for closing: a close that
  // was merely put off would show by now, and the count below would be two.
  await phone.pass(5000);
  await phone.tapSlowly("返回");
  expect(phone.calls("RTNQVBundleManager.closeBundle")).toHaveLength(1);
});

test("a page that asks before it is left does so too when the host hasn't told that the app is back", async () => {
  const phone = await startPhone();
  await phone.open("mine");
  await phone.open("Scene", { firstPage: "CreatManualScenePage" });
  await phone.tap("场景名称");
  await phone.press("确认", "回家");
  // No `foreground` follows, so `isInSight` stays false while `isInFront` is true. The question
  // must depend on the latter.
  phone.background();
  await phone.back();
  expect([phone.front, phone.dialog?.kind]).toEqual(["Scene", "alert"]);
});

test("a bundle that ends while the host is still opening a call spares it, and closes after it", async () => {
  const phone = await startPhone();
  await phone.open("mine");
  phone.answer("GET /v3/devices/:iotId/purpose", { code: 403, message: "" });
  const late = phone.hold("GET /v3/devices/:iotId/purpose");
  await phone.open("Sensor", { iotId: phone.home.device("燃气报警器").iotId });
  act(() => phone.openBundle("qvDozeZidu", callFrom(phone.lock("入户门锁"))));
  // The refusal arrives when the host has announced the call but not mounted it. "Sensor" is still
  // last in the stack, yet `isInFront` is false, so `close` only notes that it is due and keeps
  // the farewell. Hanging up uncovers the bundle, and the toast and the closing follow then.
  late.release();
  await phone.pass(1000);
  expect([phone.toasts, phone.front]).toEqual([[], "qvDozeZidu"]);
  await phone.tap("挂断");
  await phone.pass(1000);
  expect([phone.toasts, phone.front]).toEqual([["当前已没有权限"], "mine"]);
});

// Each row holds what happens to the covered curtain, the page found once "Scene" has gone, and
// the toasts due only then. In the first row the panel closes as well, which leaves
// "MineMainPage".
test.each<[string, (started: Awaited<ReturnType<typeof startAtCurtain>>) => unknown, string, string[]]>([
  ["is lost", ({ phone, curtain }) => phone.home.remove(curtain), "MineMainPage", ["当前已没有权限"]],
  ["has become a visitor's", ({ phone }) => (phone.home.role = 2), "DeviceDetailPage", []],
  ["has learnt its rail", ({ phone }) => phone.pass(15_000), "CurtainInitResult", []],
])(
  "a question stays, and nothing is told over it, when the device of a covered panel %s",
  async (_, happen, page, toasts) => {
    const started = await startAtCurtain(SHEER.name);
    const { phone } = started;
    await phone.tapSlowly("更多", SHEER.init, "开始设置", "确认");
    await phone.open("Scene", { firstPage: "CreatManualScenePage" });
    await phone.tap("场景名称");
    await phone.press("确认", "回家");
    await phone.back();
    const { dialog } = phone;
    phone.background();
    await happen(started);
    act(() => phone.foreground());
    await phone.pass(1000);
    expect([dialog?.title, phone.dialog, phone.toasts]).toEqual(["是否放弃所做的修改？", dialog, []]);
    await phone.press("确认");
    await phone.pass(1000);
    expect([phone.route.name, phone.toasts]).toEqual([page, toasts]);
  },
);
