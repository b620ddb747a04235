import type { NativeResult } from "./types";

/** The door lock's passthrough. */
type Channel = "penetrate";

/** What a device needs to take new firmware over Bluetooth; most values come from the upgrade task as they are. */
export interface BleOtaParams {
  iotId: string;
  type: string | number;
  version: string;
  size: string | number;
  signMethod: string;
  sign: number;
  upgradeMode: string | number;
  url: string;
  pid: string | number;
  timeoutInMinutes: number;
}

/**
 * Direct Bluetooth links, beside the mesh. A device is named by its MAC without colons. Operations that give nothing
 * back are answered by events of the family "qv_bluetooth_event".
 */
export interface BluetoothHost {
  /** Answers at once: the phone's Bluetooth is on. */
  blueToothIsEnable(): boolean;
  /** "LANBLE_SCAN_MESSAGE" follows for every device in reach, again and again, until `stopScan`. */
  startScan(flag: boolean | ""): void;
  stopScan(): void;
  /** iOS. */
  clearScanCache(): void;

  /** "LANBLE_BLUEOOTHT_MESSAGE" follows, of type "connect" or later "disconnect". */
  connectDevice(deviceName: string, productId: string, channel: Channel): Promise<NativeResult>;
  /** Drops every link when the name is empty. */
  disconnectDevice(deviceName: string): void;
  /** `code` 200 means sent. The device replies with "LANBLE_BLUEOOTHT_MESSAGE" of type "properties": {command: reply}. */
  sendMessageWithMac(deviceName: string, channel: Channel, message: Record<string, unknown>): Promise<NativeResult>;

  /** Hands over the Wi-Fi; "LANBLE_BLE_CONFIG_MESSAGE" follows for each step of `BLUETOOTH_CONFIG`. */
  sendWifiWithMac(deviceName: string, productId: string, ssid: string, password: string): void;
  /** Answers at once with the token that the device gave when its Wi-Fi was set; the IoT platform binds with it. */
  getDeviceToken(deviceName: string): string;
  switchToGattService(deviceName: string, productId: string): Promise<NativeResult>;
  /** Tells the device whether it is now in the cloud (1) or not (0). */
  notifyAddBleDeviceResult(deviceName: string, state: 0 | 1): void;
  stopAddBleDevice(deviceName: string): void;

  /** "LANBLE_BLUEOOTHT_MESSAGE" with `key` "BLE_OTA_MESSAGE" follows: "status", "progress" and one "result". */
  startOTA(deviceName: string, params: BleOtaParams): void;
  cancelOTA(deviceName: string): void;
}

/** What the host offers besides and no page has asked for so far. */
export interface SpareBluetoothHost {
  addBleDevice(device: unknown): unknown;
  isConnected(deviceName: string): unknown;
}
