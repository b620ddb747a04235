/*
 * Plays the timer pages of a switch's key on a simulated phone, and checks what the user sees, the
 * toasts and the requests that go out. `openTimers` seeds the schedules and opens the list; the
 * tests then tap by label, hold or replace the answer to a request pattern, and let time pass. A
 * held request stays open until its `release`, which lets a test look at the moments in between.
 * The toasts add up over a whole test.
 */
import { startPhone } from "../../../../simulator/driver";
import { clockJob } from "../../../../simulator/home/timers";
import { defineBundle } from "../../../base/bundle/defineBundle";
import type { BundleName } from "../../../base/constant/bundleNames";
import { bundles } from "../../../bundles";
import { WEEK } from "../../../base/util/days";
import type { ScheduleJob } from "../record";
import { keyTimerPages, keyTimerStores } from "./keyTimers";

const LIST = "GET /v2/schedule/:iotId/schedules";
const ADD = "POST /v2/schedule/:iotId/schedules";
const EDIT = "PUT /v2/schedule/:iotId/schedules/:scheduleId";
const DELETE = "DELETE /v1/schedule/:iotId/schedules/:scheduleId";
/**
 * The message is empty on purpose: a message of the cloud's own would take the place of the app's
 * failure text in the toast.
 */
const REFUSED = { code: 400, message: "" };

const element = "PowerSwitch_2";

/** The timer list of a switch's second key, on a Monday at six in the morning. Its first key has a timer too. */
async function openTimers(jobs: ScheduleJob[] = [], bundle: BundleName = "ZeroFire") {
  const phone = await startPhone();
  jest.setSystemTime(new Date(2037, 0, 5, 6));
  const wallSwitch = phone.home.device("玄关开关");
  // The first key's timer at 12:00 is the counter-check: a list that ignored the element would
  // show it.
  for (const job of [clockJob("PowerSwitch_1", "12:00", [0], 0), ...jobs])
    phone.world.schedules.add(wallSwitch, { scheduleType: 1, scheduleName: "", jobList: [job] });
  await phone.open(bundle, { iotId: wallSwitch.iotId, elementIdentifier: element });
  // `ZeroFire` needs a tap to reach the list; the other bundle used below has it as its first
  // page.
  if (bundle === "ZeroFire") await phone.tap("定时");
  const tap = phone.tapSlowly;
  return { phone, wallSwitch, tap, sent: (pattern: string) => phone.requests(pattern).map(({ body }) => body) };
}

test("a new timer starts at half past eight with the chosen action, and switches its key at that time", async () => {
  const { phone, wallSwitch, tap, sent } = await openTimers();
  expect([phone.sees("暂无数据"), phone.sees("12:00")]).toEqual([true, false]);
  await tap("去创建", "开");
  // Holding the request makes the second tap on confirm fall into a running save. One body is
  // expected below, so that tap must send nothing.
  const saving = phone.hold(ADD);
  await phone.tap("确定");
  await phone.tap("确定");
  expect(phone.loading).toBe("正在保存");
  saving.release();
  await phone.pass(1000);
  expect(sent(ADD)).toEqual([{ scheduleType: 1, scheduleName: "", jobList: [clockJob(element, "08:30", [0], 1)] }]);
  expect([phone.toasts, phone.in("08:30").texts]).toEqual([["添加成功"], ["08:30", "仅一次 开"]]);

  // From six o'clock, two hours lead to just after 08:00, before the timer is due, and the third
  // hour passes 08:30.
  await phone.pass(2 * 3_600_000);
  expect(wallSwitch.properties.get(element)).toBe(0);
  await phone.pass(3_600_000);
  expect(wallSwitch.properties.get(element)).toBe(1);
});

test("an edit changes only what was touched, and a refused one keeps it", async () => {
  const { phone, tap, sent } = await openTimers([clockJob(element, "21:15", [7, 6], 0)]);
  await tap("周末 关");
  expect([phone.sees("编辑定时"), phone.sees("重复：周末"), phone.value("自定义")]).toEqual([true, true, true]);
  await phone.set("分钟", 40);
  // Only the next edit is refused; the one after it goes through.
  phone.answer(EDIT, REFUSED);
  await tap("动作", "开", "确定");
  // Waits out the pause of the confirm button, which would swallow the second tap.
  await phone.pass(3000);
  await tap("确定");
  // Index 1 is the try after the refusal. It must still carry minute 40 and the new action, with
  // the days in their given order, 7 before 6.
  expect(sent(EDIT)[1].jobList).toEqual([clockJob(element, "21:40", [7, 6], 1)]);
  expect([phone.toasts, phone.sees("周末 开")]).toEqual([["添加失败", "添加成功"], true]);
});

test("the day of a single run is no custom day", async () => {
  const { phone, tap, sent } = await openTimers([clockJob(element, "21:15", [0], 1)]);
  // Day 0 is filtered out of the ticks when the editor starts, so this confirm finds none and the
  // page of days stays open.
  await tap("21:15", "自定义", "确定");
  expect([phone.route.name, phone.toasts]).toEqual(["TimingCondition", ["请先勾选时间"]]);
  // Ticked as Wednesday, then Monday: the days are sent in that order, but shown sorted.
  await tap("周三", "周一", "确定", "确定");
  expect(sent(EDIT)[0].jobList[0].days).toEqual([3, 1]);
  expect(phone.sees("周一,周三 开")).toBe(true);
});

test("with every day unticked nothing is saved; another repeat forgets the ticks", async () => {
  const { phone, tap, sent } = await openTimers([clockJob(element, "21:15", [2], 1)]);
  // While the custom repeat is chosen an untick counts without a confirm, so going back leaves no
  // day and the save is refused.
  await tap("21:15", "自定义", "周二", "返回", "确定");
  expect([phone.toasts, sent(EDIT)]).toEqual([["请先勾选时间"], []]);
  await tap("自定义", "周五", "确定", "每天", "自定义");
  expect(phone.value("周五")).toBe(false);
});

test("a row's switch follows the cloud, and a swiped row is deleted without a question", async () => {
  const { phone, tap, sent } = await openTimers([
    clockJob(element, "07:00", WEEK, 1),
    clockJob(element, "09:00", WEEK, 0),
  ]);
  phone.answer(EDIT, REFUSED);
  await phone.in("07:00").tap("开关");
  expect(phone.in("07:00").value("开关")).toBe(true);
  await phone.in("07:00").tap("开关");
  expect(phone.in("07:00").value("开关")).toBe(false);
  expect(sent(EDIT)[1]).toMatchObject({ status: 0, scheduleType: 1, jobList: [{ triggerTime: "07:00" }] });

  // This deletes the first row, so the next "删除" can only mean the one at 09:00.
  await phone.in("07:00").tap("删除");
  phone.answer(DELETE, { code: 400, message: "定时正在执行" });
  await tap("删除");
  expect([phone.sees("07:00"), phone.sees("每天 关")]).toEqual([false, true]);
  expect(phone.toasts).toEqual(["编辑失败", "编辑成功", "删除成功", "定时正在执行"]);
});

test("a list that can't be loaded after a save says so, instead of showing the old rows", async () => {
  const { phone, tap } = await openTimers();
  // Set once the list is open, so it hits the reload after the save and not the first load. The
  // timer itself is saved, as the retry shows.
  phone.answer(LIST, REFUSED);
  await tap("添加定时", "关", "确定");
  expect([phone.sees("加载失败"), phone.sees("暂无数据")]).toEqual([true, false]);
  await tap("重新加载");
  expect(phone.sees("仅一次 关")).toBe(true);
});

test.each(["开关", "删除"])(
  "after %s, rows that can't be loaded again give way to the failure view",
  async (change) => {
    const { phone, tap } = await openTimers([clockJob(element, "07:00", WEEK, 1)]);
    phone.answer(LIST, REFUSED);
    await phone.in("07:00").tap(change);
    expect([phone.sees("加载失败"), phone.sees("07:00")]).toEqual([true, false]);
    // Holds the retry to see that the old row doesn't return before a new answer is there.
    const retry = phone.hold(LIST);
    await tap("重新加载");
    expect(phone.sees("07:00")).toBe(false);
    retry.release();
    await phone.pass(1000);
    expect(phone.sees("07:00")).toBe(change === "开关");
  },
);

test("a timer without an id, which nothing could change, is not listed", async () => {
  const { phone, tap } = await openTimers();
  const timerAt = (time: string, scheduleId: string | null) => ({
    scheduleId,
    jobList: [clockJob(element, time, WEEK, 1)],
  });
  // The first load is already over, so the list is left and opened again to get the prepared
  // answer.
  await tap("返回");
  phone.answer(LIST, { code: 200, result: [timerAt("07:00", null), timerAt("09:00", "1")] });
  await tap("定时");
  expect([phone.sees("07:00"), phone.sees("09:00")]).toEqual([false, true]);
});

test("a save that ends after the user has left neither closes nor changes the next editor", async () => {
  const { phone, tap } = await openTimers([clockJob(element, "21:15", [2], 1)]);
  // The save is still open when its editor is left and another timer's editor is opened. It must
  // leave that one alone, yet the new timer has to be in the list afterwards.
  const saving = phone.hold(ADD);
  await tap("添加定时", "关", "确定", "返回", "21:15");
  saving.release();
  await phone.pass(1000);
  expect([phone.sees("重复：周二"), phone.loading]).toEqual([true, undefined]);
  await tap("返回");
  expect(phone.sees("仅一次 关")).toBe(true);
});

test("a bundle can have plainer rows, and the loading view in place of the indicators", async () => {
  const options = { asksByQuery: true, hidesAction: true, spellsWeek: true, hasNoIndicators: true };
  const stores = { keyTimers: keyTimerStores(options) };
  const bundle = defineBundle({ firstPage: "TimingListPage", pages: keyTimerPages, stores });
  jest.spyOn(bundles, "GatewayScreenPanel", "get").mockReturnValue(bundle);
  const { phone } = await openTimers([clockJob(element, "07:00", WEEK, 1)], "GatewayScreenPanel");
  expect(phone.seesExactly("周一,周二,周三,周四,周五,周六,周日")).toBe(true);
  // Here the element must travel as a query object, with no question mark in the path.
  expect(phone.requests(LIST)).toMatchObject([
    { path: expect.not.stringContaining("?"), query: { elementIdentifier: element } },
  ]);
  // With the reload held, the rows are gone and no indicator text shows, as the loading view
  // stands in for both.
  phone.hold(LIST);
  await phone.tap("开关");
  expect([phone.sees("07:00"), phone.loading]).toEqual([false, undefined]);
});
