/*
 * Tests the result page against a simulated home and its clock. saved starts the push of an
 * existing scene with the named devices switched off, and leaves opening the page to the test,
 * which can first let time pass or prepare answers. Some tests let the simulated devices decide
 * the outcome; others replace the cloud's answer to reach a particular state.
 */
import { startPhone } from "../../../../simulator/driver";

const STATUS = "GET /v2/scenes/sinking/:sceneId";
const RETRY = "POST /v2/scenes/sinking/:sceneId/:iotId";

/** "海边日落" has just been saved. */
async function saved(...unplugged: string[]) {
  const phone = await startPhone();
  await phone.open("main");
  // Has to come before the push starts, so that these devices miss it.
  for (const name of unplugged) phone.home.device(name).setPower(false);
  const scene = phone.home.scenes.find(({ name }) => name === "海边日落")!;
  scene.push.start();
  return { phone, open: () => phone.navigate("LightBoxConfigResultPage", { sceneId: scene.id }) };
}

test("the push is followed to its end; a device that missed it is retried or dropped", async () => {
  const { phone, open } = await saved("客厅灯", "阳台洗墙灯");
  await open();
  expect([phone.sees("场景保存中…"), phone.sees("客厅灯配置下发中")]).toEqual([true, true]);
  await phone.pass(5000);
  for (const text of ["配置失败 !", "客厅灯配置下发失败", "失败原因：设备已离线", "电视灯带配置下发成功", "一键重试"])
    expect(phone.seesExactly(text)).toBe(true);

  // The double tap leads to a single "删除成功" among the toasts. With 客厅灯 gone, 阳台洗墙灯 is the one
  // failed device left to retry, first without power and then with it.
  await phone.nth(0).doubleTap("删除");
  await phone.tap("重试");
  phone.home.device("阳台洗墙灯").setPower(true);
  await phone.tap("重试");
  expect(phone.toasts).toEqual(["删除成功", "设备已离线", "操作成功"]);
  expect(["场景保存成功", "客厅灯", "一键重试"].map((text) => phone.sees(text))).toEqual([true, false, false]);
});

test("the whole push is retried once, and asked about by one timer until the page closes", async () => {
  const { phone, open } = await saved("客厅灯");
  await phone.pass(3000);
  await open();
  phone.answer(STATUS, () => ({ code: 200, result: { sinkingStatus: 2, canBeRetry: true } }));
  await phone.tap("一键重试");
  expect([phone.toasts, phone.sees("一键重试")]).toEqual([["操作成功"], false]);
  await phone.pass(10_000);
  await phone.back();
  await phone.pass(10_000);
  // The count covers the whole visit, so a second timer, or one that went on after the page
  // closed, would raise it above four.
  expect(phone.requests(STATUS)).toHaveLength(4);
});

test("the retry of a device is judged by what the device answers", async () => {
  const { phone, open } = await saved("客厅灯");
  await phone.pass(3000);
  await open();
  // All three answers have code 200 and no failureReason, so the toast depends on configStatus
  // alone; null has none and counts as a failure.
  for (const result of [{ configStatus: 1 }, null, { configStatus: -1 }]) {
    phone.answer(RETRY, { code: 200, result });
    await phone.tap("重试");
  }
  expect(phone.toasts).toEqual(["操作失败", "操作失败", "操作成功"]);
});

test("no failure is claimed before the first answer, and a device without a reason has no buttons", async () => {
  const { phone, open } = await saved();
  const first = phone.hold(STATUS);
  phone.answer(STATUS, { code: 400 });
  await open();
  // The request is still held here, so a headline or a device would have been made up by the page.
  expect(phone.texts).toEqual(["加载中..."]);
  first.release();
  await phone.pass(50);
  expect([phone.sees("加载失败"), phone.sees("配置失败")]).toEqual([true, false]);

  // Both buttons are allowed by the flags, so it is the missing failureReason that keeps them
  // away.
  const device = { iotId: "a", nickName: "灯", configStatus: 2, canBeRetry: true, canBeForceDelete: true };
  phone.answer(STATUS, { code: 200, result: { sinkingStatus: 1, pcSceneSinkingDevices: [device] } });
  await phone.tap("重新加载");
  expect(phone.texts).toEqual(["配置失败 !", "灯配置下发失败"]);
});
