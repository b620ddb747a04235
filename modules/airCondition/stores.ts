/*
 * Gathers the stores that pages reach as `bundleModal`, and derives the type of that property from
 * them.
 */
import { listenToDevice, panelStores } from "../base/store/panelStores";
import { AirConditionDetailStore } from "./AirConditionDetailStore";
import { DeviceDetailStore } from "./DeviceDetailStore";

export const bundleModal = {
  ...panelStores(DeviceDetailStore),
  AirConditionDetailStore: listenToDevice(AirConditionDetailStore),
};

export interface Stores {
  bundleModal: typeof bundleModal;
}
