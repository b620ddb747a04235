import type { Id } from "../../base/cloud/records";
import type { Navigation } from "../../base/page/Navigation";
import type { WifiInfo } from "../../kit/wifi/lastWifi";
import type { ScannedDevice } from "../product";
import { BindDeviceStoreManager } from "../road/BindDeviceStoreManager";
import type { RoadStores, Walk } from "../road/Road";

/** Several devices that are added in one go: what the pages of the batch know of them. */
export class BatchStore implements Walk {
  readonly storeConfig = {
    connectDeviceStore: "MultiConnectDeviceStore",
    confirmWifiStore: "MultiConfirmWifiStore",
  };
  readonly pageConfig = {
    connectDevicePage: "MultiConnectDevicePage",
    confirmWifiPage: "MultiConfirmWifiPage",
  };

  /** The navigator of the page that began the batch. */
  navigation?: Navigation;
  deviceList: ScannedDevice[] = [];
  wifiInfo?: WifiInfo;
  /** The stores of all roads. */
  bundleModal: RoadStores = {};

  /** Begins with what fast bind takes, the nearest device first. */
  startBindDevice(navigation: Navigation, devices: ScannedDevice[], bundleModal: RoadStores): void {
    const blinking = devices.filter(({ isBlink }) => isBlink).sort((a, b) => b.rssi - a.rssi);
    this.navigation = navigation;
    this.deviceList = [...blinking, ...devices.filter(({ isBlink }) => !isBlink)];
    this.wifiInfo = undefined;
    this.bundleModal = bundleModal;
    const { confirmWifiPage, connectDevicePage } = this.pageConfig;
    navigation.navigate(this.checkNeedWifi() ? confirmWifiPage : connectDevicePage, { store: this });
  }

  checkNeedWifi(): boolean {
    return this.wifiProducts.length > 0;
  }

  /** The product's own road says whether it needs the Wi-Fi, also for a device that fast bind takes. */
  get wifiProducts(): Id[] {
    return this.deviceList
      .filter((device) => BindDeviceStoreManager.productRoadOf(device)?.pageConfig.confirmWifiPage)
      .map(({ globalProductId }) => globalProductId);
  }

  setWifiInfo(wifi: WifiInfo): void {
    this.wifiInfo = wifi;
  }
}

export const MultiBindDeviceStore = new BatchStore();
