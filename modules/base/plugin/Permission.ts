import { device } from "../device";
import { platform } from "../device/platform";
import type { PermissionSet } from "../device/types";
import { BlueToothPlugin } from "./BlueToothPlugin";
import { UtilPlugin } from "./UtilPlugin";

async function isGranted(set: PermissionSet): Promise<boolean> {
  return Object.values(await device.checkPermissions(set)).every((status) => status === "granted");
}

/** Android 12 brought the Bluetooth permissions, Android 11 the picker that shows photos without one. */
const ANDROID_12 = 12;
const ANDROID_11_API = 30;

/**
 * What device work needs of the phone: permission given and service switched on. Shows nothing; when a check fails, the
 * page explains, requests, and opens the system's settings.
 */
export const Permission = {
  requestLocation: () => device.requestPermissions("location"),
  /** Also that the phone's location service is on. */
  async checkLocation(): Promise<boolean> {
    const granted = await isGranted("location");
    return (await UtilPlugin.isGPSEnabled()) && granted;
  },

  requestBle: () => device.requestPermissions("bluetooth"),
  /** Also that the phone's Bluetooth is on. */
  async checkBle(): Promise<boolean> {
    const needsNone = platform === "android" && device.androidVersion().release < ANDROID_12;
    const granted = needsNone || (await isGranted("bluetooth"));
    return BlueToothPlugin.blueToothIsEnable() && granted;
  },

  requestPhotoPermission: () => device.requestPermissions("photos"),
  async checkPhotoPermission(): Promise<boolean> {
    const granted = await isGranted("photos");
    return granted || (platform === "android" && device.androidVersion().apiLevel >= ANDROID_11_API);
  },

  requestVoicePermission: () => device.requestPermissions("microphone"),
  checkVoicePermission: () => isGranted("microphone"),
  checkCameraPermission: () => isGranted("camera"),
};
