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

/** From now on the store hears what its device reports, by cloud and by mesh. */
export function listenToDevice<Store extends BaseDeviceDetailStore>(store: Store): Store {
  MQTTNotice.addStoreNotice(store);
  MeshNotice.addStoreNotice(store);
  APPStateNotice.addStoreNotice(store);
  return store;
}

/** The stores that every panel has. Its own one listens to its device. */
export function panelStores<Store extends BaseDeviceDetailStore>(
  DeviceDetailStore: Store,
): PanelStores<Store>["bundleModal"] {
  listenToDevice(DeviceDetailStore);
  return { DeviceDetailStore, DeviceManageStore: createStore(BaseDeviceManageStore) };
}
