/*
 * Puts Bluetooth calls through to the host module `Qvbluetooth` and logs them under one tag. The
 * table handed to `hostPlugin` covers the plain operations, with a function for each that makes a
 * text of its arguments. The static methods are written out because they do more: they fill in
 * defaults, turn a product's id into text, or depend on the platform.
 */
import { platform } from "../phone/platform";
import { hostModule } from "../host/modules";
import { System } from "../util/System";
import { bare, hostPlugin, joined, json } from "./hostPlugin";

const TAG = "BlueToothPlugin";
const listed = joined("+");

/** Direct Bluetooth links, beside the mesh. What the host reports later, `BluetoothNotice` delivers. */
export class BlueToothPlugin extends hostPlugin("Qvbluetooth", TAG, {
  blueToothIsEnable: bare,
  stopScan: bare,
  stopAddBleDevice: listed,
  // The product comes first here, unlike in the argument list: device "A1" of product 7 gives
  // "7+A1".
  connectDevice: (deviceName, productId) => `${productId}+${deviceName}`,
  notifyAddBleDeviceResult: (deviceName, state) => `mac:${deviceName},state:${state}`,
  sendMessageWithMac: (deviceName, channel) => `${deviceName}+${channel}`,
  startOTA: (deviceName, params) => `${deviceName}+${json(params)}`,
  cancelOTA: listed,
  getDeviceToken: listed,
  // spare
  addBleDevice: (device) => device,
  isConnected: listed,
}) {
  /** Every caller passes true. */
  static startScan(flag: boolean | "" = "") {
    System.SystemPrintf(TAG, "startScan", flag);
    return hostModule("Qvbluetooth").startScan(flag);
  }

  /** Drops every link when no device is named. */
  static disconnectDevice(deviceName = "") {
    System.SystemPrintf(TAG, "disconnectDevice", deviceName);
    return hostModule("Qvbluetooth").disconnectDevice(deviceName);
  }

  /** Only iOS keeps what it has seen in earlier scans. */
  static clearScanCache() {
    // On Android the caller gets undefined at once, and neither the log nor the host hears of the
    // call.
    if (platform !== "ios") return;
    System.SystemPrintf(TAG, "clearScanCache");
    return hostModule("Qvbluetooth").clearScanCache();
  }

  static sendWifiWithMac(deviceName: string, productId: string | number, ssid = "", password = "") {
    // The password is left out of the logged text; keep it so when arguments are added.
    System.SystemPrintf(TAG, "sendWifiWithMac", listed(deviceName, productId, ssid));
    return hostModule("Qvbluetooth").sendWifiWithMac(deviceName, String(productId), ssid, password);
  }

  static switchToGattService(deviceName: string, productId: string | number) {
    System.SystemPrintf(TAG, "switchToGattService", `mac:${deviceName},productId:${productId}`);
    // The host gets the id as text, whichever type the caller holds: 12 becomes "12".
    return hostModule("Qvbluetooth").switchToGattService(deviceName, String(productId));
  }
}
