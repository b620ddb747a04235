import { BaseDeviceManageStore } from "../base/store/BaseDeviceManageStore";
import { common } from "../base/store/common";
import { DeviceDetailStore } from "./DeviceDetailStore";

/** What every page of the bundle finds in its properties. */
export const stores = {
  bundleModal: { DeviceDetailStore, DeviceManageStore: new BaseDeviceManageStore() },
  common,
};

export type Stores = typeof stores;
