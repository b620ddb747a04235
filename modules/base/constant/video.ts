import type { ValueOf } from "./ValueOf";

/** States of the live view; the player with intercom has its own, `VIDEO_STATUS`. */
export const VIDEOSTATUS = {
  CONNECTING: 1,
  CONNECTFAIL: 2,
  CONNECTSUCCESS: 3,
  PAUSE: 4,
  RESTORE: 5,
  NOVIDEO: 6,
  OFFLINE: 7,
} as const;
export type LiveViewStatus = ValueOf<typeof VIDEOSTATUS>;

/** States of the video player with intercom. */
export const VIDEO_STATUS = {
  CONNECTING: 1,
  CONNECTFAIL: 2,
  CONNECTSUCCESS: 3,
  PAUSE: 4,
  RESTORE: 5,
  FAIL: 6,
  CURRENTTIME: 7,
  STOP: 8,
  VOICECONNECTIONG: 9,
  VOICECONNECT: 10,
  VOICEFAIL: 11,
} as const;
export type VideoStatus = ValueOf<typeof VIDEO_STATUS>;
