/*
 * Checks both video views on top of the native `HostPlayer`, from the page's side and from the
 * host's. Events are raised on the host's view and followed up to the page's callbacks; commands
 * and questions are followed down to React Native's dispatcher and a fake host module. The last
 * test takes the live view through a whole course of events and watches its cover.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { NativeModules, UIManager } from "react-native";
import { VIDEO_STATUS, VIDEOSTATUS } from "../../constant/video";
import { LIVE_PLAYER } from "../../host/livePlayer";
import { LivePlayerView } from "./LivePlayerView";
import { QvVideoPlayer } from "./QvVideoPlayer";

// the view that goes to phones, in place of the simulated one
jest.mock("./HostPlayer", () => jest.requireActual("./HostPlayer.tsx"));

const hostView = () => screen.UNSAFE_getByType(LIVE_PLAYER as never);
/**
 * Calls the view's `onStateChange` with the wrapping that a native event has, which `HostPlayer`
 * must take off.
 */
const raise = (code: number | string, type: string, result: string) =>
  fireEvent(hostView(), "stateChange", { nativeEvent: { code, type, result } });

const picture = "linkVisual";
const talk = "Intercom";

// A success code may be text or a number. The last two rows show what ends up with the picture's
// callback as `FAIL`: a failed talk event and an unknown type.
test.each([
  ["200", picture, "ready", ["picture", VIDEO_STATUS.CONNECTSUCCESS]],
  [200, picture, "PlayEnd", ["picture", VIDEO_STATUS.STOP]],
  [200, picture, "lost", ["picture", VIDEO_STATUS.CONNECTFAIL]],
  [200, talk, "ready", ["talk", VIDEO_STATUS.VOICECONNECT]],
  [200, talk, "lost", ["talk", VIDEO_STATUS.VOICEFAIL]],
  [500, talk, "ready", ["picture", VIDEO_STATUS.FAIL]],
  [200, "weather", "ready", ["picture", VIDEO_STATUS.FAIL]],
])("the player tells its page of %s %s %s", (code, type, result, told) => {
  const heard: unknown[] = [];
  render(
    <QvVideoPlayer
      onStateChange={(status, event) => heard.push("picture", status, event)}
      onVoiceStateChange={(status, event) => heard.push("talk", status, event)}
    />,
  );
  raise(code, type, result);
  // The arguments of both callbacks land in one flat list, so a second report would make it too
  // long.
  expect(heard).toEqual([...told, { code, type, result }]);
});

test("a page's commands and questions reach its own view", async () => {
  const send = jest.spyOn(UIManager, "dispatchViewManagerCommand").mockReturnValue();
  const getDuration = jest.fn(async () => ({ code: 200, data: "31" }));
  NativeModules[LIVE_PLAYER] = { getDuration };
  const player = React.createRef<QvVideoPlayer>();
  render(<QvVideoPlayer ref={player} />);

  player.current!.startVodWithHLSPath("https://clips/1.m3u8", 0);
  player.current!.stop();
  await expect(player.current!.getDuration()).resolves.toEqual({ code: 200, data: "31" });

  // The tag that came with the question must also be on both commands: this shows that they
  // reached the same view.
  const [tag] = getDuration.mock.lastCall as unknown as [number];
  expect(send.mock.calls).toEqual([
    [tag, "startVodWithHLSPath", ["https://clips/1.m3u8", 0]],
    [tag, "stop", []],
  ]);
});

test("the live view covers itself while it has no picture, and hands the retry to its page", () => {
  const startVideo = jest.fn();
  const onVideoStatus = jest.fn();
  render(<LivePlayerView startVideo={startVideo} onVideoStatus={onVideoStatus} />);
  expect(screen.getByText("加载中...")).toBeTruthy();
  raise("200", picture, "ready");
  raise(200, picture, "Pause");
  // The failure code makes the view ignore this event, so no button appears, and the status is
  // absent from the list at the end.
  raise(500, picture, "stop");
  expect(screen.queryByText("加载中...")).toBeNull();
  expect(screen.queryByLabelText("播放")).toBeNull();
  // A successful reply, but with a result that the live view doesn't know: this brings up the
  // button.
  raise(200, picture, "PlayEnd");
  fireEvent.press(screen.getByLabelText("播放"));
  expect(startVideo).toHaveBeenCalledTimes(1);
  expect(onVideoStatus.mock.calls.flat()).toEqual([
    VIDEOSTATUS.CONNECTSUCCESS,
    VIDEOSTATUS.PAUSE,
    VIDEOSTATUS.CONNECTFAIL,
  ]);
});
