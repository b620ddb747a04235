/*
 * Runs the curtain's schedule pages on a simulated phone against a simulated home. The shared
 * block runs once for the sheer and once for the plain curtain, as they differ in row text, job
 * parameters and list query; the last test is for the sheer one alone. Each test starts at the
 * curtain, taps its way by visible texts, then checks toasts, recorded requests or the motor.
 * Answers are refused or held before the tap that sends the request.
 */
import { openedTo, PLAIN, REFUSED, SHEER, showCurtain, startAtCurtain } from "../../../../simulator/curtainDriver";
import type { Device } from "../../../../simulator/home/Device";
import type { ScheduleJob } from "../../schedule/record";

const LIST = "GET /v2/schedule/:iotId/schedules";
const ADD = "POST /v2/schedule/:iotId/schedules";
const EDIT = "PUT /v2/schedule/:iotId/schedules/:scheduleId";

/**
 * Has no `flipAngle`, so the 90° that the sheer curtain's row shows comes from the default in
 * `actionOf`.
 */
const JOB = { triggerTime: "21:05", days: [1, 3], jobParam: { element: "CurtainPosition", percent: 29, onoff: 1 } };
/**
 * Goes straight into the simulated home, without an ADD request. Kind 6 differs from the 7 that
 * the panel gives new schedules, which lets a test see that an edit keeps it.
 */
const add = (curtain: Device, jobList: ScheduleJob[] = [JOB], status = 1) =>
  curtain.home.world.schedules.add(curtain, { scheduleType: 6, status, jobList });

describe.each([
  {
    ...SHEER,
    row: "周一周三 打开29% 旋转 90°",
    angle: { flipAngle: 90 },
    query: { elementIdentifier: "CurtainPosition" },
  },
  { ...PLAIN, row: "周一 周三   打开29%", angle: {}, query: {} },
])("$name", ({ name, timing, row, angle, query }) => {
  async function openList(before?: (curtain: Device) => unknown) {
    const started = await startAtCurtain(name, { before });
    await started.phone.tap("更多");
    await started.phone.tap(timing);
    return started;
  }

  test("a saved schedule closes the curtain when its time comes, with the panel closed", async () => {
    const { phone, motor } = await openList(openedTo(80));
    await phone.tap("去创建");
    await phone.set("小时", 7);
    await phone.tap(`打开100%${name === SHEER.name ? " 旋转 90°" : ""}`);
    await phone.set("开合度", 0);
    await phone.tap("确认");
    await phone.tap("每天");
    phone.answer(ADD, REFUSED);
    await phone.tap("保存");
    expect([phone.route.name, phone.toasts]).toEqual(["TimingAction", ["保存失败"]]);
    await phone.pass(1000);
    await phone.tap("保存");

    const jobParam = { ...angle, percent: 0, element: "CurtainPosition", onoff: 0 };
    const jobList = [{ days: [1, 2, 3, 4, 5, 6, 7], triggerTime: "07:30", jobParam }];
    // Index 1 is the second save: the refused first one was recorded too.
    expect(phone.requests(ADD)[1]!.body).toEqual({ categoryId: 31, scheduleType: 7, status: 1, jobList });
    expect(phone.requests(LIST).at(-1)!.query).toEqual(query);
    expect(phone.sees("07:30")).toBe(true);
    while (phone.front !== "mine") await phone.tap("返回");
    // With all seven days set, a span of 24 hours contains 07:30 whatever the clock shows at the
    // start.
    await phone.pass(24 * 3600_000 + 6000);
    expect(motor.position).toBe(0);
  });

  test("an edit keeps kind, status and an untouched opening; custom days are sorted; deleting asks", async () => {
    const { phone } = await openList((curtain) => add(curtain, [JOB], 0));
    expect(phone.texts).toContain(row);
    await phone.tap("21:05");
    await phone.tap(row.slice(row.indexOf("打开")));
    await phone.tap("确认");
    await phone.tap("自定义");
    // Starting from days 1 and 3, the first two taps clear both, so the first "确认" only brings the
    // toast asking for a condition. Then 7 and 2 are tapped in that order, and the request must
    // carry [2, 7].
    for (const day of ["周一", "周三", "确认", "周日", "周二", "确认"]) await phone.tap(day);
    await phone.tap("保存");
    expect(phone.toasts).toEqual(["请选择定时条件", "保存成功"]);
    // A partial match, because for the sheer curtain `jobParamOf` adds a `flipAngle` that JOB
    // lacks.
    expect(phone.requests(EDIT)[0]!.body).toMatchObject({
      scheduleType: 6,
      status: 0,
      jobList: [{ ...JOB, days: [2, 7] }],
    });

    await phone.tap("21:05");
    await phone.tap("删除定时");
    await phone.tap("确认");
    expect(phone.sees("您还未创建定时")).toBe(true);
  });

  test("a switch moves at once, and after two refused presses stands as before", async () => {
    const { phone } = await openList((device) => add(device));
    // Holding the answers lets the second press happen while the first is still open.
    const answer = phone.hold(EDIT);
    phone.answer(EDIT, () => REFUSED);
    await phone.tap("开关");
    expect(phone.value("开关")).toBe(false);
    await phone.tap("开关");
    answer.release();
    await phone.pass(100);
    expect([phone.value("开关"), phone.toasts]).toEqual([true, ["修改失败", "修改失败"]]);
    // The second press starts from the wished 0, not the stored 1, and so sends 1. The first
    // refusal leaves the newer wish alone; the second removes it, and the stored 1 shows again.
    expect(phone.requests(EDIT).map(({ body }) => body)).toEqual([0, 1].map((status) => ({ status, scheduleType: 6 })));
  });

  test("records without a row count towards the ten", async () => {
    const { phone } = await openList((curtain) => {
      // Only the first has a single job and gets a row; the other nine have two jobs each, yet
      // bring the length to the limit of 10.
      for (let i = 0; i < 10; i++) add(curtain, i === 0 ? [JOB] : [JOB, JOB]);
    });
    await phone.tap("添加定时");
    expect([phone.count("21:05"), phone.toasts]).toEqual([1, ["数量已达上限"]]);
  });

  test("the next curtain, whose list fails, shows nothing of the one before", async () => {
    const { phone, curtain } = await openList((device) => add(device));
    while (phone.front !== "mine") await phone.tap("返回");
    await showCurtain(phone, phone.home.add(curtain.product));
    await phone.tap("更多");
    phone.answer(LIST, REFUSED);
    await phone.tap(timing);
    // A failed load must not pass for an empty list, so the invitation to create one is missing
    // too.
    expect([phone.sees("21:05"), phone.sees("去创建"), phone.toasts]).toEqual([false, false, ["获取数据失败"]]);
    await phone.tap("加载失败 重新加载");
    expect(phone.sees("您还未创建定时")).toBe(true);
  });

  test("schedules need the cloud", async () => {
    const { phone } = await openList((curtain) => curtain.setOnline(false));
    expect([phone.route.name, phone.toasts]).toEqual(["DeviceMoreSet", ["设备已离线"]]);
  });
});

test("the sheer curtain's settings follow a switch, also one that is answered after the list has closed", async () => {
  const { phone } = await startAtCurtain(SHEER.name, { before: (curtain) => add(curtain) });
  await phone.tap("已设置");
  await phone.tap("开关");
  await phone.back();
  expect(phone.sees("已设置")).toBe(false);
  await phone.tap("定时");
  // The answer arrives after the list's visit is over, so the news has to reach the settings
  // through `afterChange`, not `takeStatus`.
  const answer = phone.hold(EDIT);
  await phone.tap("开关");
  await phone.back();
  answer.release();
  await phone.pass(100);
  expect(phone.sees("已设置")).toBe(true);
});
