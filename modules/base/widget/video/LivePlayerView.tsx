/*
 * Shows a live picture and lays a cover over it while connecting or after a failure. Commands go
 * down through the inherited `send` to the host's view; its events come back to `handleEvent`,
 * which translates them, keeps the status that decides on the cover, and tells the page. The retry
 * button only calls the page's `startVideo`: the view doesn't start anything by itself.
 */
import * as React from "react";
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from "react-native";
import { type LiveViewStatus, VIDEOSTATUS } from "../../constant/video";
import type { LivePlayerCommands, LivePlayerEvent } from "../../host/livePlayer";
import { isSuccess } from "../../host/reply";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import { LoadingView } from "../state/LoadingView";
import { HostPlayer } from "./HostPlayer";
import { VideoView } from "./VideoView";

export interface LivePlayerViewProps {
  /** As wide as the screen is high; turning the screen is the page's part. */
  fullScreen?: boolean;
  style?: StyleProp<ViewStyle>;
  onVideoStatus?: (status: LiveViewStatus) => void;
  /** Whether two-way talk is ready. */
  onCallStatus?: (isReady: boolean) => void;
  /** The play button that stands over a failed picture. */
  startVideo?: () => void;
}

/** The host's video view in a frame of fixed size, which covers it while there is no picture. */
export class LivePlayerView extends VideoView<LivePlayerViewProps> {
  /**
   * No event has come yet, so the view begins under the loading cover.
   */
  override state: { status: LiveViewStatus } = { status: VIDEOSTATUS.CONNECTING };

  start(...values: Parameters<LivePlayerCommands["startWithDevice"]>) {
    this.send("startWithDevice", ...values);
  }
  startIntercom(...values: Parameters<LivePlayerCommands["startIntercom"]>) {
    this.send("startIntercom", ...values);
  }
  startVodWithDevice(...values: Parameters<LivePlayerCommands["startVodWithDevice"]>) {
    this.send("startVodWithDevice", ...values);
  }
  startFYVodWithIotid(...values: Parameters<LivePlayerCommands["startFYVodWithIotid"]>) {
    this.send("startFYVodWithIotid", ...values);
  }
  nextFrame() {
    this.send("nextFrame");
  }
  setPlaySpeed(speed: number) {
    this.send("setPlaySpeed", speed);
  }
  restoreZoom() {
    this.send("restoreZoom");
  }

  private readonly handleEvent = (event: LivePlayerEvent) => {
    // A reply with a failure code changes nothing here, neither the cover nor what the page knows.
    // The cover for a failed picture comes from a successful reply whose result isn't in
    // `pictureStatus`.
    if (!isSuccess(event)) return;
    if (event.type === "Intercom") this.props.onCallStatus?.(event.result === "ready");
    // `currentTime` isn't in the table either: let through, it would count as a failure and cover
    // a running picture.
    if (event.type !== "linkVisual" || event.result === "currentTime") return;
    const status = pictureStatus[event.result] ?? VIDEOSTATUS.CONNECTFAIL;
    // Pausing and restoring don't touch the cover: a picture paused after "ready" stays visible,
    // and a failed one keeps its button. The page hears of both all the same.
    if (status !== VIDEOSTATUS.PAUSE && status !== VIDEOSTATUS.RESTORE) this.setState({ status });
    this.props.onVideoStatus?.(status);
  };

  /**
   * Null means that the picture is free to be seen; of the statuses kept in the state this leaves
   * only success.
   */
  private cover() {
    const { status } = this.state;
    if (status === VIDEOSTATUS.CONNECTING) return <LoadingView />;
    if (status !== VIDEOSTATUS.CONNECTFAIL) return null;
    return (
      <>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="播放"
          hitSlop={12}
          onPress={() => this.props.startVideo?.()}
        >
          <Image source={images.play()} style={styles.play} />
        </TouchableOpacity>
        <Text style={styles.failure}>{strings.camera.connectFailTip}</Text>
      </>
    );
  }

  override render() {
    const { fullScreen, style } = this.props;
    // The player and its cover share one size, so the cover fits exactly in both layouts.
    const size = fullScreen ? styles.fullScreen : styles.inPage;
    const cover = this.cover();
    // The player stays mounted beneath the cover. Taken out while connecting, it would leave
    // `send` without a view, and the command to start would be lost.
    return (
      <View style={style}>
        <HostPlayer ref={this.player} style={size} onStateChange={this.handleEvent} />
        {cover && <View style={[styles.cover, size]}>{cover}</View>}
      </View>
    );
  }
}

/**
 * A result that is missing here, such as "PlayEnd", becomes `CONNECTFAIL` in `handleEvent`.
 */
const pictureStatus: Partial<Record<string, LiveViewStatus>> = {
  connect: VIDEOSTATUS.CONNECTING,
  ready: VIDEOSTATUS.CONNECTSUCCESS,
  SeekReady: VIDEOSTATUS.CONNECTSUCCESS,
  Pause: VIDEOSTATUS.PAUSE,
  Restore: VIDEOSTATUS.RESTORE,
};

/**
 * Read once as the module loads, so the sizes don't follow a later change of the screen.
 */
const { screenWidth, screenHeight } = dimens;
const styles = StyleSheet.create({
  inPage: { width: screenWidth, height: scaleHeight(210) },
  fullScreen: { width: screenHeight, height: screenWidth },
  cover: { position: "absolute", left: 0, top: 0, alignItems: "center", justifyContent: "center" },
  play: { width: scale(24), height: scale(24) },
  failure: { marginTop: scaleHeight(14), fontSize: dimens.fontSize16, color: colors.white },
});
