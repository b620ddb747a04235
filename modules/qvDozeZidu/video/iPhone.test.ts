/*
 * Runs the simulated phone as an iPhone and checks how talks end, whether a recording survives the
 * background, and when the wait for a payment starts. Each test acts through the labels on the
 * screen, lets time run with phone.pass, and only then reads the state of the phone.
 */
import { act } from "@testing-library/react-native";
import { commands, LEAVINGS, PLAYS, startTalk, TALK_ENDS } from "../../../simulator/cameraDriver";
import { startAtLock } from "../../../simulator/lockDriver";

test.each(TALK_ENDS)("on an iPhone, microphone and stream of the %s end by %s", async (page, way) => {
  const { phone } = await startTalk(page, "ios");
  expect([phone.videos.isMicrophoneOn, phone.videos.isStreaming]).toEqual([true, true]);
  await LEAVINGS[way]!(phone);
  await phone.pass(15_000);
  expect([phone.videos.isMicrophoneOn, phone.videos.isStreaming]).toEqual([false, false]);
  // Here a "stop" command has to go out, while the same test in video.test.ts, without "ios",
  // expects none.
  expect(commands(phone, "stop")).not.toEqual([]);
});

test("on an iPhone a recording outlives the background", async () => {
  const { phone } = await startAtLock({ platform: "ios" });
  await phone.tap("实时查看");
  await phone.pass(PLAYS);
  await phone.tap("录像");
  act(() => phone.background());
  await phone.pass(60_000);
  act(() => phone.foreground());
  await phone.pass(PLAYS);
  // The album is still empty because the recording goes on and nothing has been saved yet.
  expect([phone.value("录像"), phone.videos.isRecording, phone.videos.album.length]).toEqual([true, true, 0]);
});

test.each([
  ["paid", "成功购买", []],
  ["cancelled", "立即购买", ["未成功购买"]],
] as const)(
  "on an iPhone the wait for a payment that is %s begins when the app returns",
  async (payment, end, toasts) => {
    const { phone } = await startAtLock({
      platform: "ios",
      before: (_, { world }) => (world.checkout.payment = payment),
    });
    await phone.tap("云存储");
    await phone.tap("月卡套餐1");
    await phone.tap("立即购买");
    await phone.pass(700);
    expect(phone.sees("30S倒计时...")).toBe(true);
    // At 700 ms the countdown still shows its full 30 s; 31 s more carry it past its end.
    await phone.pass(31_000);
    expect([phone.sees(end), phone.toasts]).toEqual([true, toasts]);
  },
);
