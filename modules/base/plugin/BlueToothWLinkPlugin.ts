/*
 * Widens starting and stopping a scan to a second way of finding devices, and inherits the other
 * Bluetooth operations unchanged. Both overrides call the parent first and return nothing.
 */
import { System } from "../util/System";
import { BlueToothPlugin } from "./BlueToothPlugin";
import { WLinkPlugin } from "./WLinkPlugin";

const log = (operation: string, payload: unknown) => System.SystemPrintf("BlueToothWLinkPlugin", operation, payload);

/** Scans over Bluetooth and fast bind at once; `BluetoothWLinkNotice` delivers what both find. */
export class BlueToothWLinkPlugin extends BlueToothPlugin {
  static override startScan(flag: boolean | "" = "") {
    log("startScan", flag);
    BlueToothPlugin.startScan(flag);
    WLinkPlugin.exploreAllDevice();
    WLinkPlugin.subscribeDiscover();
  }

  static override stopScan() {
    log("stopScan", "");
    BlueToothPlugin.stopScan();
    // Both steps of `startScan` are undone: the exploring and the subscription.
    WLinkPlugin.stopExplore();
    WLinkPlugin.unSubscribe();
  }
}
