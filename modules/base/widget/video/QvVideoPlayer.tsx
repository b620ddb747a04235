/*
 * Shows the host's video view and sorts its events into two callbacks, one for the picture and one
 * for talk. Each event is logged, translated by one of the two tables below, and passed on with
 * its status and in its original form. Nothing is kept in between, so the page has to remember the
 * status itself.
 */
import * as React from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { VIDEO_STATUS, type VideoStatus } from "../../constant/video";
import type { LivePlayerEvent } from "../../host/livePlayer";
import { isSuccess } from "../../host/reply";
import { System } from "../../util/System";
import { HostPlayer } from "./HostPlayer";
import { VideoView } from "./VideoView";

export interface QvVideoPlayerProps {
  videoStyle?: StyleProp<ViewStyle>;
  /** The picture, and every failure that names no other. */
  onStateChange?: (status: VideoStatus, event: LivePlayerEvent) => void;
  /** Two-way talk. */
  onVoiceStateChange?: (status: VideoStatus, event: LivePlayerEvent) => void;
}

/** The host's video view alone: the page drives it by a reference and keeps its state. */
export class QvVideoPlayer extends VideoView<QvVideoPlayerProps> {
  getDuration() {
    return this.ask("getDuration");
  }
  setVoiceChangeType(type: number) {
    this.send("setVoiceChangeType", type);
  }

  private readonly handleEvent = (event: LivePlayerEvent) => {
    System.SystemPrintf("QvVideoPlayer", "onStateChange", event);
    const { onStateChange, onVoiceStateChange } = this.props;
    // Failure is checked before the type, so a failed "Intercom" reply reaches `onStateChange` as
    // `FAIL`, not the voice callback.
    if (!isSuccess(event)) onStateChange?.(VIDEO_STATUS.FAIL, event);
    else if (event.type === "linkVisual")
      onStateChange?.(pictureStatus[event.result] ?? VIDEO_STATUS.CONNECTFAIL, event);
    else if (event.type === "Intercom")
      onVoiceStateChange?.(voiceStatus[event.result] ?? VIDEO_STATUS.VOICEFAIL, event);
    else onStateChange?.(VIDEO_STATUS.FAIL, event);
  };

  override render() {
    return <HostPlayer ref={this.player} style={this.props.videoStyle} onStateChange={this.handleEvent} />;
  }
}

/**
 * Here the end of a clip has its own entry, so "PlayEnd" is a stop and not a failed connection. A
 * result without an entry becomes `CONNECTFAIL`.
 */
const pictureStatus: Partial<Record<string, VideoStatus>> = {
  connect: VIDEO_STATUS.CONNECTING,
  ready: VIDEO_STATUS.CONNECTSUCCESS,
  SeekReady: VIDEO_STATUS.CONNECTSUCCESS,
  Pause: VIDEO_STATUS.PAUSE,
  Restore: VIDEO_STATUS.RESTORE,
  currentTime: VIDEO_STATUS.CURRENTTIME,
  PlayEnd: VIDEO_STATUS.STOP,
  stop: VIDEO_STATUS.STOP,
};

/**
 * Any other result of a successful talk event counts as `VOICEFAIL`.
 */
const voiceStatus: Partial<Record<string, VideoStatus>> = {
  connect: VIDEO_STATUS.VOICECONNECTIONG,
  ready: VIDEO_STATUS.VOICECONNECT,
};
