/*
 * Drives the live view and the call of a simulated lock from the screen, and checks the stream,
 * the talk, recordings and the remote unlock. Most tests open a page through watch or startTalk,
 * act by label, let time run with phone.pass, and compare the screen with the commands that
 * reached the host or the lock. Many are about order: an answer is held back with holdNext, the
 * page is left or covered, and the answer is released afterwards. DozeZiduLiveVideoStore is shared
 * with the pages, so a test can also read or call it directly.
 */
import { act } from "@testing-library/react-native";
import { commands, LEAVINGS, PLAYS, startTalk, TALK_ENDS, tapNotice } from "../../../simulator/cameraDriver";
import { lockNamed, startAtLock, tapAll, type TestPhone } from "../../../simulator/lockDriver";
import { simulated } from "../../base/phone/index.web";
import type { LivePlayerEvent } from "../../base/host/livePlayer";
import { DozeZiduLiveVideoStore } from "./DozeZiduLiveVideoStore";

/**
 * The ids of the locks that were asked for the named service, in the order of the calls. Other
 * services yield an empty list, which flatMap drops, so the length tells how often it was asked.
 */
const services = (phone: TestPhone, name: string) =>
  phone.calls("Qvaliiot.invokeService").flatMap(([iotId, service]) => (service === name ? [iotId] : []));

/**
 * Opens the live view from the page of the lock. By default it waits until the picture plays; a
 * shorter wait, such as 100 ms, leaves the test in the middle of the loading.
 */
async function watch(options?: Parameters<typeof startAtLock>[0], wait = PLAYS) {
  const { phone, lock } = await startAtLock(options);
  await phone.tap("实时查看");
  await phone.pass(wait);
  return { phone, lock };
}

describe("the stream", () => {
  test("it starts when the lock is awake, in the fluent quality, and the ticker ends with the wait", async () => {
    // The lock reports quality 2 first, so that the 0 found at the end must have been set on the
    // way to the stream.
    const { phone, lock } = await watch({ before: (it) => it.device.report({ StreamVideoQuality: 2 }) }, 1000);
    expect([phone.sees("正在加载中(10%)..."), commands(phone, "startFYDevice")]).toEqual([true, []]);
    await phone.pass(PLAYS);
    expect(commands(phone, "startFYDevice")).toEqual([[lock.device.iotId]]);
    expect([phone.sees("正在加载中"), lock.value("StreamVideoQuality"), phone.toasts]).toEqual([false, 0, []]);
    // A ticker that had gone on after the start of the picture would have driven the progress
    // higher.
    expect(DozeZiduLiveVideoStore.progress).toBeLessThan(35);
  });

  test("a deaf lock is tried after ten seconds; of a burst of retries only the first counts", async () => {
    const { phone, lock } = await watch(
      {
        // The lock doesn't answer and the phone has no Wi-Fi, so the load shows both the notice
        // about mobile data and the failure.
        before(it, { state }) {
          it.isDeaf = true;
          state.wifi = "";
        },
      },
      11_000,
    );
    expect(phone.toasts).toEqual(["正在使用移动网络, 播放将可能产生额外费用"]);
    expect(phone.sees("加载失败，请重新载入")).toBe(true);
    lock.isDeaf = false;
    await phone.tap("点击重试");
    // With the tap these make three retries, 350 ms apart. Two notices in all, one of them from
    // the first load, show that a single retry went through.
    for (let i = 0; i < 2; i++) {
      await phone.pass(350);
      act(() => DozeZiduLiveVideoStore.playVideoWithDebounce());
    }
    await phone.pass(PLAYS);
    expect([phone.toasts.length, phone.videos.isStreaming]).toEqual([2, true]);
  });

  test.each(TALK_ENDS)("microphone and stream of the %s end by %s", async (page, way) => {
    const { phone } = await startTalk(page);
    expect([phone.videos.isMicrophoneOn, phone.videos.isStreaming, phone.loading]).toEqual([true, true, undefined]);
    await LEAVINGS[way]!(phone);
    await phone.pass(15_000);
    expect([phone.videos.isMicrophoneOn, phone.videos.isStreaming, commands(phone, "stop")]).toEqual([
      false,
      false,
      [],
    ]);
  });

  // The columns are the page, the button that starts the talk, the age of the talk in ms, the
  // reported failure, and whether the talk goes on. It does so only in the last row: on the live
  // view, with an error after a full second.
  test.each([
    ["call", "接听", 1000, { code: 200, result: "lost" }, false],
    ["call", "接听", 100, { code: 500, result: "error" }, false],
    ["live view", "通话", 100, { code: 500, result: "error" }, false],
    ["live view", "通话", 1000, { code: 500, result: "error" }, true],
  ])("a failed picture leaves no talk unseen: %s, %s, after %i ms, %j", async (page, button, wait, report, goesOn) => {
    const { phone, lock } = await startAtLock();
    if (page === "call") lock.hand.pressBell();
    else await phone.tap("实时查看");
    await phone.pass(PLAYS);
    // a host that reports the failure and leaves the microphone as it is
    const raise = (event: LivePlayerEvent) => act(() => phone.videos.views[0]!["listener"](event));
    await phone.tap(button);
    await phone.pass(wait);
    // The microphone must be on already, or the check after the failure would prove nothing for
    // the rows that expect it off.
    expect(phone.videos.isMicrophoneOn).toBe(true);
    raise({ type: "linkVisual", ...report });
    await phone.pass(100);
    expect([phone.sees("点击重试"), phone.videos.isMicrophoneOn, phone.loading]).toEqual([true, goesOn, undefined]);
    // Each page shows its talk differently: the call by offering to open the door, the live view
    // by the state of its button.
    expect(page === "call" ? phone.sees("远程开门") : phone.value("通话")).toBe(goesOn);
  });

  test.each(["the network state", "the wake-up"])("a page that is left during %s gets no stream", async (wait) => {
    const { phone } = await startAtLock();
    // Does nothing by default, so the row of the wake-up can run through the same steps without a
    // held question.
    let answer: (isOnWifi: boolean) => void = () => {};
    // The promise stays open until answer is called, which puts the leaving of the page right
    // between the question and its answer.
    if (wait === "the network state") simulated.isOnWifi = () => new Promise((resolve) => (answer = resolve)) as never;
    await phone.tap("实时查看");
    act(() => phone.background());
    // False means mobile data, which would raise a notice if the page still listened.
    answer(false);
    await phone.pass(15_000);
    expect([commands(phone, "startFYDevice"), services(phone, "WakeUp"), phone.toasts]).toEqual([[], [], []]);
  });

  test("a microphone that is permitted after the page was left stays off, also for the next stream", async () => {
    // Without the permission the tap on talk brings up the question of the system, and it stays
    // open while the page goes and returns.
    const { phone } = await watch({ before: (_, { state }) => (state.permissions.microphone = false) });
    await phone.tap("通话");
    expect(phone.loading).toBe("开启通话");
    act(() => phone.background());
    await phone.pass(50);
    act(() => phone.foreground());
    await phone.pass(50);
    // The indicator goes with the page, though the question is still unanswered.
    expect(phone.loading).toBeUndefined();
    await phone.pass(PLAYS);
    // The consent belongs to the talk of the earlier stream. It comes while the next one plays,
    // and mustn't start a talk there.
    await phone.press("允许");
    await phone.pass(1000);
    expect([phone.videos.isStreaming, commands(phone, "startFYIntercom")]).toEqual([true, []]);
  });

  test("the indicator of the talk closes at a refusal, and after six seconds without an answer", async () => {
    const { phone } = await watch({ before: (_, { state }) => (state.permissions.microphone = false) });
    await phone.tap("通话");
    await phone.press("拒绝");
    expect([phone.loading, phone.toasts]).toEqual([undefined, ["未获取麦克风权限,请去设置中开启后重试"]]);
    await phone.pass(500);
    // From here the host gives no result for the start of the talk, so only the time limit can
    // close the indicator.
    phone.hostAnswers("RTNQVLivePlayerView.startFYIntercom", () => undefined);
    await phone.tap("通话");
    await phone.press("允许");
    await phone.pass(5500);
    expect(phone.loading).toBe("开启通话");
    // The two waits enclose the limit: still open at 5.5 s, closed at 6.1 s.
    await phone.pass(600);
    expect([phone.loading, phone.value("通话")]).toEqual([undefined, false]);
  });
});

describe("the live view", () => {
  test("its controls do nothing before the picture plays, and then talk, silence, snap and set the quality", async () => {
    // After 100 ms the page is there but the picture isn't, so the taps below must reach neither
    // the player nor the lock.
    const { phone, lock } = await watch({}, 100);
    for (const control of ["录像", "拍照", "通话", "静音", "清晰度", "超清"]) await phone.tap(control);
    expect(phone.sequence().filter((name) => /LivePlayer|setProperties/.test(name))).toEqual([]);
    await phone.pass(PLAYS);
    // The order matters for the quality: the first tap opens the list, and only then is there an
    // entry to choose.
    for (const control of ["静音", "拍照", "清晰度", "超清", "通话"]) await phone.tap(control);
    await phone.pass(1000);
    expect([phone.value("通话"), phone.value("清晰度"), lock.value("StreamVideoQuality")]).toEqual([true, "超清", 2]);
    expect([phone.count("截图"), phone.toasts]).toEqual([1, ["图片已保存手机相册"]]);
    await phone.tap("通话");
    // The lock turns down the next change, so the page has to keep the old quality and say that
    // the setting failed.
    lock.nextChange = "refuses";
    await phone.tap("清晰度");
    await phone.tap("流畅");
    await phone.pass(2000);
    expect([phone.videos.isMicrophoneOn, phone.value("通话"), phone.count("截图")]).toEqual([false, false, 0]);
    expect([phone.value("清晰度"), phone.toasts.at(-1)]).toEqual(["超清", "设置失败"]);

    await phone.tap("回放");
    await phone.back();
    await phone.pass(PLAYS);
    // The silence outlives the visit to the playback: the button shows it, and the player view has
    // it too.
    expect([phone.value("静音"), phone.videos.views[0]?.isMuted, phone.videos.isStreaming]).toEqual([true, true, true]);
    expect(phone.state.screenStaysOn).toBe(true);
    await phone.back();
    await phone.pass(1000);
    // The screen may go dark again once the live view has been left.
    expect(phone.state.screenStaysOn).toBe(false);
  });

  test("a new Android gives no app the storage, and keeps picture and recording all the same", async () => {
    const { phone } = await watch({ before: (_, { state }) => (state.permissions.photos = false) });
    // The second tap on the recording button ends and saves what the first one began.
    await tapAll(phone, "拍照", "录像", "录像");
    expect([phone.dialog, phone.toasts]).toEqual([undefined, ["图片已保存手机相册", "视频已保存手机相册"]]);
  });

  test.each(["录像", "返回"])("a recording outlives a page above, and is saved at %s", async (control) => {
    const { phone } = await watch();
    await phone.tap("录像");
    await phone.tap("回放");
    await phone.pass(65_000);
    await phone.back();
    // The clock ran on beneath the other page: 65 s give 00:01:05.
    expect(phone.sees("00:01:05")).toBe(true);
    // Either way must end the recording: its own button, or leaving the live view.
    await phone.tap(control);
    await phone.pass(1000);
    expect([phone.videos.album.length, phone.toasts, phone.sees("00:01")]).toEqual([1, ["视频已保存手机相册"], false]);
  });

  test.each(["no page", "a page above", "another bundle"])(
    "the background saves a recording and ends its stream, with %s over the live view",
    async (above) => {
      const { phone, lock } = await watch();
      await phone.tap("录像");
      // The optional call lets a row without a matching entry go straight to the background.
      await LEAVINGS[above]?.(phone);
      act(() => phone.background());
      await phone.pass(50);
      // The saving and the end of the stream must both be done 50 ms after the page went out of
      // sight.
      expect([phone.videos.album.length, phone.videos.isRecording, lock.isStreaming]).toEqual([1, false, false]);
      act(() => phone.foreground());
      if (above !== "no page") await phone.back();
      await phone.pass(PLAYS);
      expect([phone.value("录像"), phone.videos.isStreaming]).toEqual([false, true]);
    },
  );

  // The flag tells whether the next view is recording when the late answer arrives, and it must be
  // the same afterwards.
  test.each([
    ["startRecordVideo", false],
    ["stopRecordVideo", true],
  ])("a late answer to the %s of a view that has gone says nothing of the next", async (question, isRecording) => {
    const { phone } = await watch();
    // Holds back the answer to the recording's start or to its end. The background then replaces
    // the view, and the answer comes when the next one is playing.
    const late = phone.holdNext(`RTNQVLivePlayerView.${question}`);
    await phone.tap("录像");
    act(() => phone.background());
    await phone.pass(50);
    act(() => phone.foreground());
    await phone.pass(PLAYS);
    // Only the row with the late stop needs a new recording, which that answer could wrongly show
    // as ended.
    if (isRecording) await phone.tap("录像");
    late.release();
    await phone.pass(50);
    expect([phone.value("录像"), phone.videos.isRecording]).toEqual([isRecording, isRecording]);
  });
});

test("a save that the host hasn't answered doesn't keep the next recording from being stopped", async () => {
  const { phone } = await watch();
  // This answer is never released, so the first save stays open for the whole test.
  phone.holdNext("RTNQVLivePlayerView.stopRecordVideo");
  await phone.tap("录像");
  act(() => phone.background());
  await phone.pass(50);
  act(() => phone.foreground());
  await phone.pass(PLAYS);
  await phone.tap("录像");
  await phone.pass(5000);
  await phone.tap("录像");
  await phone.pass(50);
  // Both recordings are in the album, the first one too, although its answer never came.
  expect([phone.value("录像"), phone.videos.album.length]).toEqual([false, 2]);
});

// The last column counts the taps: one asks for a start that is refused, two start a recording and
// end it.
test.each([
  ["is refused", "startRecordVideo", { code: 500 }, 1],
  ["ends", "stopRecordVideo", undefined, 2],
])(
  "a recording that %s after the page was hidden doesn't keep the stream running",
  async (_, question, answer, taps) => {
    const { phone } = await watch();
    if (answer) phone.hostAnswers(`RTNQVLivePlayerView.${question}`, answer);
    // The lines above settle what the host answers; this one only delays when the page hears it.
    const late = phone.holdNext(`RTNQVLivePlayerView.${question}`);
    for (let i = 0; i < taps; i++) {
      await phone.tap("录像");
      await phone.pass(1000);
    }
    await phone.tap("回放");
    await phone.pass(50);
    late.release();
    await phone.pass(50);
    // A running recording keeps the stream alive under another page. Once the late answer says
    // that there is none, the stream has to end as well.
    expect(phone.videos.isStreaming).toBe(false);
  },
);

describe("the call", () => {
  test("the door opens only after the question, once, and a hang-up leads back to the home page", async () => {
    const { phone, lock } = await startTalk("call");
    await phone.tap("远程开门");
    await phone.tap("取消");
    await phone.pass(500);
    await phone.tap("远程开门");
    // The question is open for the second time and the lock is still locked, so neither the button
    // nor the cancelled question has sent anything.
    expect([phone.sees("您确定要远程开门么?"), lock.isLocked]).toEqual([true, true]);
    await phone.tap("确认");
    await phone.pass(500);
    expect([lock.isLocked, phone.toasts]).toEqual([false, ["开锁成功"]]);
    expect(services(phone, "Remoteunlock")).toEqual([lock.device.iotId]);
    await phone.tap("挂断");
    expect(phone.route.name).toBe("DozeZiduDetailPage");
  });

  // One row is an answer with a failing code, the other an error; both must end in the same
  // message.
  test.each([{ code: 100 }, new Error("请求超时")])("an unlock that ends in %p says so", async (answer) => {
    const { phone } = await startTalk("call");
    phone.hostAnswers("Qvaliiot.invokeService", answer);
    await phone.tap("远程开门");
    await phone.tap("确认");
    expect(phone.toasts).toEqual(["发送失败"]);
  });

  test("the question closes with the stream, and the call must be answered anew", async () => {
    const { phone } = await startTalk("call");
    await phone.tap("远程开门");
    act(() => phone.background());
    // Two minutes out of sight end the talk. On return the picture plays again, but the call is
    // back at its unanswered state.
    await phone.pass(120_000);
    act(() => phone.foreground());
    await phone.pass(PLAYS);
    expect([phone.sees("您确定要远程开门么?"), phone.sees("接听"), phone.videos.isStreaming]).toEqual([
      false,
      true,
      true,
    ]);
    expect(phone.videos.isMicrophoneOn).toBe(false);
  });

  // The two ages enclose a limit of one minute.
  test.each([
    [59_000, false],
    [61_000, true],
  ])("a push that is tapped after %i ms is missed: %s", async (age, isMissed) => {
    const { phone } = await startAtLock();
    // The page of the lock is left first, so the ring is opened through its notice.
    await phone.back();
    lockNamed(phone, "入户门锁").hand.pressBell();
    await phone.pass(age);
    await tapNotice(phone);
    await phone.pass(PLAYS);
    expect([phone.sees("未接听～"), phone.videos.isStreaming]).toEqual([isMissed, !isMissed]);
    // A missed call must not even wake the lock.
    expect(services(phone, "WakeUp").length > 0).toBe(!isMissed);
    await phone.tap("返回");
    expect(phone.front).toBe("family");
  });

  test("a call of B above that of A shows nothing of A's unlock, and each opens its own door", async () => {
    const { phone, lock: a } = await startTalk("call");
    const b = lockNamed(phone, "邻居家门锁");
    // A's unlock stays unanswered until B's call lies above it.
    const late = phone.holdNext("Qvaliiot.invokeService");
    await phone.tap("远程开门");
    await phone.tap("确认");
    b.hand.pressBell();
    await tapNotice(phone);
    late.release();
    await phone.pass(PLAYS);
    expect([phone.toasts, a.isStreaming, b.isStreaming, b.isLocked]).toEqual([[], false, true, true]);
    await phone.tap("接听");
    await phone.pass(1000);
    await phone.tap("远程开门");
    await phone.tap("确认");
    await phone.tap("挂断");
    await phone.pass(PLAYS);
    // One unlock each, in the order of the calls: had B's page used the lock of the page below,
    // A's id would stand here twice.
    expect(services(phone, "Remoteunlock")).toEqual([a.device.iotId, b.device.iotId]);
    // Hanging up on B uncovers A's call, which streams again with the microphone off.
    expect([a.isStreaming, b.isStreaming, phone.videos.isMicrophoneOn]).toEqual([true, false, false]);
  });

  // A pushTime of 1 lies far in the past, so that page opens as a missed call.
  test.each([
    ["missed call", { targetPage: "DozeZiduLiveBellPage", pushTime: 1 }],
    ["visitor page", { targetPage: "DozeZiduVisitorPage" }],
  ])("A's unlock isn't told over B's %s", async (_, push) => {
    const { phone, lock } = await startTalk("call");
    const late = phone.holdNext("Qvaliiot.invokeService");
    await tapAll(phone, "远程开门", "确认");
    await phone.open("qvDozeZidu", { ...push, iotId: lockNamed(phone, "邻居家门锁").device.iotId });
    late.release();
    await phone.pass(500);
    // The unlock itself has worked; only its message is withheld, since it would seem to speak of
    // B.
    expect([lock.isLocked, phone.toasts]).toEqual([false, []]);
  });

  test("a pushed call tells of its failed unlock also when its stream has stopped", async () => {
    const { phone } = await startAtLock();
    lockNamed(phone, "邻居家门锁").hand.pressBell();
    await tapNotice(phone);
    await phone.pass(PLAYS);
    await phone.tap("接听");
    await phone.pass(1000);
    phone.hostAnswers("Qvaliiot.invokeService", { code: 100 });
    const late = phone.holdNext("Qvaliiot.invokeService");
    await tapAll(phone, "远程开门", "确认");
    // The background stops the stream while the unlock is still unanswered. The call is still the
    // page in front, so its failure has to be told.
    act(() => phone.background());
    await phone.pass(50);
    late.release();
    await phone.pass(50);
    expect(phone.toasts).toEqual(["发送失败"]);
  });

  test("a call that is out of sight for a moment gets its picture all the same", async () => {
    const { phone, lock } = await startAtLock();
    lock.hand.pressBell();
    await phone.pass(100);
    // The page goes away 100 ms after the ring, before the picture has come, and must load anew on
    // return.
    act(() => phone.background());
    await phone.pass(100);
    act(() => phone.foreground());
    await phone.pass(PLAYS);
    expect([phone.sees("点击重试"), phone.videos.isStreaming]).toEqual([false, true]);
  });

  test("without an id nothing goes out", async () => {
    const { phone } = await startAtLock();
    // The page opens without an iotId. It offers the retry instead of the answer button, and wakes
    // no lock.
    await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage" });
    await phone.pass(15_000);
    expect([phone.sees("点击重试"), phone.sees("接听"), services(phone, "WakeUp")]).toEqual([true, false, []]);
  });
});
