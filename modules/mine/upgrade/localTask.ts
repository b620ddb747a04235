import { observable } from "mobx";
import { UPGRADE_STATUS, type UpgradeStatus } from "../../base/constant/upgrade";
import type { BleTaskRecord } from "./cloud";

/** A row of the local tab. Each is observed by itself, so that a report redraws its own row only. */
export interface LocalTask extends BleTaskRecord {
  /** `IN_PROGRESS` from the confirmation on, also while it waits for its turn. */
  upgradeStatus: UpgradeStatus;
  /** Percent. */
  progress: number;
  /** Not seen since the scan began, or not lately. */
  outOfRange: boolean;
  /** When it was last seen. */
  scanTime: number;
}

export const localTaskOf = (record: BleTaskRecord): LocalTask =>
  observable(
    { ...record, upgradeStatus: UPGRADE_STATUS.CONFIRM, progress: 0, outOfRange: true, scanTime: Date.now() },
    undefined,
    { deep: false },
  );

/** Such a device sleeps: it is never looked for, and the user wakes it for its upgrade. */
export const isLowPower = (task: LocalTask): boolean => task.lowPowerDevice === 1;

export const awaitsUser = (task: { upgradeStatus: UpgradeStatus }): boolean =>
  task.upgradeStatus === UPGRADE_STATUS.CONFIRM;

export const isSameModule = (a: BleTaskRecord, b: BleTaskRecord): boolean =>
  a.iotId === b.iotId && a.moduleName === b.moduleName;

/** Scans write a name in either case. */
export const hasName = (task: LocalTask, name?: string): boolean =>
  !!name && String(task.deviceName).toLowerCase() === String(name).toLowerCase();
