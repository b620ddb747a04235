import type { NativeResult } from "./types";

/**
 * The host registers under this name a native view, which decodes and shows video, and a native module, which answers
 * questions about one mounted view.
 */
export const LIVE_PLAYER = "RTNQVLivePlayerView";

type Three = [unknown, unknown, unknown];

/** What a mounted view does on command. `FY` is the cloud IoT platform; values typed `unknown` are the host's own. */
export interface LivePlayerCommands {
  /** Shows what the device's camera sees. */
  startFYDevice(iotId: string): void;
  /** Two-way talk with the device; voice mode 0 is normal voice, 1 video voice. */
  startFYIntercom(iotId: string, voiceMode: number): void;
  startWithDevice(...values: [...Three, unknown, unknown]): void;
  stop(): void;
  /** A recorded clip, not a live stream; `restore` goes on with it. */
  pause(): void;
  restore(): void;
  nextFrame(): void;
  restoreZoom(): void;
  seekToDuration(seconds: number): void;
  setPlaySpeed(speed: number): void;
  mute(silent: boolean): void;
  startIntercom(...values: [...Three, unknown]): void;
  stopIntercom(): void;
  startVodWithDevice(...values: [...Three, unknown]): void;
  setDataSource(): void;
  /** Plays a recorded clip. Every page sends 0 as the number. */
  startVodWithHLSPath(address: string, number: number): void;
  startFYVodWithIotid(...values: [...Three, unknown, unknown]): void;
  setVoiceChangeType(type: number): void;
}

/** The commands in the order in which the native view declares them; they reach it by name. */
export const livePlayerCommands = [
  "startFYDevice",
  "startFYIntercom",
  "startWithDevice",
  "stop",
  "pause",
  "restore",
  "nextFrame",
  "restoreZoom",
  "seekToDuration",
  "setPlaySpeed",
  "mute",
  "startIntercom",
  "stopIntercom",
  "startVodWithDevice",
  "setDataSource",
  "startVodWithHLSPath",
  "startFYVodWithIotid",
  "setVoiceChangeType",
] as const satisfies readonly (keyof LivePlayerCommands)[];

/** Each question names the mounted view by its tag. */
export interface LivePlayerHost {
  getCurrentPosition(view: number): Promise<NativeResult>;
  /** `data` is the clip's length in seconds, as a number or as text. */
  getDuration(view: number): Promise<NativeResult & { data?: number | string }>;
  startRecordVideo(view: number): Promise<NativeResult>;
  /** 200 once the recording is in the phone's photo album. */
  stopRecordVideo(view: number): Promise<NativeResult>;
  /** 200 once the current frame is in the phone's photo album; `result` is the picture's local path. */
  videoSnapshot(view: number): Promise<NativeResult<string>>;
}

/** What the view raises as `onStateChange`. */
export interface LivePlayerEvent {
  /** 200 is success, as a number or as text. */
  code: number | string;
  /** "linkVisual" speaks of the picture, "Intercom" of two-way talk. */
  type: string;
  /**
   * Of the picture: "connect", "ready", "SeekReady", "Pause", "Restore", "currentTime", "PlayEnd", "stop"; of talk:
   * "connect", "ready". Any other word is a failure.
   */
  result: string;
  /** With "currentTime": the position in seconds. */
  data?: number | string;
}
