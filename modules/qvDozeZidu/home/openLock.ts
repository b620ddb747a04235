import { confirm } from "../../base/dialog/confirm";
import { CMD } from "../constant/commands";
import { bleCmd } from "../core/BleCmd";
import { changeLock } from "../core/changeLock";
import { LockDetailStore } from "../core/LockDetailStore";
import { strings as common } from "../resource";
import { strings } from "./strings";

/** Unlocks over Bluetooth, once, and never later. It says nothing: the page shows the state that the lock reports. */
export async function openLock(): Promise<void> {
  const { lock } = LockDetailStore;
  const { key, params } = CMD.Remoteunlock;
  if (await confirm({ title: strings.askOpen, sure: common.sure }))
    await changeLock({ name: key, lock, gate: false, overBluetooth: () => bleCmd(lock, key, params()) });
}
