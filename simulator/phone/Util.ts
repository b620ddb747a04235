/*
 * Reads and changes what the phone holds, so a change made by a test or a dialog shows in the next
 * call. The settings calls return as soon as their dialog is up, and the state changes only when a
 * button is pressed. Paying moves the app itself: it goes to the background, settles the order at
 * the checkout and comes forward again.
 */
import { runInAction } from "mobx";
import { sha256 } from "js-sha256";
import type { SettingsPage, UtilHost } from "../../modules/base/host/util";
import { setTimeout } from "../timers";
import type { Phone } from "./Phone";
import { NETWORKS } from "./PhoneState";
import { failed, ok } from "./replies";

const PAYS_MS = 600;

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

  /**
   * Signs the user out; the stored keys stay.
   */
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
    if (page === "WIFI") return this.offerNetworks();
    // Sets the service and its permission together: on iOS, location stays unavailable while the
    // service is off, whatever the permission says. Both BLE and the empty page take the Bluetooth
    // branch.
    const repair = () => {
      if (page === "LOCATION") state.location = state.permissions.location = true;
      else state.bluetooth = state.permissions.bluetooth = true;
    };
    screen.show({
      kind: "alert",
      title: "系统设置",
      message: { LOCATION: "定位服务与权限", BLE: "蓝牙与权限", "": "蓝牙" }[page],
      buttons: [
        { text: "返回", press: () => {} },
        { text: "打开", press: () => runInAction(repair) },
      ],
    });
  }

  private offerNetworks(): void {
    const { screen, state } = this.phone;
    // Joining a network also turns the connection on, so an offline phone is online after the
    // choice.
    const join = (wifi: string) => () => runInAction(() => Object.assign(state, { wifi, network: true }));
    const buttons = Object.keys(NETWORKS).map((name) => ({ text: name, press: join(name) }));
    screen.show({ kind: "sheet", title: "选择 Wi-Fi", message: "", buttons });
  }

  getAppVersion(): string {
    return "3.2.0";
  }

  async getWifiSSID(): Promise<string> {
    return this.phone.state.wifi;
  }

  async getCurrentWifiFreq(): Promise<number> {
    // A name that is not in `NETWORKS` has no frequency, so the call fails instead of returning
    // undefined.
    const frequency = NETWORKS[this.phone.state.wifi];
    if (!frequency) throw new Error("没有连接 Wi-Fi");
    return frequency;
  }

  setScreenAlwaysOn(on: boolean): void {
    runInAction(() => (this.phone.state.screenStaysOn = on));
  }

  // Other apps

  async shareWeChat(text: string) {
    return text ? ok() : failed();
  }

  async shareQQ(text: string) {
    if (!this.phone.state.hasQQ) return { code: 100 };
    return text ? ok() : failed();
  }

  /** The user is in the other app for a moment. Its answer repeats the order text. */
  async alipay(order: string): Promise<{ result: string }> {
    const { phone } = this;
    const { checkout } = phone.world;
    if (checkout.payment === "rejected") throw new Error(`无法支付 ${order}`);
    // The app leaves after the 30 ms of `later` and returns after 600 ms. `PAYS_MS` must stay the
    // longer of the two, or `foreground` would run before `background` and the program's timers
    // would stay asleep.
    phone.later(() => phone.background());
    await new Promise((resolve) => setTimeout(resolve, PAYS_MS));
    const code = checkout.pay(order) ? "10000" : "60001";
    phone.foreground();
    return { result: JSON.stringify({ alipay_trade_app_pay_response: { code, order } }) };
  }

  async saveAndUpload() {
    return this.phone.state.network ? ok() : failed();
  }
}
