/*
 * Draws the live view's row of round buttons over a white strip at the bottom edge. It holds no
 * state: the flags for recording, talk and mute come from the store, and they pick both the icon
 * and the handler, so one button starts and ends the same thing. The store's handlers are passed
 * on unwrapped, which works because they are bound there.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors, scale } from "../resource";
import { cameraImages as images } from "../resource/cameraImages";
import type { DozeZiduLiveVideoSource } from "./DozeZiduLiveVideoStore";
import { RoundButton } from "./RoundButton";
import { strings } from "./strings";

/**
 * Only the strip has this height; the row of buttons rises above it.
 */
export const BAR_HEIGHT = scale(64);

/** The five controls of the live view. Those that need the picture do nothing without it. */
export const BottomBar = observer(({ live, onPlayBack }: { live: DozeZiduLiveVideoSource; onPlayBack: () => void }) => {
  const { isRecord, isTalking, isMute } = live;
  // With "box-none" the row itself takes no touches, so those beside a button and above the strip
  // reach what lies beneath.
  return (
    <View pointerEvents="box-none" style={styles.buttons}>
      <View style={styles.bar} />
      <RoundButton
        label={strings.record}
        icon={isRecord ? images.icon_tabbar_video_active() : images.icon_tabbar_video()}
        isOn={isRecord}
        onPress={isRecord ? live.stopRecord : live.startRecord}
      />
      <RoundButton label={strings.snapshot} icon={images.icon_tabbar_take()} onPress={live.takePic} />
      <RoundButton
        label={strings.talk}
        icon={isTalking ? images.hangUp() : images.icon_tabbar_speak()}
        color={isTalking ? colors.red : colors.colorTheme}
        isOn={isTalking}
        onPress={isTalking ? live.stopVideoVoice : live.playVoiceWithDebounce}
      />
      <RoundButton
        label={strings.mute}
        icon={isMute ? images.icon_volume_mute() : images.icon_volume()}
        isOn={isMute}
        onPress={live.toggleMute}
      />
      <RoundButton label={strings.playBack} icon={images.icon_tabbar_playback()} onPress={onPlayBack} />
    </View>
  );
});

/**
 * The row gets no height from this, so it grows with its tallest button.
 */
const foot = { position: "absolute", left: 0, right: 0, bottom: 0 } as const;
const styles = StyleSheet.create({
  // higher than the white bar: Android gives no touch to what stands outside its parent
  buttons: {
    ...foot,
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-evenly",
    paddingBottom: scale(8),
  },
  bar: { ...foot, height: BAR_HEIGHT, backgroundColor: colors.white },
});
