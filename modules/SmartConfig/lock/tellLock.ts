import { isSuccess } from "../../base/host/reply";
import type { Id } from "../../base/cloud/records";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { log } from "../log";

/** What a lock needs to hear its result before the phone lets go of it. */
const HEARS_MS = 300;

/** Tells a lock that it is the user's. One that doesn't hear it is so all the same. */
export async function tellLockAdded(deviceName: string, productId: Id): Promise<void> {
  try {
    const answer = await BlueToothPlugin.switchToGattService(deviceName, productId);
    if (isSuccess(answer)) BlueToothPlugin.notifyAddBleDeviceResult(deviceName, 1);
    setTimeout(() => BlueToothPlugin.stopAddBleDevice(deviceName), HEARS_MS);
  } catch (error) {
    log("notifyAddBleDeviceResult", error);
  }
}
