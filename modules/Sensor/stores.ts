import { DailyRecordStore } from "../base/store/DailyRecordStore";
import { BaseDeviceManageStore } from "../base/store/BaseDeviceManageStore";
import { DeviceDetailStore } from "./DeviceDetailStore";

/** What every page of the bundle finds in its properties. */
export const stores = {
  bundleModal: { DeviceDetailStore, DeviceManageStore: new BaseDeviceManageStore() },
  common: { DailyRecordStore },
};

export type Stores = typeof stores;
