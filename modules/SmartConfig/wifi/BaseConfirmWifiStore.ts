import { CommonModal } from "../../base/plugin/CommonModal";
import { Permission } from "../../base/plugin/Permission";
import { HomeWifi } from "../../kit/wifi/HomeWifi";
import { lastWifi, type WifiInfo } from "../../kit/wifi/lastWifi";
import { onWifiChange } from "../../kit/wifi/onWifiChange";
import { ALLOW_5G } from "../constant";
import { offerSettings } from "../discovery/radio";
import { strings } from "../resource/strings";
import type { Walk } from "../road/Road";
import { RoadStore } from "../road/RoadStore";

/** Asks for the home Wi-Fi before a device is added that will join it. */
export class BaseConfirmWifiStore extends RoadStore<Walk> {
  readonly wifi = new HomeWifi();
  /** The question can't be skipped. A user whose phone is on no Wi-Fi may still go on: then `ssid` is empty. */
  readonly wifiIsRequired: boolean = false;
  /** The alert about the permission is open: networks come and go in twos and threes. */
  private isAsking = false;

  protected override onBegin(road: Walk): void {
    this.wifi.support5G = road.wifiProducts.every((id) => ALLOW_5G.includes(String(id)));
    this.visit.onEnd(onWifiChange(() => void this.getSSID()));
    void this.getSSID();
  }

  /** The phone tells its Wi-Fi only to who may know where it is. */
  async getSSID(): Promise<void> {
    const { visit, wifi } = this;
    const hasLocation = await Permission.checkLocation();
    if (visit.over) return;
    if (!hasLocation) return this.askForLocation();
    const [last] = await Promise.all([lastWifi(), wifi.getSSID()]);
    if (!visit.over && last?.password && last.ssid === wifi.ssid && !wifi.password) wifi.setPassword(last.password);
  }

  private async askForLocation(): Promise<void> {
    const { visit } = this;
    if (this.isAsking) return;
    this.isAsking = true;
    await offerSettings("location");
    if (!visit.over) this.isAsking = false;
  }

  /** Hands the Wi-Fi to the road. */
  async confirm(wifi: WifiInfo): Promise<void> {
    const { visit } = this;
    await this.warnOfBand();
    if (!visit.over) this.deviceBindStore?.setWifiInfo(wifi);
  }

  /** The user goes on all the same. */
  protected async warnOfBand(): Promise<void> {
    const is24G = await this.wifi.check24G();
    if (!is24G) CommonModal.showShort(strings.confirmWifiPage.wifiFrequencyError);
  }
}
