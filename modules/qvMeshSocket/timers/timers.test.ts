/*
 * Drives the app through a simulated phone and home: tests tap and read what the screen shows,
 * then compare the requests, the toasts and the schedules held by the simulated cloud. openSocket
 * sets up each test with a fixed clock, so that times and remaining minutes can be stated exactly.
 * Answers can be refused or held back per route to act out failures and overlapping actions. The
 * order of such calls matters, since a prepared answer goes to the next request on its route.
 */
import { startPhone } from "../../../simulator/driver";
import { clockJob } from "../../../simulator/home/timers";
import type { ScheduleBody } from "../../kit/schedule/record";

const LIST = "GET /v3/schedule/:iotId/schedules";
const ADD = "POST /v2/schedule/:iotId/schedules";
const EDIT = "PUT /v2/schedule/:iotId/schedules/:scheduleId";
const DELETE = "DELETE /v1/schedule/:iotId/schedules/:scheduleId";
const TIP = "GET /v1/schedule/:iotId/offlineScheduleTips";
const CONFLICT = "将会自动关闭其他定时，是否开启?";
const REFUSED = { code: 400, message: "" };
const MINUTE = 60_000;

const element = "PowerSwitch";
/**
 * Two jobs over the same days, on at 08:00 and off at 22:00; status 0 makes one that is listed but
 * not enabled.
 */
const clockTimer = (days = [1, 3], status = 1): ScheduleBody => ({
  scheduleType: 2,
  scheduleName: "洗衣",
  status,
  jobList: [clockJob(element, "08:00", days, 1), clockJob(element, "22:00", days, 0)],
});
const countDown = (secondTime = 600, status = 1): ScheduleBody => ({
  scheduleType: 4,
  status,
  jobList: [{ secondTime, jobParam: { element, onoff: 0 } }],
});

/** The panel of a socket that is on, on a Monday at six in the morning. */
async function openSocket(...schedules: ScheduleBody[]) {
  const phone = await startPhone();
  jest.setSystemTime(new Date(2037, 0, 5, 6));
  const socket = phone.home.device("洗衣机插座");
  // Schedules go into the cloud before the panel opens, so its first load can find them. Tests
  // pick them from saved() by this order.
  for (const schedule of schedules) phone.world.schedules.add(socket, schedule);
  await phone.open("qvMeshSocket", { iotId: socket.iotId, elementIdentifier: element });
  const tap = phone.tapSlowly;
  return {
    phone,
    socket,
    tap,
    saved: () => phone.world.schedules.of(socket).map(({ record }) => record),
    isOn: () => socket.properties.get(element) === 1,
    async setTime(card: string, hour: number, min: number) {
      await tap(card);
      await phone.set("小时", hour);
      await phone.set("分钟", min);
      await tap("确定");
    },
  };
}

describe("clock timers", () => {
  test("one is named, given times and days, listed, and switches the socket", async () => {
    const { phone, tap, setTime, isOn } = await openSocket();
    await tap("定时", "定时");
    expect(phone.sees("您还未创建定时")).toBe(true);
    await tap("去创建", "名称");
    await phone.press("确认", "");
    await tap("名称");
    await phone.press("确认", "洗衣");
    await setTime("开启时间", 7, 5);
    await setTime("关闭时间", 6, 30);
    await tap("自定义", "确定", "周三", "周一", "确定");
    expect(phone.sees("重复：周一,周三")).toBe(true);
    await phone.tap("保存");
    await phone.pass(1000);

    // Days are sent in the order they were ticked, Wednesday before Monday, though the screen
    // sorts them. The body has no status, which body() sets for countdowns only.
    expect(phone.requests(ADD).map(({ body }) => body)).toEqual([
      {
        scheduleType: 2,
        scheduleName: "洗衣",
        jobList: [clockJob(element, "07:05", [3, 1], 1), clockJob(element, "06:30", [3, 1], 0)],
      },
    ]);
    // The toasts follow the steps above: the empty name, the confirmation without a ticked day,
    // then the save.
    expect(phone.toasts).toEqual(["名称不可以为空", "请先勾选时间", "添加成功"]);
    expect(phone.sees("07:05 开启06:30 关闭")).toBe(true);
    await tap("返回");
    // The off time comes first, at 06:30. A little of the half hour since 06:00 is gone, so 29
    // whole minutes remain.
    expect(phone.sees("29分钟关闭")).toBe(true);
    await phone.pass(30 * MINUTE);
    expect([isOn(), phone.value("开关")]).toEqual([false, false]);
    // 30 plus 35 minutes take the clock from six past 07:05, when the on job is due.
    await phone.pass(35 * MINUTE);
    expect(isOn()).toBe(true);
  });

  test("what can't run is not sent, and a refused save keeps all inputs", async () => {
    const { phone, tap, setTime } = await openSocket();
    await tap("定时", "定时", "添加定时", "保存");
    // an untouched picker takes the present time
    await tap("开启时间", "确定");
    await setTime("关闭时间", 6, 0);
    await tap("保存");
    expect(phone.requests(ADD)).toEqual([]);
    await setTime("关闭时间", 9, 0);
    phone.answer(ADD, REFUSED);
    await tap("周末", "保存");
    expect(phone.toasts).toEqual(["请选择一个开启时间或者关闭时间", "定时时间不可以重合", "添加失败"]);
    expect(["06:00", "09:00", "重复：周末"].filter((text) => !phone.sees(text))).toEqual([]);
    expect(phone.loading).toBeUndefined();
  });

  test("a timer that only switches off is edited as one, and deleted after a question", async () => {
    const offOnly = { ...clockTimer(), jobList: [clockJob(element, "22:00", [0], 0)] };
    const { phone, tap, saved } = await openSocket(offOnly);
    await tap("定时", "定时", "22:00 关闭");
    expect(phone.in("开启时间").texts).toContain("请设置");
    // Tuesday is ticked but the days page is left by the back button, so the timer is saved with
    // its days as they were.
    await tap("自定义", "周二", "返回", "保存");
    expect(saved()).toMatchObject([offOnly]);
    expect(phone.requests(EDIT)).toHaveLength(1);

    await tap("洗衣", "删除定时", "取消");
    expect(saved()).toHaveLength(1);
    await tap("删除定时", "确认");
    expect([saved(), phone.toasts.at(-1), phone.sees("您还未创建定时")]).toEqual([[], "删除成功", true]);
  });

  test("with every day unticked, nothing is saved", async () => {
    const { phone, tap } = await openSocket(clockTimer());
    await tap("定时", "定时", "洗衣", "自定义", "周一", "周三", "返回", "保存");
    expect([phone.toasts, phone.requests(EDIT)]).toEqual([["请先勾选时间"], []]);
  });

  test("enabling one asks while a countdown runs, disabling never does", async () => {
    const { phone, tap, saved } = await openSocket(clockTimer([1], 0), countDown());
    await tap("定时", "定时", "开关");
    // The question is put while the saving indicator is up, so both are seen together.
    expect([phone.dialog?.message, phone.loading]).toEqual([CONFLICT, "正在保存"]);
    await tap("取消");
    expect([phone.requests(EDIT), phone.loading, phone.toasts]).toEqual([[], undefined, []]);

    const listed = saved()[0];
    await tap("开关", "确认");
    expect(phone.requests(EDIT)[0]!.body).toEqual({ ...listed, status: 1 });
    // The countdown is disabled by the cloud as a result of the enabling.
    expect([phone.value("开关"), saved()[1]!.status]).toEqual([true, 0]);
    await tap("开关");
    expect([phone.value("开关"), phone.toasts]).toEqual([false, ["编辑成功", "编辑成功"]]);
  });

  test("the indicator closes with the page when its question is never answered", async () => {
    const { phone, tap } = await openSocket(clockTimer([1], 0), countDown());
    await tap("定时", "定时", "开关");
    await phone.back();
    await phone.pass(1000);
    expect(phone.loading).toBeUndefined();
    // The dialog outlives the page, but its promise was settled as false when the visit ended, so
    // this late yes does nothing.
    await tap("确认");
    expect(phone.requests(EDIT)).toEqual([]);
  });

  test("a list that failed to load says so, and can be loaded again", async () => {
    const { phone, tap } = await openSocket(clockTimer());
    phone.answer(LIST, REFUSED);
    await tap("定时", "定时");
    // A failed load must not pass for an empty list, which would offer to create a first timer.
    expect([phone.sees("加载失败"), phone.sees("去创建")]).toEqual([true, false]);
    await tap("重新加载");
    expect(phone.sees("08:00 开启22:00 关闭")).toBe(true);
  });
});

describe("the countdown", () => {
  test("is started, runs out, switches the socket and closes its page", async () => {
    const { phone, tap, isOn } = await openSocket();
    await tap("定时", "倒计时");
    expect(phone.sees("1分钟后开启")).toBe(true);
    await phone.set("分钟", 0);
    await tap("启动");
    await phone.set("分钟", 2);
    await tap("开启", "关");
    expect(phone.sees("2分钟后关闭")).toBe(true);
    await phone.tap("启动");
    // 2 minutes become 120 seconds; a timer without a name takes its kind's title.
    expect(phone.requests(ADD).map(({ body }) => body)).toEqual([{ ...countDown(120), scheduleName: "倒计时" }]);
    expect(phone.toasts).toEqual(["倒计时时间不能为 0", "保存成功"]);

    await phone.pass(MINUTE);
    // 60 of 120 seconds are left, hence 50.
    expect([phone.sees("00:01:00"), phone.value("倒计时"), isOn()]).toEqual([true, 50, true]);
    await phone.pass(MINUTE + 1000);
    expect([phone.route.name, isOn(), phone.sees("去设置")]).toEqual(["MeshSocketDetailPage", false, true]);
  });

  test("one that has run is written anew, after a question if clock timers are enabled", async () => {
    const { phone, tap, saved } = await openSocket(countDown(600, 0), clockTimer());
    await tap("定时", "倒计时", "启动");
    expect([phone.dialog?.message, phone.loading]).toEqual([CONFLICT, "保存倒计时"]);
    await tap("确认");
    // The old countdown's record is reused, now with 60 seconds for the one minute at which the
    // editor opens, and the clock timer is disabled.
    expect(saved()).toMatchObject([{ status: 1, jobList: [{ secondTime: 60 }] }, { status: 0 }]);
    await tap("返回");
    expect(phone.route.name).toBe("MeshSocketDetailPage");
  });

  test("a call takes the question away as refused, so the page can be used again after it", async () => {
    const { phone, tap, saved } = await openSocket(countDown(600, 0), clockTimer());
    await tap("定时", "倒计时", "启动");
    const { iotId } = phone.lock("入户门锁").device;
    await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage", iotId, pushTime: Date.now() });
    // The call closes the dialog without an answer. onceClosed turns that into a no; otherwise the
    // save would wait forever and leave its indicator up.
    expect(phone.dialog).toBeUndefined();
    await tap("挂断");
    expect([phone.front, phone.loading, saved()[0]?.status]).toEqual(["qvMeshSocket", undefined, 0]);
  });

  test("a running one is found by its element, shows its day, and is cancelled after a question", async () => {
    // 19 hours after six in the morning is one o'clock the next day.
    const { phone, tap, saved } = await openSocket(countDown(19 * 3600));
    expect(new Set(phone.requests(LIST).map(({ query }) => query.elementIdentifier))).toEqual(new Set([element]));
    await tap("定时", "倒计时");
    expect(phone.sees("后一天 01:00:00 执行")).toBe(true);
    phone.answer(DELETE, REFUSED);
    await tap("取消", "确认");
    expect([phone.route.name, phone.toasts]).toEqual(["CountDownDetailPage", ["删除失败"]]);
    await tap("取消", "确认");
    expect([saved(), phone.sees("去设置")]).toEqual([[], true]);
  });

  test("no second one is made while it is unknown whether one runs", async () => {
    const { phone, socket, tap } = await openSocket(countDown());
    await tap("返回");
    // After a refused load the list is as empty as with no countdown at all, but that must not
    // lead to the editor.
    phone.answer(LIST, REFUSED);
    await phone.open("qvMeshSocket", { iotId: socket.iotId, elementIdentifier: element });
    await tap("定时", "倒计时");
    expect(phone.route.name).toBe("CountDownDetailPage");
  });

  test("nor when the list was known before the start, and has failed to load since", async () => {
    const { phone, tap } = await openSocket();
    await tap("定时", "倒计时");
    phone.answer(LIST, { code: 200, result: [] }); // the conflict test
    // The refusals meet the loads after the save, the first being getCountDown in addCountTime.
    for (let loads = 0; loads < 2; loads++) phone.answer(LIST, REFUSED);
    await tap("启动", "返回", "定时", "倒计时");
    expect(phone.route.name).toBe("CountDownDetailPage");
  });

  test("nor when another phone has started one while the socket's page was open", async () => {
    const { phone, socket, tap } = await openSocket();
    // Added without the app's doing, so the list it loaded on opening doesn't contain it.
    phone.world.schedules.add(socket, countDown());
    await tap("定时", "倒计时");
    expect(phone.route.name).toBe("CountDownDetailPage");
  });

  test("nor by an editor that was opened while the start before it was under way", async () => {
    const { phone, tap, saved } = await openSocket();
    await tap("定时", "倒计时");
    const late = phone.holdNext(LIST); // the conflict test
    // The first editor is closed while its save still waits, and the second opens before any
    // countdown exists. Once released, the first save goes through with the draft it read before.
    await tap("启动", "返回", "定时", "倒计时");
    late.release();
    await phone.pass(1000);
    await phone.set("分钟", 5);
    await tap("启动");
    // save() finds the first countdown in countDownTime and overwrites it with 5 minutes, 300
    // seconds.
    expect(saved()).toMatchObject([{ jobList: [{ secondTime: 300 }] }]);
  });

  test("without a fresh tip after the start, the socket's page shows instead of another timer's", async () => {
    const { phone, tap } = await openSocket(clockTimer());
    await tap("定时", "倒计时", "启动");
    // Set only now, with the question still open, so that it meets the tip asked for after the
    // save.
    phone.answer(TIP, REFUSED);
    await tap("确认");
    expect([phone.route.name, phone.toasts]).toEqual(["MeshSocketDetailPage", ["保存成功"]]);
  });

  test("on return to the app it takes the cloud's time, and closes when the countdown is gone", async () => {
    const { phone, socket, tap, saved } = await openSocket(countDown());
    await tap("定时", "倒计时");
    // 90,500 ms minus a system time of 0 is 90.5 seconds, rounded up to 00:01:31 instead of the 10
    // minutes it was started with.
    const result = { scheduleId: saved()[0]!.scheduleId, systemTime: 0, scheduleTime: 90_500, delayDuration: 600 };
    phone.answer(TIP, { code: 200, result });
    phone.foreground();
    await phone.pass(100);
    expect(phone.sees("00:01:31")).toBe(true);

    phone.world.schedules.add(socket, clockTimer());
    await phone.pass(1000);
    phone.foreground();
    await phone.pass(1000);
    expect(phone.route.name).toBe("MeshSocketDetailPage");
  });
});

test("a cycle timer is listed and saved as it is; a new one has no phases", async () => {
  const phase = (cycleTime: number, onoff: number) => ({ cycleTime, cycleCount: 3, jobParam: { element, onoff } });
  // The way through the editor's times keeps the phases: 3600 seconds become 01:00 and then 3600
  // again; 1800 go by way of 00:30.
  const cycle = { scheduleType: 3, scheduleName: "通风", jobList: [phase(3600, 1), phase(1800, 0)] };
  const { phone, tap } = await openSocket(cycle);
  await phone.navigate("TimingListPage", { timeType: 3 });
  await tap("开 1小时, 关 30分钟", "保存", "添加定时", "保存");
  expect(phone.requests(EDIT).map(({ body }) => body)).toEqual([cycle]);
  expect(phone.toasts).toEqual(["保存成功", "循环定时开启时间不能为 0"]);
});
