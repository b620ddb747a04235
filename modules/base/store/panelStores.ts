import { APPStateNotice } from "../notice/AppNotices";
import { MeshNotice } from "../notice/MeshNotice";
import { MQTTNotice } from "../notice/MQTTNotice";
import type { BaseDeviceDetailStore } from "./BaseDeviceDetailStore";
import { BaseDeviceManageStore } from "./BaseDeviceManageStore";
import { createStore } from "./Store";

/** Where the pages of `panelPages` look for their stores. */
export interface PanelStores<Store extends BaseDeviceDetailStore = BaseDeviceDetailStore> {
  bundleModal: { DeviceDetailStore: Store; DeviceManageStore: BaseDeviceManageStore };
}

/** The stores that every panel has. From now on its own one hears what its device reports, by cloud and by mesh. */
export function panelStores<Store extends BaseDeviceDetailStore>(
  DeviceDetailStore: Store,
): PanelStores<Store>["bundleModal"] {
  MQTTNotice.addStoreNotice(DeviceDetailStore);
  MeshNotice.addStoreNotice(DeviceDetailStore);
  APPStateNotice.addStoreNotice(DeviceDetailStore);
  return { DeviceDetailStore, DeviceManageStore: createStore(BaseDeviceManageStore) };
}
