import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import type { UpgradeStatus } from "../../base/constant/upgrade";
import type { BleUpgradeTask } from "../../base/store/upgrade/BleTransfer";

export interface TaskRoom {
  roomId: Id;
  roomName: string;
}

/** New firmware for one module of a device, for the phone to bring. */
export interface BleTaskRecord extends BleUpgradeTask {
  deviceNickName?: string;
  productImage?: string;
  room?: TaskRoom | null;
  /** 1: it sleeps, and must be woken by hand. */
  lowPowerDevice?: number;
  /** How to wake it; may hold simple markup. */
  lowPowerMessageV2?: string;
}

/** New firmware for one module of a device, for the cloud to bring. */
export interface CloudUpgradeTask {
  taskId: string;
  iotId: string;
  upgradeStatus: UpgradeStatus;
  /** Percent. */
  progress?: number | null;
  deviceNickName?: string;
  moduleNickName?: string;
}

export interface ProductTasks {
  productKey: string;
  pid: Id;
  productName?: string;
  productImage?: string;
  taskInfoList?: CloudUpgradeTask[] | null;
}

export interface UpgradeRecord {
  taskId: Id;
  productImage?: string;
  deviceNickName?: string;
  upgradeTime?: number | string;
  destVersion?: string;
  moduleNickName?: string;
}

export const getBleTaskList = (familyId: Id) =>
  HttpHelper.BASEGET<{ tasks?: BleTaskRecord[] } | null>(path`/v1/ota/ble/family/${familyId}`);

export const getTaskList = (familyId: Id) =>
  HttpHelper.BASEGET<{ productTasks?: ProductTasks[] } | null>(path`/v2/ota/family/${familyId}`);

export const getUpgradeHistory = (familyId: Id, pageSize: number, pageNum: number) =>
  HttpHelper.BASEGET<{ tasks?: UpgradeRecord[] } | null>(path`/v1/ota/family/upgradeRecord`, {
    familyId,
    pageSize,
    pageNum,
  });
