import type { Id } from "../../base/cloud/records";

/** The cloud's copy of one key of the lock. */
export interface LockUserKey {
  iotId: string;
  /** The key's `KeyType`. */
  lockUserType: number;
  /** Its id in the cloud, used in paths. The app sends the slot when it creates the record. */
  lockUserId: Id;
  lockUserNickname: string;
  /** Its slot on the lock: the `KeyID`. */
  lockUserNo: number;
}

export type KeysByKind = Partial<Record<"fingerprint" | "cipher" | "card" | "face", LockUserKey[] | null>>;

/** A person to whom keys belong. Only the cloud knows users; the lock knows keys. */
export interface VirtualUser {
  virtualUserId: Id;
  virtualUserNickname: string;
  avatar?: string | null;
  /** Sums up the user's keys. */
  openLockType?: string | null;
}

export interface MemberDetail {
  virtualUserNickname: string;
  avatar?: string | null;
  isAdmin?: boolean;
  openLockType?: KeysByKind | null;
}

export interface LockUserPortal {
  adminInfo?: VirtualUser | null;
  noBindUserKeys?: (KeysByKind & { total?: number }) | null;
  virtualUserInfos?: VirtualUser[] | null;
}

/** A periodic password. */
export interface CycleKeyRecord {
  /** Its slot on the lock. */
  keyId: number;
  keyName: string;
  /** Day codes joined by "/"; "0" is once. */
  circleTime: string;
  password: string;
  /** HH:mm, as is `endTime`. */
  startTime: string;
  endTime: string;
  enable: number;
}

/** A one-time password. */
export interface TempLockRecord {
  /** YYYY-MM-DD HH:mm:ss, as is `endTime`. */
  startTime: string;
  endTime: string;
  tempKey: string;
}

/** Settings that only the app and the cloud use. Switches are 0 or 1, hours "HH:00". */
export interface LockExtendInfo {
  /** The home page offers the live view. */
  realTimeVideo?: number;
  /** There are records that the user hasn't seen. */
  readMark?: number;
  messagePush?: number;
  messagePushStartTime?: string;
  messagePushEndTime?: string;
  doorbellMessage?: number;
  stayVideo?: number;
  abnormalMessage?: number;
}

export interface CloudStorageStatus {
  /** 0 valid until `endTime`, 1 expired, 2 never bought. */
  status: number;
  endTime?: number | string | null;
  /** A free plan can be claimed. */
  hasFreeCloudStorage?: boolean;
}

export interface StorageCombo {
  id: Id;
  months: number;
  /** Addresses of the plan's card. */
  selectedPic: string;
  unselectedPic: string;
}

export interface StorageOrderRequest {
  iotId: string;
  /** The lock's name. */
  productName: string;
  comboId: Id;
  paymentType: number;
}

export interface StorageOrderStatus {
  /** 0 bought, 1 failed, 2 pending. */
  orderStatus: number;
  /** The new end of the storage. */
  endTime?: number | string | null;
  errorCode?: Id | null;
  contactNumber?: string | null;
}

export interface LockLogRecord {
  /** YYYY-MM-DD */
  dateStr: string;
  /** HH:mm:ss */
  timeStr: string;
  content: string;
  /** 3 is an alarm. */
  recordType?: number;
  virtualUserNickname?: string | null;
  avatar?: string | null;
}

export interface VisitorEvent {
  eventId: string;
  eventType: number;
  eventTime: string;
  eventPicUrl?: string | null;
  eventPicThumbUrl?: string | null;
}

export interface EventClip {
  vodUrl: string;
  fileName: string;
  beginTime: string;
  endTime: string;
}
