import type { NativeResult } from "./types";

/** Pages of the system settings; "" opens the one that helps when Bluetooth is off. */
export type SettingsPage = "LOCATION" | "WIFI" | "BLE" | "";

/** What else the host knows of the phone, and the app's own storage. */
export interface UtilHost {
  /**
   * The value comes first. A later `getStringForKey` must see it, though nobody waits. The text under "WIFI_INFO"
   * holds a Wi-Fi password: it belongs in the system's protected store.
   */
  saveString(value: string, key: string): void;
  /** Empty or absent when nothing is stored. */
  getStringForKey(key: string): Promise<string | null | undefined>;
  /** Forgets the login; `isLogin` must answer false from the next line on. */
  clearCache(): void;
  /** Answers at once with the hash that the cloud compares. */
  encryptShaPwd(password: string): string;

  /** JSON text of {longitude, latitude}. */
  startLocation(): Promise<string>;
  /** Android: the location service is on. */
  isGPSEnabled(): Promise<boolean>;
  /** Android. */
  openSystemSetting(page: SettingsPage): void;
  /** Answers at once. */
  getAppVersion(): string;
  getWifiSSID(): Promise<string>;
  /** MHz */
  getCurrentWifiFreq(): Promise<number>;
  setScreenAlwaysOn(on: boolean): void;

  /** `code` 200 means shared, 100 that the other app is missing. */
  shareWeChat(text: string): Promise<NativeResult>;
  shareQQ(text: string): Promise<NativeResult>;
  /** Paid when the JSON text in `result` holds {alipay_trade_app_pay_response: {code: 10000}}. */
  alipay(order: string, scheme: "kavoAlipay"): Promise<{ result?: string }>;
  /** Sends the app's log to the makers. */
  saveAndUpload(): Promise<NativeResult>;
}
