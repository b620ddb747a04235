import type { ValueOf } from "./ValueOf";

/** `CONFIRM`: the upgrade waits for the user. */
export const UPGRADE_STATUS = { CONFIRM: "CONFIRM", IN_PROGRESS: "IN_PROGRESS" } as const;
export type UpgradeStatus = ValueOf<typeof UPGRADE_STATUS>;

/** The same on Alibaba's IoT platform, which has names of its own. */
export const FY_UPGRADE_STATUS = {
  CONFIRM: "TO_BE_UPGRADED",
  IN_PROGRESS: "UPGRADING",
  SUCCEEDED: "SUCCEEDED",
  FAILED: "FAILED",
} as const;
export type FyUpgradeStatus = ValueOf<typeof FY_UPGRADE_STATUS>;

/** In a report on a running upgrade; a report without one means `IN_PROGRESS`. */
export const UPGRADE_RESULT = {
  CONFIRM: "CONFIRM",
  QUEUED: "QUEUED",
  NOTIFIED: "NOTIFIED",
  IN_PROGRESS: "IN_PROGRESS",
  SUCCEEDED: "SUCCEEDED",
  FAILED: "FAILED",
  CANCELED: "CANCELED",
} as const;
export type UpgradeResult = ValueOf<typeof UPGRADE_RESULT>;

/** Who carries an upgrade out: the device over its Wi-Fi, the phone over Bluetooth, or Alibaba's IoT platform. */
export const TASK_PROVIDER_MODE = { WIFI: "wifi", BLE: "ble", FEIYAN: "FEIYAN" } as const;
export type TaskProviderMode = ValueOf<typeof TASK_PROVIDER_MODE>;
