import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";

/** Who has started the phone's one Bluetooth scan last. */
let owner: object | undefined;

/** The scan is `store`'s from now on. */
export function takeScan(store: object): void {
  owner = store;
}

/** A page closes when its animation ends: by then the page below it may have started the scan for itself. */
export function stopOwnScan(store: object): void {
  if (owner === store) BlueToothPlugin.stopScan();
}
