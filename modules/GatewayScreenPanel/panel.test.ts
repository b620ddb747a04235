/*
 * Tests the gateway's panel outside its pages for keys: the clock, the screen's data, the
 * microphone, switching over the mesh, the voice assistant, the adaptive light and the network
 * check. Most steps are taps on the simulated phone; where no page leads to the behaviour,
 * DeviceDetailStore is called directly. The results are read from toasts, from recorded requests
 * and from the properties of the simulated gateway.
 */
import { act, screen } from "@testing-library/react-native";
import { ActivityIndicator } from "react-native";
import { startAtGateway } from "../../simulator/gatewayDriver";
import { gatewayOf } from "../../simulator/home/Gateway";
import { MESHBLUTOOTHLINKSTATUS } from "../base/constant/link";
import { DeviceDetailStore } from "./DeviceDetailStore";

const CLOCK = "GET /v1/devices/:iotId/screen/clockSync";
const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const CHECKS = "GET /v1/device/:iotId/network_quality";
const SWITCH = "POST /v1/device/:iotId/network_quality";
const REFUSED = { code: 400, message: "" };

const open = (prepare?: Parameters<typeof startAtGateway>[1]) => startAtGateway("客厅中控屏", prepare);

// The cloud answers in milliseconds and the gateway gets rounded seconds: an ending of 499 rounds
// down, one of 500 rounds up to 1_800_000_001. An answer without a timestamp and a refusal both
// send 0.
test.each([
  [{ code: 200, result: { timestamp: 1_800_000_000_499 } }, 1_800_000_000],
  [{ code: 200, result: { timestamp: 1_800_000_000_500 } }, 1_800_000_001],
  [{ code: 200, result: {} }, 0],
  [REFUSED, 0],
])("a gateway that goes offline gets the cloud's time over the mesh: %j", async (answer, seconds) => {
  const { phone, gateway, tap } = await open();
  phone.answer(CLOCK, answer);
  gateway.setOnline(false);
  await phone.pass(2000);
  // No toast in any of the four cases: setting the clock goes on unnoticed by the user, even when
  // the cloud refuses.
  expect([gateway.properties.get("SyncTime"), phone.toasts]).toEqual([seconds, []]);
  await tap("屏幕设置");
  expect([phone.toasts, phone.route.name]).toEqual([["设备已离线"], "DeviceDetailPage"]);
});

test("a large screen gets the home's data in the place of a page", async () => {
  const { phone, gateway, tap } = await startAtGateway("餐厅大屏");
  phone.answer("POST /v1/devices/:iotId/screen/data/sync", REFUSED);
  await tap("屏幕设置");
  await phone.doubleTap("屏幕设置");
  // The first tap meets the refusal. The double tap adds just one pair of toasts, so its second
  // press started no further sync.
  expect(phone.toasts).toEqual(["正在同步数据到屏端", "同步失败", "正在同步数据到屏端", "同步成功"]);
  expect([phone.route.name, gatewayOf(gateway).syncedAt]).toEqual(["DeviceDetailPage", expect.any(Number)]);
});

test("the microphone's switch follows the gateway, not the tap", async () => {
  const { phone, gateway, tap } = await open();
  phone.answer(WRITE, { code: 403, message: "" });
  await tap("更多", "麦克风开关");
  // The write was refused, so the switch still shows true, as the gateway has it. The next tap is
  // accepted, and both go to off.
  expect([phone.value("麦克风开关"), phone.toasts]).toEqual([true, ["你当前已没有权限"]]);
  await tap("麦克风开关");
  expect([phone.value("麦克风开关"), gateway.properties.get("MicroPhoneSet")]).toEqual([false, 0]);
  gateway.setOnline(false);
  await phone.pass(2000);
  await tap("麦克风开关");
  expect([phone.toasts.at(-1), gateway.properties.get("MicroPhoneSet")]).toEqual(["设备已离线", 0]);
});

test("a key of a gateway that is offline is switched over the mesh, and not at all without the link", async () => {
  const { phone, gateway } = await open();
  const toggle = async () => {
    // Called on the store, since the button on the page of keys asks checkOnline first and
    // wouldn't get this far offline.
    void DeviceDetailStore.toggle("PowerSwitch_2");
    await phone.pass(1000);
  };
  gateway.setOnline(false);
  await phone.pass(2000);
  await toggle();
  // The key is on although no request to write went to the cloud: the change came over the mesh.
  expect([gateway.properties.get("PowerSwitch_2"), phone.requests(WRITE), phone.toasts]).toEqual([1, [], []]);
  act(() => DeviceDetailStore.setBlutoothLinkStatus(MESHBLUTOOTHLINKSTATUS.link_error));
  // Puts the key back to 0, so that a toggle that still got through would show as 1.
  gateway.report({ PowerSwitch_2: 0 });
  await toggle();
  expect([gateway.properties.get("PowerSwitch_2"), phone.toasts]).toEqual([0, ["设备已离线"]]);
});

describe("the voice assistant", () => {
  test("is authorised and cancelled after a question, and a refusal changes nothing", async () => {
    const { phone, gateway, tap } = await open();
    // Tapping the current state is itself a check: a second change from "未授权" can only be tapped
    // if the refused one left that text in place.
    const change = async (state: string, question: string) => {
      await tap(state);
      expect(phone.dialog?.title).toBe(question);
      await phone.press("确定");
      await phone.pass(1000);
    };
    await tap("更多");
    phone.hostAnswers("Qvspeech.openAuth", { code: 400 });
    await change("未授权", "去授权");
    await change("未授权", "去授权");
    // The second call is looked at, as the first was the one refused.
    expect(phone.calls("Qvspeech.openAuth")[1]).toEqual([
      expect.objectContaining({ productId: "177", skillid: "skill-home", iotId: gateway.iotId }),
    ]);
    phone.answer("POST /auth/device/:iotId/oauth/logout", REFUSED);
    await change("已授权", "是否取消授权");
    await change("已授权", "是否取消授权");
    expect(phone.toasts).toEqual(["授权失败", "授权成功", "取消授权失败", "取消授权成功"]);
    expect([phone.sees("未授权"), gateway.properties.get("AiDeAuth")]).toEqual([true, 0]);

    // The state also follows a report from the gateway, without any tap on the phone.
    gateway.report({ AiDeAuth: 1 });
    await phone.pass(1000);
    expect(phone.sees("已授权")).toBe(true);
  });

  test.each([1, null])("is the owner's alone, not for the role %s", async (role) => {
    const { phone, tap } = await open(({ home }) => Object.assign(home, { role }));
    await tap("更多");
    // The microphone's row is checked as well, to show that the page is there and just the voice
    // row is left out.
    expect([phone.sees("麦克风开关"), phone.sees("语音授权")]).toEqual([true, false]);
  });
});

test("the adaptive light is read with the record, and switched over with what was read", async () => {
  const { phone, gateway } = await open();
  // No argument is passed, so the ids and gears found on the gateway afterwards must come from
  // what the store had read before.
  await act(() => DeviceDetailStore.adaptiveLight.setAdaptLight());
  expect(gatewayOf(gateway).adaptiveLight).toEqual({ id: 1, adaptiveLightId: 1, gears: 3, enabled: 1 });
  expect([DeviceDetailStore.adaptiveLight.adaptLight, phone.toasts]).toEqual([true, ["发送成功"]]);
});

describe("the network check", () => {
  const openCheck = async () => {
    const opened = await open();
    await opened.tap("更多", "网络连接", "丢包率");
    // Counts texts that end in a number with % or ms. Rows still waiting and the names of the
    // checks are left out.
    const results = () => opened.phone.texts.filter((text) => /\d(%|ms)$/.test(text));
    return { ...opened, results, sent: () => opened.phone.requests(SWITCH).map(({ body }) => body.controlSwitch) };
  };

  test("shows each result as it comes, and ends with the last", async () => {
    const { phone, gateway, tap, results, sent } = await openCheck();
    // A value reported before the start isn't a result of the run: after 2.5 seconds the list
    // holds the two router results and no 7ms.
    gateway.report({ CloudDelay: 7 });
    await phone.pass(1000);
    await tap("开始检测");
    await phone.pass(2500);
    expect([results(), phone.sees("丢包率检测中...")]).toEqual([["路由器丢包率 0%", "路由器延迟 3ms"], true]);
    await phone.pass(3000);
    // All four results are in and the run has ended by itself, so no 0 was sent to stop it.
    expect([results().length, phone.sees("丢包率检测中..."), sent()]).toEqual([4, false, [1]]);

    await tap("开始检测", "停止检测");
    await phone.pass(10_000);
    // The second run is stopped by hand: its results are cleared, none come in later, and the 0
    // follows the two starts.
    expect([results(), sent()]).toEqual([[], [1, 1, 0]]);
  });

  test("a result that doesn't come loses its spinner, and is still taken until the run is stopped", async () => {
    const { phone, gateway, tap, results, sent } = await openCheck();
    const spinners = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length;
    await tap("开始检测");
    // Silences the simulated gateway, so that the results come just from the reports made here.
    gatewayOf(gateway).stopCheck();
    await phone.pass(50_000);
    gateway.report({ RouterDelay: 5 });
    await phone.pass(50_000);
    // After 100 seconds the three checks without a result still spin; at 115 seconds none does.
    // The run itself goes on, as "停止检测" is still offered and no 0 was sent.
    expect(spinners()).toBe(3);
    await phone.pass(15_000);
    expect([spinners(), phone.sees("停止检测"), sent()]).toEqual([0, true, [1]]);
    gateway.report({ CloudDelay: 7 });
    await phone.pass(1000);
    expect(results()).toEqual(["路由器延迟 5ms", "云端延迟 7ms"]);
    await phone.pass(60_000);
    await tap("停止检测", "开始检测");
    // A new run waits for all four again, including the two that had results.
    expect(spinners()).toBe(4);
  });

  test("two quick taps start it once", async () => {
    const { phone, results, sent } = await openCheck();
    // The answer is held back so that the second tap falls while the start is still under way.
    const slow = phone.hold(SWITCH);
    await phone.tap("开始检测");
    await phone.tap("开始检测");
    slow.release();
    await phone.pass(2000);
    expect([sent(), phone.sees("停止检测"), results().length]).toEqual([[1], true, 1]);
  });

  test("a double tap doesn't stop it, however quick the answer", async () => {
    const { phone, sent } = await openCheck();
    await phone.doubleTap("开始检测", "停止检测");
    expect([sent(), phone.sees("丢包率检测中...")]).toEqual([[1], true]);
  });

  test("a stop that is answered after the last result starts nothing", async () => {
    const { phone, tap } = await openCheck();
    await tap("开始检测");
    const slow = phone.hold(SWITCH);
    await tap("停止检测");
    // Long enough for the last result to come in and end the run while the stop is unanswered.
    // When that answer arrives, the page must still offer a start.
    await phone.pass(6000);
    slow.release();
    await phone.pass(100);
    expect(phone.sees("开始检测")).toBe(true);
  });

  test("leaving doesn't stop it; a failed list and a refused start are told", async () => {
    const { phone, tap, sent } = await openCheck();
    phone.answer(CHECKS, REFUSED);
    await tap("开始检测", "返回", "丢包率", "加载失败 重新加载");
    // Neither leaving nor coming back sent a 0. The refused list was loaded at the second try, so
    // the checks are shown again.
    expect([sent(), phone.sees("云端延迟")]).toEqual([[1], true]);
    phone.answer(SWITCH, { code: 9201, message: "设备离线" });
    await tap("开始检测");
    expect([phone.toasts, phone.sees("开始检测")]).toEqual([["设备离线"], true]);
  });
});
