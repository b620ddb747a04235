/*
 * Plays a user's taps and drags against a simulated curtain and compares the writes, the shown
 * values and the toasts with what is expected. Time moves by `phone.pass`, so a test decides
 * whether a delayed write is still waiting or has left. A case starts at the curtain's page with
 * its opening preset, 40 unless told otherwise.
 */
import { openedTo, REFUSED, SHEER, startAtCurtain, WRITE } from "../../simulator/curtainDriver";

const TIP = "窗帘打开1%-89%时角度旋转可调36-144度";
const start = (opening = 40) => startAtCurtain(SHEER.name, { before: openedTo(opening) });

describe("the sliders", () => {
  test("quick changes become one write for each value, and no report takes them back", async () => {
    const { phone, curtain, written } = await start();
    await phone.set("开合度", 50);
    // This report comes while 50 is still waiting. If it were taken over, the two taps would count
    // from 10 and end at 12 instead of 52.
    curtain.report({ CurtainPosition: 10 });
    for (const button of ["增大开合度", "增大开合度", "增大旋转角度"]) await phone.tap(button);
    // Shown at once, but nothing is written before the store's delay of 800 ms has passed.
    expect([phone.sees("窗帘打开 52%"), phone.value("窗帘"), written()]).toEqual([true, 52, []]);
    await phone.pass(800);
    expect(written()).toEqual([{ CurtainPosition: 52 }, { FlipAngle: 91 }]);
  });

  test("a button drops a waiting opening, but not a waiting angle; a refused angle goes back", async () => {
    const { phone, written } = await start();
    await phone.tap("增大开合度");
    await phone.tap("增大旋转角度");
    await phone.tap("停");
    // The stop has been tapped by now, so the refusal meets the angle's write, which is still
    // waiting. The angle then falls from 91 back to 90, and the dropped opening from 41 to 40.
    phone.answer(WRITE, REFUSED);
    await phone.pass(1000);
    expect(written()).toEqual([{ CurtainConrtol: 2 }, { FlipAngle: 91 }]);
    expect([phone.value("开合度"), phone.value("旋转角度")]).toEqual([40, 90]);
  });

  test("a value that waits when the phone is put away leaves at once, not when the user returns", async () => {
    const { phone, written } = await start();
    await phone.set("开合度", 50);
    phone.background();
    // The phone isn't brought back in this test, so the write can't owe anything to the user's
    // return.
    await phone.pass(3_600_000);
    expect(written()).toEqual([{ CurtainPosition: 50 }]);
  });

  test("the step from 37° to 36° is free; beyond it the tip shows once", async () => {
    const { phone, curtain } = await start();
    curtain.report({ FlipAngle: 37 });
    await phone.pass(500);
    await phone.tap("减小旋转角度");
    expect([phone.value("旋转角度"), phone.toasts]).toEqual([36, []]);
    // From 36 this tap asks for 35, which is below the tip's range at an opening of 40. The angle
    // stays, and the next tap adds no second tip.
    await phone.tap("减小旋转角度");
    await phone.tap("减小旋转角度");
    expect([phone.value("旋转角度"), phone.toasts]).toEqual([36, [TIP]]);
  });

  // Opening, writes, toasts. Closed, the angle may go to 180; 89 is the last opening with a limit,
  // so the drag ends at 144 with the tip; from 90 on nothing is written or said.
  test.each([
    [0, [{ FlipAngle: 180 }], []],
    [89, [{ FlipAngle: 144 }], [TIP]],
    [90, [], []],
  ])("at an opening of %d a drag to the right end writes %j", async (opening, writes, toasts) => {
    const { phone, written } = await start(opening);
    await phone.drag(
      "旋转角度",
      [120, 300].map((x) => ({ x, y: 10 })),
    );
    await phone.pass(1000);
    expect([written(), phone.toasts]).toEqual([writes, toasts]);
  });
});

describe("the settings", () => {
  test("after a power cut the curtain does what was chosen, at the chosen speed", async () => {
    // It starts closed, so that a position of 100 at the end shows a run after the power came
    // back.
    const { phone, curtain, motor } = await start(0);
    for (const target of ["更多", "通电时执行", "打开窗帘", "保存", "电机速度", "高"]) await phone.tap(target);
    phone.answer(WRITE, REFUSED);
    await phone.tap("保存");
    // A refused save leaves the page open with its tick, which is why the same button can be
    // pressed again below.
    expect([phone.toasts, phone.value("高")]).toEqual([["设置失败，请重试"], true]);
    await phone.pass(1000);
    await phone.tap("保存");
    expect([phone.route.name, phone.sees("打开窗帘"), phone.seesExactly("高")]).toEqual(["DeviceMoreSet", true, true]);
    curtain.setPower(false);
    curtain.setPower(true);
    await phone.pass(4000);
    expect(motor.position).toBe(100);
  });

  test("remote controls are cleared and paired", async () => {
    const { phone, motor } = await start();
    for (const target of ["更多", "窗帘遥控器", "清除"]) await phone.tap(target);
    // The tap in the app comes first, then the key on the motor. Clearing ends without a remote,
    // so the later true must come from pairing.
    motor.pressPairingKey();
    expect(motor.hasRemote).toBe(false);
    await phone.tap("配对");
    motor.pressPairingKey();
    expect([motor.hasRemote, phone.toasts.length]).toEqual([true, 2]);
  });

  test.each([true, false])("clearing is silent, and ignores the mesh's answer (online: %s)", async (online) => {
    const { phone, curtain } = await startAtCurtain(SHEER.name, {
      // The speed starts at 3, so that the 2 expected at the end shows that clearing changed it.
      before(device) {
        device.report({ MoveSpeed: 3 });
        device.setOnline(online);
      },
    });
    await phone.pass(3000);
    phone.hostAnswers("Qvmesh.setDeviceProperties", JSON.stringify({ code: 500 }));
    for (const target of ["更多", "清空配置数据", "确认"]) await phone.tap(target);
    await phone.pass(3000);
    // The mesh is used once while the curtain is offline and not at all while it is online.
    expect(phone.calls("Qvmesh.setDeviceProperties")).toHaveLength(online ? 0 : 1);
    expect([curtain.properties.get("MoveSpeed"), phone.seesExactly("中"), phone.toasts]).toEqual([2, true, []]);
  });
});
