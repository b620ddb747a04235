/*
 * Plays the first use of a curtain motor and its calibration against the simulator, for a sheer
 * and a plain curtain alike. Each test starts at the panel or the home page, taps through the
 * pages by their visible texts and lets simulated time pass, then compares route, texts and
 * toasts. The waits are chosen around the delays of the pages and the 121 s of CalibrationStore,
 * so a changed delay there needs changed numbers here.
 */
import { PLAIN, REFUSED, SHEER, showCurtain, startAtCurtain } from "../../../../simulator/curtainDriver";
import { startPhone } from "../../../../simulator/driver";
import type { Device } from "../../../../simulator/home/Device";

const asNew = (curtain: Device) => curtain.product.onUnpack!(curtain);

describe.each([SHEER, PLAIN])("$name", ({ name, init }) => {
  /** A calibrated curtain, on the wait page of its next calibration. */
  async function calibrate({ isBlocked = true } = {}) {
    // Started without asNew, the curtain counts as calibrated, which is why the question about a
    // repeated calibration is expected below.
    const started = await startAtCurtain(name);
    const { phone, motor } = started;
    motor.setBlocked(isBlocked);
    await phone.tap("更多");
    await phone.tap(init);
    await phone.tap("开始设置");
    expect(phone.dialog?.title).toBe("已经设置过");
    await phone.tap("确认");
    expect(phone.route.name).toBe("CurtainIniting");
    return started;
  }

  test("a new curtain asks for its style, learns its rail, and asks nothing the next time", async () => {
    const { phone, curtain, motor, written } = await startAtCurtain(name, { before: asNew });
    await phone.pass(1000);
    await phone.tap("左开");
    await phone.tap("保存");
    await phone.pass(1000);
    await phone.tap("开始设置");
    // The run is still going after 5 s and is over by 11 s. A blocked motor would leave the page
    // waiting instead.
    await phone.pass(5000);
    expect(phone.sees("正在初始化，请稍等...")).toBe(true);
    await phone.pass(6000);
    expect(phone.sees("初始化成功！")).toBe(true);
    await phone.tap("完成");
    expect([phone.route.name, motor.style, written()]).toEqual(["DeviceDetailPage", 2, [{ Mode: 352 }]]);
    // A curtain that opens to one side is drawn with one panel, a double one with two, so the
    // count shows that the saved style has reached the picture.
    expect(phone.screens.at(-1)!.getAllByTestId("curtain panel")).toHaveLength(1);

    await phone.tap("返回");
    await showCurtain(phone, curtain);
    await phone.pass(2000);
    expect(phone.route.name).toBe("DeviceDetailPage");
  });

  test("one that has just been added leads there from its card", async () => {
    const phone = await startPhone();
    const { product } = phone.home.device(name);
    phone.world.unpack(product);
    await phone.open("main");
    await phone.open("SmartConfig");
    await phone.pass(1100);
    await phone.tap(product.name);
    await phone.pass(5000);
    await phone.tap("去设置");
    await phone.type("请输入设备名称", "新帘子");
    for (const target of ["书房", "确定", "设备", "书房", "新帘子详情"]) await phone.tap(target);
    await phone.pass(1000);
    await phone.tap("右开");
    await phone.tap("保存");
    await phone.pass(1000);
    await phone.tap("开始设置");
    await phone.pass(12_000);
    expect([phone.front, phone.sees("初始化成功！")]).toEqual([product.bundle, true]);
  });

  test("the first-use pages open only over the page that has started the delay", async () => {
    const { phone, curtain } = await startAtCurtain(name, { before: asNew });
    // The settings are opened before the delay of the panel has run out, so the style page must
    // not come up over them.
    await phone.tap("更多");
    await phone.pass(2000);
    expect(phone.route.name).toBe("DeviceMoreSet");

    await phone.back();
    await phone.tap("返回");
    await showCurtain(phone, curtain);
    await phone.pass(1000);
    await phone.tap("保存");
    // Going back right after the save leaves the style page before the calibration page is due;
    // that page must then stay away.
    await phone.back();
    await phone.pass(2000);
    expect(phone.route.name).toBe("DeviceDetailPage");
  });

  test.each([1, 2] as const)("who isn't the owner (role %d) is never led there", async (role) => {
    const { phone } = await startAtCurtain(name, { before: asNew, home: (home) => (home.role = role) });
    await phone.pass(3000);
    expect(phone.route.name).toBe("DeviceDetailPage");
  });

  test("a blocked curtain fails after 121 s; only the number 1 ends the wait, also late", async () => {
    const { phone, curtain } = await calibrate();
    // The store compares with === 1, so the text "1" doesn't end the wait.
    curtain.report({ CurtainTripStatus: "1" });
    // 120.5 s are within the wait, and 600 ms more make 121.1 s, just past the countdown of
    // LIMIT_SECONDS + 1.
    await phone.pass(120_500);
    expect(phone.route.name).toBe("CurtainIniting");
    await phone.pass(600);
    expect([phone.sees("初始化失败！"), phone.sees("再试一次")]).toEqual([true, true]);
    // The wait is over and its callback gone, so no page changes. The report only sets
    // distanceSetResult, and the open result page turns from failure to success.
    curtain.report({ CurtainTripStatus: 1 });
    await phone.pass(500);
    expect(phone.sees("初始化成功！")).toBe(true);
    // The result has replaced the wait page, so the way back leads straight to the start.
    await phone.back();
    expect(phone.route.name).toBe("CurtainInit");
  });

  test("a return from the background is no success, and after two minutes a failure at once", async () => {
    const { phone } = await calibrate();
    for (const [away, route] of [
      [10_000, "CurtainIniting"],
      [110_000, "CurtainInitResult"],
    ] as const) {
      phone.background();
      // Moves the clock without running timers, as for an app that sleeps. The countdown can't
      // fire then; onAppActive compares the clock with the start instead: 10 s are too few, and
      // 110 s more reach the limit of 120 s.
      jest.setSystemTime(Date.now() + away);
      phone.foreground();
      await phone.pass(100);
      expect([phone.route.name, phone.sees("初始化成功！")]).toEqual([route, false]);
    }
    await phone.tap("再试一次");
    expect(phone.route.name).toBe("CurtainInit");
  });

  test("leaving the wait asks first, and no result follows", async () => {
    const { phone } = await calibrate({ isBlocked: false });
    await phone.back();
    await phone.tap("取消");
    expect(phone.route.name).toBe("CurtainIniting");
    await phone.tap("返回");
    await phone.tap("确认");
    // Longer than the countdown, and time enough for the unblocked motor to report success.
    // Neither may open a result page once clearSource has dropped the callback.
    await phone.pass(130_000);
    expect(phone.route.name).toBe("CurtainInit");
  });

  test("styles that didn't load offer a retry, and a refused save keeps the choice", async () => {
    const { phone } = await startAtCurtain(name);
    await phone.tap("更多");
    // Only the first request is refused; the reload that follows gets the styles.
    phone.answer("GET /v2/devices/:iotId/purposes", REFUSED);
    await phone.tap("窗帘样式");
    await phone.tap("加载失败 重新加载");
    expect(phone.value("双开")).toBe(true);
    await phone.tap("右开");
    phone.answer("PUT /v1/device_extras/:iotId/:elementId", REFUSED);
    await phone.tap("保存");
    expect([phone.toasts, phone.value("右开")]).toEqual([["获取数据失败", "保存失败"], true]);
    await phone.pass(1000);
    await phone.tap("保存");
    expect([phone.route.name, phone.sees("右开")]).toEqual(["DeviceMoreSet", true]);
  });
});
