import { phone } from "../phone";
import { platform } from "../phone/platform";
import type { PermissionSet } from "../phone/types";
import { BlueToothPlugin } from "./BlueToothPlugin";
import { UtilPlugin } from "./UtilPlugin";

async function isGranted(set: PermissionSet): Promise<boolean> {
  return Object.values(await phone.checkPermissions(set)).every((status) => status === "granted");
}

/** Android 12 brought the Bluetooth permissions, Android 11 the picker that shows photos without one. */
const ANDROID_12 = 12;
const ANDROID_11_API = 30;

/**
 * What device work needs of the phone: permission given and service switched on. Shows nothing; when a check fails, the
 * page explains, requests, and opens the system's settings.
 */
export const Permission = {
  requestLocation: () => phone.requestPermissions("location"),
  /** Also that the phone's location service is on. */
  async checkLocation(): Promise<boolean> {
    const granted = await isGranted("location");
    return (await UtilPlugin.isGPSEnabled()) && granted;
  },

  requestBle: () => phone.requestPermissions("bluetooth"),
  /** Also that the phone's Bluetooth is on. */
  async checkBle(): Promise<boolean> {
    const needsNone = platform === "android" && phone.androidVersion().release < ANDROID_12;
    const granted = needsNone || (await isGranted("bluetooth"));
    return BlueToothPlugin.blueToothIsEnable() && granted;
  },

  requestPhotoPermission: () => phone.requestPermissions("photos"),
  async checkPhotoPermission(): Promise<boolean> {
    const granted = await isGranted("photos");
    return granted || (platform === "android" && phone.androidVersion().apiLevel >= ANDROID_11_API);
  },

  requestVoicePermission: () => phone.requestPermissions("microphone"),
  checkVoicePermission: () => isGranted("microphone"),
  checkCameraPermission: () => isGranted("camera"),
};
