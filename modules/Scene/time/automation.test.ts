/*
 * Checks when automations run and how their times are edited, on a simulated home and clock. The
 * first tests move the clock or report sensor values and see whether a socket was switched on; the
 * later ones tap through the time pages and compare the conditions that the scene ends up with.
 * The last one covers the wording of repeats. The clock tests share a setup that starts on a
 * Monday at midnight, and they must move forward in time from there.
 */
import dayjs from "dayjs";
import { runInAction } from "mobx";
import type { SceneOptions } from "../../../simulator/home/Scene";
import { at, between, setTo, whenAlarmed } from "../../../simulator/home/sceneItems";
import { type Named, savesOf, startInApp, startWithScene, tickDevices } from "../../../simulator/sceneDriver";
import { dealWeekNumberToText } from "./repeat";

const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** An automation that switches a socket on, at the start of a week. Days count from 1 for its Monday. */
async function startAutomation(content: (named: Named) => Partial<SceneOptions>) {
  // The given content is spread last, so a test can replace the action or the mode as well as add
  // conditions.
  const started = await startWithScene((named) => ({
    mode: 3,
    actions: [setTo(named("热水器插座"), "PowerSwitch", 1)],
    ...content(named),
  }));
  const { phone, scene } = started;
  const socket = phone.home.device("热水器插座");
  // The socket's own schedules are removed, since they could switch it on and look like a run of
  // the automation.
  phone.world.schedules.remove(...phone.world.schedules.of(socket));
  // Monday of the following week lies ahead whatever today is, so the clock can be moved to it.
  const monday = dayjs().add(1, "week").day(1).startOf("day");
  // Passes the time between now and the given moment: day 3 at "12:00" is Wednesday noon. Calls
  // must therefore come in order of time.
  const until = (day: number, clock: string) =>
    phone.pass(dayjs(`${monday.add(day - 1, "day").format("YYYY-MM-DD")} ${clock}`).diff());
  await until(1, "00:00");
  runInAction(() => (scene.isOn = true));
  /** Since it was last asked. */
  const hasRun = async () => {
    // The wait gives the run time to reach the socket. Switching it off again afterwards makes the
    // next call report later runs only.
    await phone.pass(200);
    const isOn = socket.properties.get("PowerSwitch") === 1;
    socket.write({ PowerSwitch: 0 });
    return isOn;
  };
  // Clears whatever state the socket had before the test began.
  await hasRun();
  const door = phone.home.device("入户门");
  const runsAtDoor = () => {
    // Going through 0 first makes the 1 a change, whatever the door reported before.
    for (const DoorStatus of [0, 1]) door.report({ DoorStatus });
    return hasRun();
  };
  return { ...started, door, until, hasRun, runsAtDoor };
}

// Each row has the kind, the days that are sent and the days that must fire. The statutory kinds
// send all seven days and the simulated cloud narrows them down; a custom timer without days fires
// on none.
test.each([
  ["custom", [2, 7], [2, 7]],
  ["custom", [], []],
  ["workdays", WEEK, [1, 2, 3, 4, 5]],
  ["holidays", WEEK, [6, 7]],
])("a timer of the kind %s with the days %j fires on %j", async (type, days, fired) => {
  const { until, hasRun } = await startAutomation(() => ({ conditions: [at("07:00", days, type)] }));
  // The minute before is checked too, so a run that comes early isn't taken for the one at 07:00.
  for (const day of WEEK) {
    await until(day, "06:59");
    expect(await hasRun()).toBe(false);
    await until(day, "07:00");
    expect([day, await hasRun()]).toEqual([day, fired.includes(day)]);
  }
});

// A range past midnight belongs to the day it starts on. From 22:00 to 06:00 on Tuesdays,
// Wednesday 05:00 still runs, whereas Tuesday 05:00 is the tail of Monday's range and doesn't.
test.each<[string, string, ...[number, string, boolean][]]>([
  ["08:00", "18:00", [2, "07:59", false], [2, "08:00", true], [2, "18:01", false], [3, "12:00", false]],
  [
    "22:00",
    "06:00",
    [2, "05:00", false],
    [2, "12:00", false],
    [2, "23:00", true],
    [3, "05:00", true],
    [3, "23:00", false],
  ],
])("an automation for Tuesdays from %s to %s stays still at other times", async (from, to, ...openings) => {
  const { until, runsAtDoor } = await startAutomation((named) => ({
    conditions: [whenAlarmed(named("入户门")), between(from, to, { repeat: [2] })],
  }));
  for (const [day, clock, runs] of openings) {
    await until(day, clock);
    expect([day, clock, await runsAtDoor()]).toEqual([day, clock, runs]);
  }
});

test("a sensor sets an automation off when it changes and reaches the cloud, and only while that is enabled", async () => {
  const { scene, door, hasRun, runsAtDoor } = await startAutomation((named) => ({
    conditions: [whenAlarmed(named("入户门"))],
  }));
  expect(await runsAtDoor()).toBe(true);
  // The door already stands at 1, so this report is no change and must not set anything off.
  door.report({ DoorStatus: 1 });
  expect(await hasRun()).toBe(false);
  door.setOnline(false);
  expect(await runsAtDoor()).toBe(false);
  door.setOnline(true);
  runInAction(() => (scene.isOn = false));
  expect(await runsAtDoor()).toBe(false);
});

// The door alone is enough under rule 2. Under rule 1 the run waits for the call button, and the
// door's state from before still counts at that point.
test.each([1, 2])("by rule %d all conditions must hold, or any", async (rule) => {
  const { phone, hasRun, runsAtDoor } = await startAutomation((named) => ({
    rule,
    conditions: [whenAlarmed(named("入户门")), whenAlarmed(named("奶奶的呼叫按钮"))],
  }));
  expect(await runsAtDoor()).toBe(rule === 2);
  phone.home.device("奶奶的呼叫按钮").raise("SOS", { StatusCode: 1 });
  expect(await hasRun()).toBe(true);
});

test("a delay holds back the rest, and a scene that would start itself doesn't loop", async () => {
  const { phone, scene, hasRun } = await startAutomation(() => ({}));
  const actions = [{ uri: "a_delay" as const, params: { minutes: "1" } }, ...scene.actions];
  // The scene's last action starts the scene itself. If that were followed, the socket would come
  // on again a minute later, within the 120 seconds that are checked last.
  scene.take({ name: "", icon: "", actions: [...actions, { uri: "a_scene", params: { sceneId: scene.id } }] });
  scene.run();
  // Each check adds 200 ms of its own: the first comes at 59.2 seconds, before the delay of one
  // minute is over, and the second after 60.
  for (const [ms, runs] of [
    [59_000, false],
    [1000, true],
    [120_000, false],
  ] as const) {
    await phone.pass(ms);
    expect(await hasRun()).toBe(runs);
  }
});

test("an automation begins with its timer, and the next one shows nothing of it", async () => {
  const phone = await startInApp();
  await phone.open("Scene");
  await phone.tap("定时");
  await phone.set("小时", 7);
  await phone.set("分钟", 30);
  expect(phone.sees("指定时间：07:30")).toBe(true);
  for (const step of ["法定工作日", "下一步", "场景名称"]) await phone.tap(step);
  await phone.press("确认", "起床");
  expect([phone.sees("选择设备"), phone.sees("设置生效时间"), phone.sees("场景图片")]).toEqual([false, false, false]);
  await tickDevices(phone, "主卧窗帘");
  for (const step of ["确认", "保存"]) await phone.tap(step);
  // The time comes from the wheels, and the statutory repeat is saved with all seven days.
  expect(savesOf(phone, "save")).toMatchObject([{ mode: 3, rule: 1, conditions: [at("07:30", WEEK, "workdays")] }]);
  expect([phone.front === "Scene", phone.home.scenes[0]!.isOn]).toEqual([false, true]);

  // A new timer must show 00:00 and every day, not the 07:30 on working days that the shared store
  // held before.
  await phone.open("Scene");
  for (const step of ["定时", "下一步"]) await phone.tap(step);
  expect(phone.texts).toEqual(expect.arrayContaining(["输入场景名称", "00:00", "每天", "添加设备"]));
  await phone.back();
  await phone.press("确认");
  expect(phone.route.name).toBe("SceneAddIntelligentPage");
});

test("a timer's page that the editor has covered begins anew as a whole, once its store has served another timer", async () => {
  const phone = await startInApp();
  await phone.open("Scene", { firstPage: "CreatChooseAutoTimePage" });
  await phone.set("小时", 8);
  // The editor opens the 08:00 timer in a second page on the same store, and then both are left.
  // The first page has no item of its own, so its caption and its wheel must both return to 0 and
  // not disagree.
  await phone.tapSlowly("下一步", "08:00", "返回", "返回");
  await phone.press("确认");
  expect([phone.route.name, phone.sees("指定时间：00:00"), phone.value("小时")]).toEqual([
    "CreatChooseAutoTimePage",
    true,
    0,
  ]);
});

test("an edited timer takes the place of the tapped one", async () => {
  const { phone, scene, edit } = await startAutomation((named) => ({
    conditions: [whenAlarmed(named("入户门")), at("07:00", [1, 3])],
  }));
  const [door] = scene.conditions;
  await edit();
  // The days go from 1,3 to 3, then 3,7, then 3,6,7, then 6,7 and at last 2,6,7. At 6,7 they equal
  // the weekend option, yet the ticks must survive for the next tap to add to them.
  for (const step of ["定时", "自定义", "每周一", "每周日", "每周六", "每周三", "每周二", "返回", "下一步", "保存"])
    await phone.tap(step);
  expect(scene.conditions).toEqual([door, at("07:00", [2, 6, 7])]);
});

test("the effective time begins as the whole day, refuses equal ends, and is replaced when it is set again", async () => {
  const { phone, scene, edit } = await startAutomation((named) => ({ conditions: [whenAlarmed(named("入户门"))] }));
  const setHour = async (row: string, hour: number, minute = 0) => {
    await phone.tap(row);
    await phone.set("小时", hour);
    await phone.set("分钟", minute);
    await phone.tap("确认");
  };
  await edit();
  await phone.tap("设置生效时间");
  expect([phone.value("全天"), phone.sees("开始时间")]).toEqual([true, false]);
  // Switching the whole day off leaves its times in place, so choosing every day matches it again
  // and turns the switch back on.
  for (const step of ["全天", "每天"]) await phone.tap(step);
  expect(phone.value("全天")).toBe(true);
  for (const step of ["下一步", "00:00-23:59", "全天"]) await phone.tap(step);
  await setHour("开始时间", 22);
  // An end equal to the start is refused with a toast, and the former end of 23:59 stays.
  await setHour("结束时间", 22);
  expect([phone.toasts, phone.sees("23:59")]).toEqual([["时间不能重合"], true]);
  await setHour("结束时间", 6, 5);
  for (const step of ["周末", "下一步", "保存"]) await phone.tap(step);
  // The whole-day range that was added first is gone: one range remains after the door, and it
  // ends on the next day.
  expect(scene.conditions.slice(1)).toEqual([between("22:00", "06:05", { repeat: [6, 7] })]);
});

// Days matching a fixed option take its name, even for a custom type. The match depends on order:
// 7,6 isn't the weekend's 6,7 and is spelled out as given. Missing days read as empty text, and a
// statutory kind ignores its days.
test.each([
  ["custom", [1, 2, 3, 4, 5], "周一到周五"],
  ["custom", [7, 6], "周日、六"],
  ["custom", null, ""],
  ["holidays", [1], "法定节假日"],
])("the repeat %s on %j reads %j", (type, days, text) => {
  expect(dealWeekNumberToText(type, days)).toBe(text);
});
