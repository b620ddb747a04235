/*
 * Checks the simulated phone itself: what it reports as visible, how held fingers and held answers
 * behave, how dialogs close, and what time does while the app sleeps. Tests start their own phone,
 * most through `openLamp`, and let simulated time pass explicitly. The requests sent and the
 * home's properties serve as evidence.
 */
import { startPhone } from "./driver";
import { motorOf } from "./home/Motor";

const RECORD = "GET /v3/devices/:iotId/purpose";
const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";

/**
 * Leaves the lamp's panel in front, above the "mine" bundle, with brightness at 500 and a second
 * gone by.
 */
async function openLamp({ online = true } = {}) {
  const phone = await startPhone();
  const lamp = phone.home.device("客厅灯");
  lamp.report({ PowerSwitch: 1, BrightValue: 500 });
  lamp.setOnline(online);
  await phone.open("mine");
  await phone.open("SingleLamp", { iotId: lamp.iotId });
  await phone.pass(1000);
  return { phone, lamp };
}

test("the front route, its whole texts, and a page opened above it", async () => {
  const { phone, lamp } = await openLamp();
  // "客厅" is only a part of "客厅灯", so it is seen but not as a whole text.
  expect([phone.sees("客厅"), phone.seesExactly("客厅"), phone.seesExactly("客厅灯")]).toEqual([true, false, true]);
  await phone.navigate("SingleLampMorePage", { from: "test" });
  // `navigate` was given only `from`; `iotId` comes from the parameters with which the bundle was
  // opened.
  expect(phone.route).toMatchObject({ name: "SingleLampMorePage", params: { iotId: lamp.iotId, from: "test" } });
  expect(phone.texts).toContain("更多设置");
  expect(phone.texts).not.toContain("明亮");
});

test("a finger stays on a slider while time passes", async () => {
  const { phone, lamp } = await openLamp();
  const finger = await phone.touch("亮度");
  await finger.slideTo(80);
  // This report arrives under the finger and must not move the slider from 80. Lifting then writes
  // 800, as the property counts ten to each step of the slider.
  lamp.report({ BrightValue: 10 });
  await phone.pass(3000);
  expect(phone.value("亮度")).toBe(80);
  await finger.lift();
  expect(lamp.properties.get("BrightValue")).toBe(800);
});

test("a held button is pressed when the finger lifts, and not when it is taken away", async () => {
  const { phone } = await openLamp();
  await (await phone.touch("开关")).takeAway();
  const finger = await phone.touch("开关");
  // The one request so far was made by opening the panel. The touch taken away wrote nothing, nor
  // does the second while it is still down.
  expect(phone.sequence(RECORD, WRITE)).toEqual([RECORD]);
  await finger.lift();
  expect(phone.sequence(RECORD, WRITE)).toEqual([RECORD, WRITE]);
});

test("a held answer of the host's is overtaken by the next", async () => {
  const { phone, lamp } = await openLamp({ online: false });
  const { Qvmesh } = (require("react-native") as typeof import("react-native")).NativeModules;
  const answered: number[] = [];
  // Holds the answer to one call only: the first waits while the second comes through, hence 2
  // before 1.
  const first = phone.holdNext("Qvmesh.setDeviceProperties");
  for (const BrightValue of [1, 2])
    Qvmesh.setDeviceProperties(lamp.deviceName, { BrightValue }).then(() => answered.push(BrightValue));
  await phone.pass(100);
  first.release();
  await phone.pass(100);
  expect(answered).toEqual([2, 1]);
});

test("equal rows are told apart by their place", async () => {
  // The renaming gives two devices the same name, so text alone can't tell their rows apart.
  const phone = await startPhone({ home: (home) => home.device("主卧吊灯").rename("客厅灯") });
  await phone.open("main");
  await phone.tap("设备");
  expect(phone.count("客厅灯")).toBe(2);
  await phone.nth(1).tap("客厅灯");
  // Skips the first match: row 1, counted from 0, must belong to the second device of that name.
  const [, second] = phone.home.devices.filter(({ nickName }) => nickName === "客厅灯");
  expect(phone.requests(WRITE).map(({ params }) => params.iotId)).toEqual([second!.iotId]);
});

test.each(["back", "tapOutside"] as const)(
  "%s closes a prompt without an answer, and leaves an alert",
  async (leave) => {
    const { phone } = await openLamp();
    const press = jest.fn();
    const dialog = { title: "", message: "", buttons: [{ text: "确定", press }] };
    phone.screen.show({ ...dialog, kind: "alert" });
    phone.screen.show({ ...dialog, kind: "prompt" });
    // The prompt lies over the alert and goes first. The tap after it meets the alert, which
    // stays, and no button's `press` has run.
    await phone[leave]();
    await phone.tapOutside();
    expect([phone.front, phone.dialog?.kind, press.mock.calls]).toEqual(["SingleLamp", "alert", []]);
  },
);

test("while the phone sleeps, the program's timers wait for its return, and the home goes on", async () => {
  const phone = await startPhone();
  const curtain = phone.home.device("主卧窗帘");
  const ran: string[] = [];
  const note = (timer: string) => () => ran.push(timer);
  phone.background();
  setInterval(note("interval"), 1000);
  setTimeout(note("due"), 1500);
  const stopped = setTimeout(note("stopped"), 1500);
  // Falls due half a second after the phone comes back, since the sleep lasts 3,600,000 ms.
  setTimeout(note("later"), 3_600_500);
  motorOf(curtain).pull("open");
  await phone.pass(3_600_000);
  // An hour has passed without one timer of the program running, yet the curtain has opened fully.
  expect([ran, curtain.properties.get("CurtainPosition")]).toEqual([[], 100]);
  phone.foreground();
  // Cleared after the return but before time moves on, so an overdue timer can still be cancelled.
  clearTimeout(stopped);
  await phone.pass(20);
  // The interval missed thousands of turns but makes up for them with a single run.
  expect(ran).toEqual(["interval", "due"]);
  await phone.pass(980);
  // One second after the return: "later" came at 500 ms, the interval's next regular turn at 1000.
  expect(ran).toEqual(["interval", "due", "later", "interval"]);
});
