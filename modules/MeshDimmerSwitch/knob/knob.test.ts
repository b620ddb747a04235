/*
 * Drives a simulated knob switch and checks which lamps follow it. Each test opens the panel with
 * `startAtSwitch`, taps through it by visible text, then turns the ruler with `phone.touch` or the
 * knob with `keys.turn`, and reads the lamps back with `valueOf`. The binding steps come first,
 * since they decide which lamps a later turn may change. Answers of the cloud are replaced only
 * after the panel has opened, just before the step they are meant for.
 */
import { act } from "@testing-library/react-native";
import { Vibration } from "react-native";
import { TRANSPORTS, startAtSwitch } from "../../../simulator/switchDriver";
import { dimens } from "../../base/resource/dimens";
import type { SwitchKeyRecord } from "../../kit/switch/keys";

test.each(["cloud", "mesh"] as const)(
  "by the %s the knob is tied to a lamp, which the ruler dims, and then to a group",
  async (transport) => {
    const { phone, keys, tap, valueOf } = await startAtSwitch("客厅旋钮", TRANSPORTS[transport]);
    await tap("旋转调节亮度", "儿童房", "儿童房吊灯", "关联");
    expect([phone.toasts, phone.sees("儿童房吊灯")]).toEqual([["关联成功"], true]);

    const finger = await phone.touch("亮度调节", { x: 100, y: 0 });
    await finger.move({ x: 100, y: 0 }, { x: 78, y: 0 });
    await finger.lift();
    await phone.pass(1000);
    // A drag of 22 to the left ends at 250 by both transports. Only the cloud adds a second toast
    // after the binding's own.
    expect([valueOf("儿童房吊灯", "BrightValue"), phone.toasts.length]).toEqual([250, transport === "cloud" ? 2 : 1]);

    await tap("旋转调节亮度", "客厅", "氛围灯组", "关联");
    act(() => keys.turn(-30));
    // The first lamp keeps its 250 while both lamps of the group go to 10, so the new binding has
    // replaced the old one and not joined it.
    expect(["儿童房吊灯", "电视灯带", "床头灯带"].map((lamp) => valueOf(lamp, "BrightValue"))).toEqual([250, 10, 10]);
  },
);

test("over the mesh the knob lets go of its last lamp, also when the panel's record failed after that binding", async () => {
  const { phone, keys, tap, valueOf } = await startAtSwitch("客厅旋钮", TRANSPORTS.mesh);
  phone.answer("GET /v3/devices/:iotId/purpose", { code: 400 });
  await tap("旋转调节亮度", "儿童房", "儿童房吊灯", "关联");
  await tap("旋转调节亮度", "书房", "书桌灯", "关联");
  const light = () => ["儿童房吊灯", "书桌灯"].map((lamp) => valueOf(lamp, "BrightValue"));
  // Read after both bindings and before the turn, so that the released lamp is compared with its
  // own value and not with a fixed number.
  const before = light();
  act(() => keys.turn(-30));
  expect(light()).toEqual([before[0], 10]);
});

test("a binding that ends while another page lies above is what the next one replaces", async () => {
  const { phone, keys, tap, valueOf } = await startAtSwitch("客厅旋钮", TRANSPORTS.mesh);
  await tap("旋转调节亮度", "儿童房", "儿童房吊灯");
  // Must come before the tap on 关联, whose request it holds back. The binding is then still under
  // way when the page for a new group opens above.
  const answer = phone.holdNext("POST /v1/lightScene/bind/lamp");
  await tap("关联", "创建灯组");
  answer.release();
  await phone.pass(1000);
  await tap("返回", "书房", "书桌灯", "关联");
  const light = () => ["儿童房吊灯", "书桌灯"].map((lamp) => valueOf(lamp, "BrightValue"));
  const before = light();
  act(() => keys.turn(-30));
  expect(light()).toEqual([before[0], 10]);
});

test.each([
  { rule: "clicks on Android", isAndroid: true, clicks: [[1]] },
  { rule: "is silent on an iPhone, which knows only a long buzz", isAndroid: false, clicks: [] },
])("a turn of the knob $rule", async ({ isAndroid, clicks }) => {
  jest.replaceProperty(dimens, "isAndroid", isAndroid);
  // `spyOn` hands back a spy that is already in place, so calls counted in an earlier case have to
  // be cleared.
  const vibrate = jest.spyOn(Vibration, "vibrate").mockClear();
  const { phone } = await startAtSwitch("客厅旋钮");
  const finger = await phone.touch("亮度调节", { x: 100, y: 0 });
  await finger.move({ x: 100, y: 0 }, { x: 78, y: 0 });
  await finger.lift();
  await phone.pass(1000);
  // `[[1]]` stands for exactly one call, with a duration of 1 ms; `[]` for no call at all.
  expect(vibrate.mock.calls).toEqual(clicks);
});

test("a turn of the knob dims before the phone sleeps, and never after it", async () => {
  const { phone, tap, valueOf } = await startAtSwitch("客厅旋钮");
  await tap("旋转调节亮度", "儿童房", "儿童房吊灯", "关联");
  const light = () => valueOf("儿童房吊灯", "BrightValue");
  const finger = await phone.touch("亮度调节", { x: 100, y: 0 });
  await finger.move({ x: 100, y: 0 }, { x: 78, y: 0 });
  await finger.lift();
  // No time passes between the lift and this, so a value that still waited for a timer would not
  // have gone out yet.
  act(() => phone.background());
  await phone.pass(3_600_000);
  expect(light()).toBe(250);
  act(() => phone.foreground());
  await phone.pass(1000);
  expect(light()).toBe(250);
});

test("over the mesh the knob also lets go of a lamp that the cloud has refused, though the page was closed since", async () => {
  const { phone, keys, tap, valueOf } = await startAtSwitch("客厅旋钮", TRANSPORTS.mesh);
  await tap("旋转调节亮度", "儿童房", "儿童房吊灯", "关联");
  phone.answer("POST /v1/lightScene/bind/lamp", { code: 400 });
  await tap("旋转调节亮度", "主卧", "主卧吊灯", "关联", "返回");
  expect([phone.toasts.at(-1), phone.sees("儿童房吊灯")]).toEqual(["关联设备失败，请重试", true]);
  await tap("旋转调节亮度", "书房", "书桌灯", "关联");
  const light = () => ["儿童房吊灯", "主卧吊灯", "书桌灯"].map((lamp) => valueOf(lamp, "BrightValue"));
  const before = light();
  act(() => keys.turn(-30));
  // Had the refused lamp stayed tied to the knob, it would have changed along with the third one.
  expect(light()).toEqual([before[0], before[1], 10]);
});

test.each(["cloud", "mesh"] as const)("the switch button runs the third key by the %s", async (transport) => {
  const { phone, tap, valueOf } = await startAtSwitch("客厅旋钮", TRANSPORTS[transport]);
  await tap("开关");
  expect([phone.toasts, valueOf("餐厅吊灯")]).toEqual([["执行成功"], 1]);
});

test("the switch button also runs a key that has a scene, but isn't said to be configured", async () => {
  const { phone, tap, valueOf } = await startAtSwitch("客厅旋钮", ({ product }) => {
    // Taken out before the spy replaces it; otherwise the mock would call itself without end.
    const { recordOf } = product;
    jest.spyOn(product, "recordOf").mockImplementation((...device) => {
      const { sceneVoList } = recordOf!(...device) as { sceneVoList: SwitchKeyRecord[] };
      return { sceneVoList: sceneVoList.map((key) => ({ ...key, hasConfigured: undefined })) };
    });
  });
  await tap("开关");
  expect([phone.toasts, valueOf("餐厅吊灯")]).toEqual([["执行成功"], 1]);
});

test("lamps that failed to load offer a retry, and never read as none", async () => {
  const { phone, tap } = await startAtSwitch("客厅旋钮");
  phone.answer("GET /v2/lightScene/lamps", { code: 400 });
  await tap("旋转调节亮度");
  expect(phone.sees("暂无设备")).toBe(false);
  await tap("加载失败 重新加载");
  expect(phone.sees("儿童房")).toBe(true);
});

test("a visitor has the ruler and the switch button, but no keys", async () => {
  // The role is set in the setup callback, so the panel already opens as a visitor's.
  const { phone } = await startAtSwitch("客厅旋钮", ({ home }) => (home.role = 2));
  expect([phone.count("亮度调节"), phone.sees("全关键")]).toEqual([1, false]);
});

test.each(["返回", "the back key"])("a lamp group made on the way is offered to the knob after %s", async (way) => {
  const { phone, tap } = await startAtSwitch("客厅旋钮");
  await tap("旋转调节亮度", "创建灯组", "客厅灯", "电视灯带", "下一步");
  await (way === "返回" ? tap(way) : phone.back());
  await phone.pass(1000);
  await tap("客厅");
  // The match has to be exact, because the button 创建灯组 contains the same two characters and could
  // satisfy a looser one.
  expect([phone.route.name, phone.seesExactly("灯组")]).toEqual(["DimmerChooseDevice", true]);
});
