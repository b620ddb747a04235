import { runInAction } from "mobx";
import { sha256 } from "js-sha256";
import type { SettingsPage, UtilHost } from "../../modules/base/host/util";
import type { Phone } from "./Phone";
import { failed, ok } from "./replies";

/** Position, Wi-Fi, storage, settings, sharing and payment. */
export class Util implements UtilHost {
  constructor(private readonly phone: Phone) {}

  // Storage, which lasts as long as the phone: nothing of it reaches the browser's own

  saveString(value: string, key: string): void {
    this.phone.stored.set(key, value);
  }

  async getStringForKey(key: string): Promise<string | undefined> {
    return this.phone.stored.get(key);
  }

  clearCache(): void {
    this.phone.state.signedIn = false;
  }

  encryptShaPwd(password: string): string {
    return sha256(password);
  }

  // The phone

  async startLocation(): Promise<string> {
    if (!this.phone.state.location) throw new Error("没有定位");
    return JSON.stringify({ longitude: 121.47, latitude: 31.23 });
  }

  async isGPSEnabled(): Promise<boolean> {
    return this.phone.state.location;
  }

  /** The system's settings as far as the app cares: one button that puts right what it came for. */
  openSystemSetting(page: SettingsPage): void {
    const { screen, state } = this.phone;
    const repair = () => {
      if (page === "LOCATION") state.location = state.permissions.location = true;
      else if (page === "WIFI") state.network = true;
      else state.bluetooth = state.permissions.bluetooth = true;
    };
    screen.show({
      kind: "alert",
      title: "系统设置",
      message: { LOCATION: "定位服务与权限", WIFI: `Wi-Fi：${state.wifi}`, BLE: "蓝牙与权限", "": "蓝牙" }[page],
      buttons: [
        { text: "返回", press: () => {} },
        { text: "打开", press: () => runInAction(repair) },
      ],
    });
  }

  getAppVersion(): string {
    return "3.2.0";
  }

  async getWifiSSID(): Promise<string> {
    return this.phone.state.wifi;
  }

  async getCurrentWifiFreq(): Promise<number> {
    return this.phone.state.wifiFrequency;
  }

  setScreenAlwaysOn(on: boolean): void {
    runInAction(() => (this.phone.state.screenStaysOn = on));
  }

  // Other apps

  async shareWeChat(text: string) {
    return text ? ok() : failed();
  }

  async shareQQ(text: string) {
    return text ? ok() : failed();
  }

  async alipay(): Promise<{ result: string }> {
    return { result: JSON.stringify({ alipay_trade_app_pay_response: { code: 10000 } }) };
  }

  async saveAndUpload() {
    return this.phone.state.network ? ok() : failed();
  }
}
