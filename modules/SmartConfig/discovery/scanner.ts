import { reaction } from "mobx";
import type { Navigation } from "../../base/page/Navigation";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";

/** Who has started the phone's one Bluetooth scan last. */
let owner: object | undefined;

/** The scan is `store`'s from now on. */
export function takeScan(store: object): void {
  owner = store;
}

/**
 * The bundle above may have had the scan for itself: `scan` runs when it has gone. A page's `onReturn` can come before that
 * bundle stops its scan. Answers what ends it.
 */
export const onUncovered = ({ isBundleInFront }: Navigation, scan: () => void): (() => void) =>
  reaction(isBundleInFront, (isInFront) => {
    if (isInFront) scan();
  });

/** A page closes when its animation ends: by then the page below it may have started the scan for itself. */
export function stopOwnScan(store: object): void {
  if (owner === store) BlueToothPlugin.stopScan();
}
