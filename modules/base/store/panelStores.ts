import { APPStateNotice } from "../notice/AppNotices";
import { MeshNotice } from "../notice/MeshNotice";
import { MQTTNotice } from "../notice/MQTTNotice";
import { BaseDeviceManageStore } from "./BaseDeviceManageStore";
import type { BaseMeshDeviceDetailStore } from "./BaseMeshDeviceDetailStore";

/** Where the pages of `panelPages` look for their stores. */
export interface PanelStores<Store extends BaseMeshDeviceDetailStore = BaseMeshDeviceDetailStore> {
  bundleModal: { DeviceDetailStore: Store; DeviceManageStore: BaseDeviceManageStore };
}

/** The stores that every panel has. From now on its own one hears what its device reports, by cloud and by mesh. */
export function panelStores<Store extends BaseMeshDeviceDetailStore>(
  DeviceDetailStore: Store,
): PanelStores<Store>["bundleModal"] {
  MQTTNotice.addStoreNotice(DeviceDetailStore);
  MeshNotice.addStoreNotice(DeviceDetailStore);
  APPStateNotice.addStoreNotice(DeviceDetailStore);
  return { DeviceDetailStore, DeviceManageStore: new BaseDeviceManageStore() };
}
