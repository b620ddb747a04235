import { CacheTool } from "../../base/plugin/CacheTool";
import { parseRecord } from "../../base/util/parseRecord";
import { CACHE_STORAGE_KEY } from "../constant";
import type { WifiInfo } from "../product";

/** Whether the user gave a Wi-Fi that the device can be told. */
export const hasWifi = (wifi?: WifiInfo): wifi is WifiInfo => !!wifi?.ssid && !wifi.wifiIgnore;

/** A device has joined this Wi-Fi: the next one is offered it. */
export function keepWifi(wifi: WifiInfo): void {
  CacheTool.storageInfoSave(CACHE_STORAGE_KEY.WIFI_INFO, JSON.stringify(wifi));
}

export async function lastWifi(): Promise<Partial<WifiInfo> | undefined> {
  return parseRecord(await CacheTool.storageInfoGet(CACHE_STORAGE_KEY.WIFI_INFO).catch(() => undefined));
}
