/*
 * Shows the video player and, while the page is in view, a cover that follows the stream's status:
 * waiting, failed or nothing. The player reports its states to the store, the store turns them
 * into a status, and the cover redraws from that. The key is the store's view number, so raising
 * it unmounts the player and mounts a fresh one.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { VIDEO_STATUS } from "../../base/constant/video";
import { QvVideoPlayer } from "../../base/widget/video/QvVideoPlayer";
import { colors, dimens, scale } from "../resource";
import { Loading } from "../widget/Loading";
import { strings } from "./strings";
import type { VideoBaseStore } from "./VideoBaseStore";

const { CONNECTING, CONNECTFAIL, FAIL, STOP } = VIDEO_STATUS;

interface StreamViewProps {
  stream: VideoBaseStore;
  /**
   * React refills it when a new key replaces the player, so the current player has to be read from
   * it at each use.
   */
  player: React.Ref<QvVideoPlayer>;
  /** A page that is on its way out of sight has stopped its stream: that is no failure to show, or to retry. */
  isShown: boolean;
  children: React.ReactNode;
}

/** The camera's picture on a black ground, and what stands in for it while there is none. */
export const StreamView = observer(({ stream, player, isShown, children }: StreamViewProps) => (
  <View style={styles.ground}>
    <View style={styles.area}>
      <QvVideoPlayer
        key={stream.viewNumber}
        ref={player}
        videoStyle={StyleSheet.absoluteFill}
        onStateChange={stream.handleVideoState}
        onVoiceStateChange={stream.handleVoiceState}
      />
      {isShown && <Cover stream={stream} />}
    </View>
    {children}
  </View>
));

const Cover = observer(({ stream }: { stream: VideoBaseStore }) => {
  const status = stream.videoStatus;
  // The store adds one percent every 100 ms and halts at 99, after about 9.9 seconds, so the
  // number says nothing about the connection itself.
  if (status === CONNECTING)
    return (
      <>
        <Loading />
        <Progress stream={stream} />
      </>
    );
  // Success, like a status not named here, leaves the picture uncovered.
  if (status !== CONNECTFAIL && status !== FAIL && status !== STOP) return null;
  // Retrying goes through the debounce: a second tap within 500 ms of the last is dropped.
  return (
    <>
      <Text style={styles.text}>{strings.liveNetTip}</Text>
      <TouchableOpacity accessibilityRole="button" onPress={() => stream.playVideoWithDebounce()} style={styles.retry}>
        <Text style={styles.retryText}>{strings.retry}</Text>
      </TouchableOpacity>
    </>
  );
});

/** By itself, for it changes ten times a second. */
const Progress = observer(({ stream }: { stream: VideoBaseStore }) => (
  <Text style={styles.text}>{strings.progress(stream.progress)}</Text>
));

/**
 * The area is upright, 9 to 16: a width of 360 gives a height of 640, and what exceeds the ground
 * is cut off.
 */
const { screenWidth } = dimens;
const styles = StyleSheet.create({
  ground: { flex: 1, overflow: "hidden", backgroundColor: "#000" },
  area: { width: screenWidth, height: (screenWidth * 16) / 9, alignItems: "center", justifyContent: "center" },
  text: { marginTop: scale(8), fontSize: dimens.fontSize14, fontVariant: ["tabular-nums"], color: colors.white },
  retry: {
    marginTop: scale(16),
    height: scale(44),
    paddingHorizontal: scale(28),
    justifyContent: "center",
    borderRadius: scale(22),
    borderWidth: 1,
    borderColor: colors.white,
  },
  retryText: { fontSize: dimens.fontSize14, color: colors.white },
});
