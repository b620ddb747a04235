/*
 * Shows the two video players with a row of text buttons below each, since their methods are
 * called through refs and not by props. A button that starts video or an intercom first wakes the
 * front door's lock and then passes on its id. What the players report goes to `say`.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { LivePlayerView } from "../../modules/base/widget/video/LivePlayerView";
import { QvVideoPlayer } from "../../modules/base/widget/video/QvVideoPlayer";
import { lockOf } from "../home/lock/Lock";
import { Sample } from "./Sample";

/** The front door's lock, woken: asleep it sends no picture. */
function camera(): string {
  // Looked up at each call, so the lock is woken by the press that needs it and not by rendering.
  const device = window.phone.home.device("入户门锁");
  lockOf(device).wake();
  return device.iotId;
}

/**
 * Each key is the label of its button and its React key; the buttons stand in the order in which
 * the keys are written.
 */
function Controls({ does }: { does: Record<string, () => void> }) {
  return (
    <View style={styles.controls}>
      {Object.entries(does).map(([name, act]) => (
        <Text key={name} accessibilityRole="button" onPress={act} style={styles.control}>
          {name}
        </Text>
      ))}
    </View>
  );
}

export function Video() {
  const player = React.useRef<QvVideoPlayer>(null);
  // LivePlayerView also asks for its video itself, through `startVideo`; that callback uses this
  // ref to call back into the same view.
  const live = React.useRef<LivePlayerView>(null);
  return (
    <>
      <Sample name="QvVideoPlayer">
        {({ say }) => (
          <>
            <QvVideoPlayer
              ref={player}
              videoStyle={styles.player}
              onStateChange={say("onStateChange")}
              onVoiceStateChange={say("onVoiceStateChange")}
            />
            <Controls
              does={{
                // While no player is mounted, `?.` skips the arguments too, so the lock is not
                // woken either.
                startFYDevice: () => player.current?.startFYDevice(camera()),
                startFYIntercom: () => player.current?.startFYIntercom(camera(), 0),
                pause: () => player.current?.pause(),
                restore: () => player.current?.restore(),
                stop: () => player.current?.stop(),
                // The answer comes as a promise, so it is reported once that resolves; `void`
                // keeps the handler's result empty.
                getDuration: () => void player.current?.getDuration().then(say("getDuration")),
              }}
            />
          </>
        )}
      </Sample>
      <Sample name="LivePlayerView">
        {({ say }) => (
          <>
            <LivePlayerView
              ref={live}
              onVideoStatus={say("onVideoStatus")}
              onCallStatus={say("onCallStatus")}
              startVideo={() => live.current?.startFYDevice(camera())}
            />
            <Controls
              does={{
                startFYDevice: () => live.current?.startFYDevice(camera()),
                stop: () => live.current?.stop(),
              }}
            />
          </>
        )}
      </Sample>
    </>
  );
}

/**
 * The player's 343 by 193 is close to 16:9, as 343 * 9 / 16 is about 193.
 */
const styles = StyleSheet.create({
  player: { width: 343, height: 193 },
  controls: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" },
  control: { padding: 12, color: "#2eb095", fontSize: 14 },
});
