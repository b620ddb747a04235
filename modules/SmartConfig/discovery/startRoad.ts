/*
 * Hands a picked device to the store of its road, once the page in front has let go of the
 * Bluetooth scan.
 */
import type { Navigation } from "../../base/page/Navigation";
import { log } from "../log";
import type { NewDevice } from "../product";
import { BindDeviceStoreManager } from "../road/BindDeviceStoreManager";
import { SearchAndCategoryStore } from "./SearchAndCategoryStore";

/** Begins to add one device. Where no road leads, nothing happens. */
export function startRoad(navigation: Navigation, device: NewDevice): void {
  const road = BindDeviceStoreManager.roadOf(device);
  if (!road || !navigation.isFocused()) return;
  log("startRoad", `${device.name} ${device.devicename ?? ""} ${road.netType}`);
  // The road's own guide may scan too, and a stop that came later would end that scan.
  SearchAndCategoryStore.stopScan();
  road.setFromMultiBind(false);
  road.startBindDevice(navigation, device);
}
