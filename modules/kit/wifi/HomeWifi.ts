import { action, observable } from "mobx";
import { platform } from "../../base/phone/platform";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { Store } from "../../base/store/Store";
import { Visit } from "../../base/store/Visit";

/** The Wi-Fi that a device is to join: the one on which the phone is, and the password that the user types for it. */
export class HomeWifi extends Store {
  /** Empty while the phone is on none, or may not tell. */
  @observable accessor ssid = "";
  @observable accessor password = "";
  @observable accessor showPassword = false;
  /** The device can join it, as far as the phone can tell: most know no other band. */
  @observable accessor is24G = true;
  /** The device knows 5 GHz too. */
  support5G = false;
  private reading?: Visit;

  /**
   * Reads the network's name and band. Of several readings under way the last one counts.
   * A name that can't be read stays, unless `whenUnknown` is given.
   */
  async getSSID(whenUnknown?: string): Promise<void> {
    const { visit } = this;
    const reading = (this.reading = this.reading?.next() ?? new Visit());
    const ssid = await UtilPlugin.getWifiSSID().catch(() => whenUnknown ?? this.ssid);
    if (visit.over || reading.over) return;
    this.setSSID(ssid);
    const is24G = await this.check24G();
    if (!visit.over && !reading.over) this.setIs24G(is24G);
  }

  /** Whether the device can join the network, by its band. True as well if the phone can't tell the band. */
  async check24G(): Promise<boolean> {
    if (platform === "ios" || this.support5G) return true;
    const frequency = await UtilPlugin.getWifiFrequency().catch(() => undefined);
    return frequency === undefined || (frequency > 2400 && frequency < 2500);
  }

  /** Lets the user change the network; `onWifiChange` tells when it is time to read again. */
  selectWifi(): void {
    UtilPlugin.openSystemSetting("WIFI");
  }

  @action setSSID(ssid: string): void {
    this.ssid = ssid;
  }

  @action setPassword(password: string): void {
    this.password = password;
  }

  @action setShowPassword(isShown: boolean): void {
    this.showPassword = isShown;
  }

  @action setIs24G(is24G: boolean): void {
    this.is24G = is24G;
  }
}
