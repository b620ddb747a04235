/*
 * Draws the window above a page of events: a clip with its cover and progress bar, or a picture,
 * under one top bar. The components keep no state: they read `ClipPlayer`, and each press calls
 * one of its methods. The video view reports to `handleState`, the status set there decides what
 * the cover shows, and through `viewRef` the player commands the view.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { VIDEO_STATUS } from "../../base/constant/video";
import { IconButton } from "../../base/widget/button/IconButton";
import { ModalWindow } from "../../base/widget/sheet/ModalWindow";
import { QvVideoPlayer } from "../../base/widget/video/QvVideoPlayer";
import { colors, dimens, scale } from "../resource";
import { cameraImages as images } from "../resource/cameraImages";
import { Loading } from "../widget/Loading";
import type { ClipPlayer } from "./ClipPlayer";
import { strings } from "./strings";
import { VideoProgress } from "./VideoProgress";

/**
 * The player is handed down whole, not its values, so that each observer follows just the fields
 * it reads: a new status redraws the cover but not the window around it.
 */
interface Props {
  player: ClipPlayer;
}

const { screenWidth, screenHeight } = dimens;

/** The window in which an event's clip plays, or its picture is shown. */
export const MyVideo = observer(({ player }: Props) => {
  const { clip, picture, isEnlarged } = player;
  // Without a provider the context is null, and both insets count as 0.
  const { top = 0, bottom = 0 } = React.useContext(SafeAreaInsetsContext) ?? {};
  // Enlarged, the box is an upright 16:9 as wide as the screen, but no taller than the insets
  // leave. With a screen of 360 by 640 and a top inset of 24, the ratio gives 640 and the limit
  // 616, so it is 616 high; on 360 by 800 it is 640.
  const large = { width: screenWidth, height: Math.min((screenWidth * 16) / 9, screenHeight - top - bottom) };
  // Later children lie above earlier ones: the cover over the video, then the foot bar, and the
  // top bar last, so that closing stays within reach whatever is shown.
  return (
    <ModalWindow visible={player.isVisible} from="middle" onBack={player.close}>
      <View style={[styles.window, isEnlarged && styles.black]}>
        <View style={[styles.box, styles.black, isEnlarged ? large : styles.small]}>
          {clip && (
            <>
              <QvVideoPlayer ref={player.viewRef} videoStyle={styles.fill} onStateChange={player.handleState} />
              <Cover player={player} />
              <View style={[styles.bar, styles.foot]}>
                <VideoProgress player={player} />
              </View>
            </>
          )}
          {!!picture && <Image accessibilityLabel={strings.picture} source={{ uri: picture }} style={styles.fill} />}
          <TopBar player={player} />
        </View>
      </View>
    </ModalWindow>
  );
});

/**
 * Muting is offered for a clip alone, while download serves both, as the player picks what to
 * save. The labels name what a press will do, not the present state: a muted clip offers `unmute`.
 */
const TopBar = observer(({ player }: Props) => {
  const { clip, isMuted, isEnlarged } = player;
  return (
    <View style={[styles.bar, styles.head]}>
      <IconButton label={strings.close} icon={images.closeVideo()} size={22} onPress={player.close} />
      <View style={styles.gap} />
      {clip && (
        <IconButton
          label={isMuted ? strings.unmute : strings.mute}
          icon={isMuted ? images.icon_mute() : images.icon_not_mute()}
          size={22}
          onPress={player.toggleMute}
        />
      )}
      <IconButton label={strings.download} icon={images.item_download_icon()} size={22} onPress={player.download} />
      <IconButton
        label={isEnlarged ? strings.shrink : strings.enlarge}
        icon={isEnlarged ? images.smallVideo() : images.resizeVideo()}
        size={22}
        onPress={player.toggleSize}
      />
    </View>
  );
});

/**
 * Nothing covers a playing clip, and a loader covers one that connects. Any other status gets the
 * play button, with a text above it if connecting failed. `toggle` resumes a paused clip, but
 * starts it from the beginning after a stop or a failure.
 */
const Cover = observer(({ player }: Props) => {
  const { status } = player;
  if (status === VIDEO_STATUS.CONNECTSUCCESS) return null;
  if (status === VIDEO_STATUS.CONNECTING) return <Loading />;
  return (
    <>
      {status === VIDEO_STATUS.CONNECTFAIL && <Text style={styles.failure}>{strings.loadFailed}</Text>}
      <IconButton
        label={strings.play}
        icon={images.play_icon()}
        size={26}
        onPress={player.toggle}
        style={styles.play}
      />
    </>
  );
});

/**
 * `fill` is absolute, so the video and the picture take no room in the layout and the box centres
 * the cover's text and button over them.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", justifyContent: "center" },
  black: { backgroundColor: "#000" },
  box: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  small: { width: scale(340), height: scale(280), borderRadius: scale(8) },
  fill: { position: "absolute", width: "100%", height: "100%" },
  // white signs must be seen on a bright picture too
  bar: { position: "absolute", left: 0, right: 0, backgroundColor: "rgba(0, 0, 0, 0.3)" },
  head: { top: 0, padding: scale(15), flexDirection: "row", gap: scale(22) },
  foot: { bottom: 0, paddingVertical: scale(4) },
  gap: { flex: 1 },
  failure: { marginBottom: scale(10), fontSize: dimens.fontSize14, color: colors.white },
  play: { margin: 0, padding: scale(15), borderRadius: scale(28), backgroundColor: "rgba(90, 90, 90, 0.6)" },
});
