/*
 * Turns the table of roads into the stores that the bundle's pages get as properties. Each row
 * becomes a group of stores named after its road, and its descriptor is also put in the registry.
 * All of this happens once, when the module loads.
 */
import { createStore } from "../base/store/Store";
import { UserStore } from "../base/store/UserStore";
import { MultiBindDeviceStore } from "./batch/MultiBindDeviceStore";
import { MultiConnectDeviceStore } from "./batch/MultiConnectDeviceStore";
import { SearchAndCategoryStore } from "./discovery/SearchAndCategoryStore";
import { MeshUpdateDevicePurposeStore } from "./mesh/MeshUpdateDevicePurposeStore";
import { BaseBindDeviceStore } from "./road/BaseBindDeviceStore";
import { BaseDeviceGuideStore } from "./road/BaseDeviceGuideStore";
import { BindDeviceStoreManager } from "./road/BindDeviceStoreManager";
import type { RoadName, RoadRow, RoadStores } from "./road/Road";
import { roads } from "./roads";
import { BaseConfirmWifiStore } from "./wifi/BaseConfirmWifiStore";

/** A road's stores, under their names; the registry learns of the road. */
function storesOf(name: RoadName, row: RoadRow): RoadStores {
  // A row names only what differs from these defaults. `ConfirmWifiStore` has none: without it the
  // road has no such key.
  const {
    BindDeviceStore = BaseBindDeviceStore,
    ConnectDeviceStore,
    DeviceGuideStore = BaseDeviceGuideStore,
    UpdateDevicePurposeStore = MeshUpdateDevicePurposeStore,
    ConfirmWifiStore,
  } = row;
  const descriptor = createStore(BindDeviceStore, name, row);
  // Mesh, KELVO and AC share one `netType`, so the product ID keeps their keys apart. Pages and
  // registry get the same descriptor.
  BindDeviceStoreManager.setStore(row.productId ? `${row.netType}_${row.productId}` : String(row.netType), descriptor);
  return {
    [`${name}BindDeviceStore`]: descriptor,
    [`${name}ConnectDeviceStore`]: createStore(ConnectDeviceStore),
    [`${name}DeviceGuideStore`]: createStore(DeviceGuideStore),
    [`${name}UpdateDevicePurposeStore`]: createStore(UpdateDevicePurposeStore),
    ...(ConfirmWifiStore && { [`${name}ConfirmWifiStore`]: createStore(ConfirmWifiStore) }),
  };
}

/**
 * The road's name in front of each key keeps the merged groups from overwriting one another.
 */
const roadStores: RoadStores = Object.assign(
  {},
  ...Object.entries(roads).map(([name, row]) => storesOf(name as RoadName, row)),
);

/** What every page of the bundle finds in its properties. */
export const stores = {
  bundleModal: {
    ...roadStores,
    BindDeviceStoreManager,
    SearchAndCategoryStore,
    MultiBindDeviceStore,
    MultiConfirmWifiStore: createStore(BaseConfirmWifiStore),
    MultiConnectDeviceStore: createStore(MultiConnectDeviceStore),
  },
  common: { UserStore },
};

/**
 * Follows the object above, so a store added there is typed here too.
 */
export type Stores = typeof stores;
