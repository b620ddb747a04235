import { CacheTool } from "../../base/plugin/CacheTool";
import { parseRecord } from "../../base/util/parseRecord";
import { presentStay } from "../family/stay";

/** The last Wi-Fi with which a device was added, password and all; the host keeps it in its protected store. */
const CACHE_STORAGE_KEY = { WIFI_INFO: "WIFI_INFO" } as const;

export interface WifiInfo {
  /** Empty: the user goes on without Wi-Fi. */
  ssid: string;
  password: string;
  /** The user skipped the question. */
  wifiIgnore: boolean;
}

/** Whether the user gave a Wi-Fi that the device can be told. */
export const hasWifi = (wifi?: WifiInfo): wifi is WifiInfo => !!wifi?.ssid && !wifi.wifiIgnore;

/** A device has joined this Wi-Fi: the next one is offered it, unless the `stay` in which the user gave it is over. */
export function keepWifi(wifi: WifiInfo | undefined, stay: number): void {
  if (hasWifi(wifi) && stay === presentStay())
    CacheTool.storageInfoSave(CACHE_STORAGE_KEY.WIFI_INFO, JSON.stringify(wifi));
}

export function forgetWifi(): void {
  CacheTool.storageInfoSave(CACHE_STORAGE_KEY.WIFI_INFO, "");
}

export async function lastWifi(): Promise<Partial<WifiInfo> | undefined> {
  return parseRecord(await CacheTool.storageInfoGet(CACHE_STORAGE_KEY.WIFI_INFO).catch(() => undefined));
}
