/*
 * Checks the settings page of the plain curtain on a simulated phone and motor, by tapping its
 * rows and comparing the values shown, the toasts and what was written.
 */
import { PLAIN, REFUSED, startAtCurtain, WRITE } from "../../simulator/curtainDriver";

test("the switches move when the motor has accepted; reversing asks first; the log tells of runs", async () => {
  const { phone, motor, written } = await startAtCurtain(PLAIN.name);
  await phone.tap("更多");
  // The refusal meets the first write alone: `IndicatorLight` stays true although its 0 is among
  // the writes, while `CurtainPull` turns false. Of the two requests to reverse only the confirmed
  // one adds a write.
  phone.answer(WRITE, REFUSED);
  await phone.tap("指示灯管理");
  await phone.tap("手动启动窗帘");
  expect([phone.value("指示灯管理"), phone.value("手动启动窗帘"), phone.toasts]).toEqual([true, false, []]);
  for (const button of ["切换开合方向", "取消", "切换开合方向", "确认"]) await phone.tap(button);
  expect(written()).toEqual([{ IndicatorLight: 0 }, { CurtainPull: 0 }, { Mode: 351 }]);

  // the motor no longer takes over
  motor.pull("open");
  await phone.pass(6000);
  await phone.tap("日志");
  expect(phone.sees("窗帘开至10%")).toBe(true);
});

test("linked, with Bluetooth off, nothing is sent", async () => {
  const { phone } = await startAtCurtain(PLAIN.name, { before: (curtain) => curtain.setOnline(false) });
  await phone.pass(3000);
  await phone.tap("更多");
  phone.hostAnswers("Qvbluetooth.blueToothIsEnable", () => false);
  await phone.tap("指示灯管理");
  expect([phone.value("指示灯管理"), phone.toasts]).toEqual([true, ["请先打开蓝牙"]]);
});
