import { phone } from "../phone";
import { platform } from "../phone/platform";
import { hostModule } from "../host/modules";
import type { SettingsPage } from "../host/util";
import { System } from "../util/System";
import { bare, hostPlugin, silent } from "./hostPlugin";

const TAG = "RTUtilAdapter";

/** Position, Wi-Fi, settings, sharing and payment. */
export class UtilPlugin extends hostPlugin("RTNQVUtil", TAG, {
  startLocation: bare,
  getAppVersion: bare,
  getWifiSSID: bare,
  shareWeChat: silent,
  shareQQ: silent,
  alipay: silent,
  saveAndUpload: silent,
}) {
  /** MHz; 2.4 GHz lies between 2400 and 2500, both excluded. */
  static getWifiFrequency() {
    System.SystemPrintf(TAG, "getCurrentWifiFreq");
    return hostModule("RTNQVUtil").getCurrentWifiFreq();
  }

  static openSystemSetting(page: SettingsPage): void {
    System.SystemPrintf(TAG, "openSystemSetting", page);
    if (platform === "ios") void phone.openAddress(`App-Prefs:root=${page}`);
    else hostModule("RTNQVUtil").openSystemSetting(page);
  }

  /** The phone's location service is on, whatever the app itself may do. */
  static async isGPSEnabled(): Promise<boolean> {
    System.SystemPrintf(TAG, "isGPSEnabled");
    if (platform !== "ios") return hostModule("RTNQVUtil").isGPSEnabled();
    return !Object.values(await phone.checkPermissions("location")).includes("unavailable");
  }

  /** For pages that must not go dark: true when they open, false when they close. */
  static SetScreenAlwaysOn(on = false): void {
    System.SystemPrintf(TAG, "SetScreenAlwaysOn", on);
    hostModule("RTNQVUtil").setScreenAlwaysOn(on);
  }
}
