import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";

/** The kinds of message that are more than a text. */
export const MESSAGE_TYPE = { deviceShare: 2, familyShare: 3, sceneLog: 8 } as const;

/** What has become of an invitation. */
export const SHARE_STATE = { waiting: 100, accepted: 101, expired: 103 } as const;

export const PAGE_SIZE = 10;

export interface MessageCategory {
  /** The `messageType` of its messages. */
  type: number;
  title?: string;
  icon?: string;
  /** Of its newest message, as "2024-03-05 08:09:10". */
  dateTime?: string;
  content?: string;
  /** 0: nothing is unread. */
  redPointFlag?: number;
}

export interface MessageItem {
  messageId: Id;
  messageType?: number;
  title?: string;
  content?: string;
  createTime?: string;
  /** Of an invitation: one of `SHARE_STATE`, sometimes as text. */
  statusCode?: number | string;
  /** To which the invitation to a device was sent. */
  userPhoneNo?: string;
  /** The home, or the device, to which it invites. */
  messageBody?: { familyId?: Id; roleType?: number; iotId?: string; batchId?: string; identityId?: string } | null;
}

export interface SceneLogDay {
  date: string;
  dayOfWeek?: string;
  sceneLogDetails?: (SceneLogEntry | null)[] | null;
}

/** One run of a scene. */
export interface SceneLogEntry {
  messageId?: Id;
  time?: string;
  sceneName?: string;
  sceneType?: string;
  successFlag?: boolean;
  result?: string;
}

export interface SceneLogFailDevice {
  deviceName?: string;
  nickName?: string;
  configStatus?: string;
  failReason?: string | null;
}

const MESSAGES = "/kavo/messageCenter/message";

export const getMessageType = () =>
  HttpHelper.BASEGET<{ data?: MessageCategory[] | null } | null>("/kavo/messageCenter/category");

/** Pages count from 1. The scene log answers days, and counts the runs in them. */
export const getMessage = <Entry = MessageItem>(query: { currentPage: number; pageSize: number; messageType?: Id }) =>
  HttpHelper.BASEGET<{ data?: Entry[] | null } | null>(MESSAGES, query);

export const removeMessage = (messageId: Id) => HttpHelper.BASEPOST(MESSAGES, { messageIdList: [messageId] });

/** The devices that failed in one run of a scene. */
export const getSceneMessageList = (messageId: Id) =>
  HttpHelper.BASEGET<SceneLogFailDevice[] | null>(MESSAGES + path`/${messageId}`);
