import { REFUSED, SHEER, startAtCurtain } from "../../../simulator/curtainDriver";
import type { Device } from "../../../simulator/home/Device";

const ADD = "POST /v2/schedule/:iotId/schedules";
const TIP = "GET /v1/schedule/:iotId/offlineScheduleTips";
const DELETE = "DELETE /v1/schedule/:iotId/schedules/:scheduleId";

const running = (curtain: Device) =>
  curtain.home.world.schedules.add(curtain, {
    scheduleType: 13,
    jobList: [{ secondTime: 60, jobParam: { element: "CurtainPosition", percent: 0, onoff: 0 } }],
  });

test("a countdown runs out on its ring, moves the curtain, and the page goes back", async () => {
  const { phone, curtain, motor } = await startAtCurtain(SHEER.name);
  await phone.tap("倒计时");
  await phone.tap("启动");
  await phone.set("分钟", 1);
  await phone.tap("打开100% 旋转 90°");
  await phone.set("开合度", 35);
  await phone.tap("增大旋转角度");
  await phone.tap("确认");
  expect(phone.sees("1分钟后执行")).toBe(true);
  await phone.tap("启动");
  const jobParam = { flipAngle: 91, percent: 35, element: "CurtainPosition", onoff: 1 };
  expect(phone.requests(ADD).map(({ body }) => body)).toEqual([
    {
      categoryId: 31,
      scheduleType: 13,
      status: 1,
      recommend: 0,
      scheduleName: "倒计时",
      jobList: [{ secondTime: 60, jobParam }],
    },
  ]);
  await phone.pass(30_000);
  expect(phone.texts.filter((text) => /^00:00:(29|30)$/.test(text))).toHaveLength(1);
  await phone.pass(34_000);
  expect(phone.toasts).toEqual(["倒计时时间不能为0", "保存成功", "倒计时任务已执行"]);
  expect([motor.position, curtain.properties.get("FlipAngle")]).toEqual([35, 91]);
  expect([phone.route.name, phone.sees("已设置")]).toEqual(["DeviceDetailPage", false]);
});

test("a countdown that has run while the phone slept is no longer set", async () => {
  const { phone } = await startAtCurtain(SHEER.name, { before: running });
  expect(phone.sees("已设置")).toBe(true);
  phone.background();
  await phone.pass(120_000);
  phone.foreground();
  await phone.pass(500);
  expect(phone.sees("已设置")).toBe(false);
});

test.each([
  [95, 90, true],
  [50, 20, true],
  [50, 40, false],
  [0, 170, false],
])("an action of %d%% at %d° asks about 90°: %s", async (percent, angle, asks) => {
  const { phone } = await startAtCurtain(SHEER.name);
  await phone.tap("倒计时");
  await phone.tap("打开100% 旋转 90°");
  await phone.set("开合度", 0);
  await phone.set("旋转角度", angle);
  await phone.set("开合度", percent);
  await phone.tap("确认");
  expect(!!phone.dialog).toBe(asks);
  if (asks) for (const button of ["取消", "确认", "确认"]) await phone.tap(button);
  expect(phone.sees(`${percent ? `打开${percent}%` : "关闭"} 旋转 ${asks ? 90 : angle}°`)).toBe(true);
});

test.each([
  [5400, "1小时30分钟", 1, 30],
  [90_000, "25小时", 23, 59],
])(
  "a common countdown of %d s turns the wheels, and is sent with its own length",
  async (secondTime, name, ...wheels) => {
    const { phone } = await startAtCurtain(SHEER.name);
    phone.answer("GET /v1/commonUse/schedule/list", { code: 200, result: [{ secondTime }] });
    await phone.tap("倒计时");
    await phone.tap(name);
    expect([phone.value("小时"), phone.value("分钟")]).toEqual(wheels);
    await phone.tap("启动");
    expect(phone.requests(ADD)[0]!.body).toMatchObject({ jobList: [{ secondTime }] });
  },
);

test("a countdown that didn't load offers a retry and no cancelling; a refused cancelling leaves it running", async () => {
  const { phone } = await startAtCurtain(SHEER.name, { before: running });
  phone.answer(TIP, REFUSED);
  await phone.tap("已设置");
  expect(phone.sees("取消")).toBe(false);
  await phone.tap("加载失败 重新加载");
  phone.answer(DELETE, REFUSED);
  await phone.tap("取消");
  await phone.pass(1000);
  await phone.tap("取消");
  expect(phone.toasts).toEqual(["获取倒计时失败", "删除倒计时失败", "删除倒计时成功"]);
  expect([phone.route.name, phone.sees("已设置")]).toEqual(["DeviceDetailPage", false]);
});

test.each([
  ["", "获取倒计时失败"],
  ["倒计时已结束", "倒计时已结束"],
])(
  "a countdown that is gone leads back, and the card no longer tells of it; '%s' is toasted as '%s'",
  async (message, toast) => {
    const { phone } = await startAtCurtain(SHEER.name, { before: running });
    phone.answer(TIP, { code: 200, message });
    await phone.tap("已设置");
    expect(phone.toasts).toEqual([toast]);
    expect([phone.route.name, phone.sees("已设置"), phone.requests(DELETE)]).toEqual(["DeviceDetailPage", false, []]);
  },
);

test("who has left after the toast keeps the page that he is on", async () => {
  const { phone } = await startAtCurtain(SHEER.name, { before: running });
  await phone.tap("更多");
  await phone.tap("倒计时设置");
  await phone.pass(60_500);
  expect(phone.toasts).toEqual(["倒计时任务已执行"]);
  await phone.back();
  await phone.pass(3000);
  expect(phone.route.name).toBe("DeviceMoreSet");
});

test("the panel's slow question about a countdown doesn't take back one that was started since", async () => {
  let answer!: { release(): void };
  const { phone } = await startAtCurtain(SHEER.name, { before: (_, phone) => (answer = phone.holdNext(TIP)) });
  await phone.tap("倒计时");
  await phone.set("分钟", 5);
  await phone.tap("启动");
  await phone.back();
  answer.release();
  await phone.pass(500);
  expect(phone.in("倒计时").sees("已设置")).toBe(true);
});
