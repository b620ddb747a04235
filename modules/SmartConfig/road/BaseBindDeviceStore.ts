import { action, observable, observableRef } from "mobx";
import type { Id } from "../../base/cloud/records";
import type { Navigation } from "../../base/page/Navigation";
import { kept, Store } from "../../base/store/Store";
import type { NetType } from "../constant";
import { SearchAndCategoryStore } from "../discovery/SearchAndCategoryStore";
import type { WifiInfo } from "../../kit/wifi/lastWifi";
import type { CatalogueProduct, NewDevice } from "../product";
import type { PageConfig, RoadName, RoadRow, StoreConfig, Walk } from "./Road";

const NO_WIFI: WifiInfo = { ssid: "", password: "", wifiIgnore: false };

/** A road's descriptor: its names, and all that its pages know of the device that is being added. */
export class BaseBindDeviceStore extends Store implements Walk {
  readonly netType: NetType;
  readonly storeConfig: StoreConfig;
  readonly pageConfig: PageConfig;

  /**
   * The navigator of the page that began the road; that page is still there when the road ends. `goBack` and `replace` act on
   * the page in front, whoever calls them.
   */
  @observableRef accessor navigation: Navigation | undefined;
  /** The found device's MAC without colons; empty while the phone looks for any device of the product. */
  @observable accessor dn = "";
  @observable accessor globalProductId: Id;
  /** The product's entry in the catalogue. */
  @observableRef accessor categoryInfo: Partial<CatalogueProduct> = {};
  /** What the road was begun with. */
  @observableRef accessor deviceInfo: Partial<NewDevice> = {};
  @observableRef accessor wifiInfo = NO_WIFI;
  /** The cloud's id of the device, once it is bound. */
  iotId = "";
  /** In which the device is added, from its connect page on: see `presentStay`. */
  stay = 0;
  /** The batch drives the road: it hears of results, and the last pages lead back to it. Set before the device is. */
  @kept fromMultiBind = false;

  constructor(name: RoadName, row: RoadRow) {
    super();
    this.netType = row.netType;
    this.globalProductId = row.productId ?? "";
    const confirmWifiPage = row.ConfirmWifiStore && (row.confirmWifiRoute ?? `${name}ConfirmWifiPage`);
    const connectDevicePage = `${name}ConnectDevicePage`;
    this.storeConfig = {
      connectDeviceStore: `${name}ConnectDeviceStore`,
      deviceGuideStore: `${name}DeviceGuideStore`,
      updateDevicePurposeStore: `${name}UpdateDevicePurposeStore`,
      confirmWifiStore: row.ConfirmWifiStore && `${name}ConfirmWifiStore`,
    };
    this.pageConfig = {
      connectDevicePage,
      deviceGuidePage: `${name}DeviceGuidePage`,
      updateDevicePurposePage: `${name}UpdateDevicePurposePage`,
      confirmWifiPage,
      scanGuidePage: row.ScanGuidePage && `${name}ScanGuidePage`,
      bindStartPage: confirmWifiPage ?? connectDevicePage,
    };
  }

  get wifiProducts(): Id[] {
    return [this.globalProductId];
  }

  /** Begins the road for one device, on its first page. `fromMultiBind` is the caller's to set, before. */
  startBindDevice(navigation: Navigation, device: NewDevice): void {
    this.takeDevice(navigation, device);
    const { deviceGuidePage, bindStartPage } = this.pageConfig;
    navigation.navigate(this.dn ? bindStartPage : deviceGuidePage, { store: this });
  }

  /** Knows all of this device, and nothing of the last. The batch goes on from here without the road's pages. */
  takeDevice(navigation: Navigation, device: NewDevice): void {
    const { devicename, globalProductId } = device;
    this.clearData();
    this.setNavigation(navigation);
    this.setDn(devicename ?? "");
    this.setGlobalProductId(globalProductId);
    this.setCategoryInfo(SearchAndCategoryStore.productConfig[globalProductId] ?? {});
    this.setDeviceInfo(device);
    this.actionsBeforeBind();
  }

  /** Hook: the device is known, and no page has opened yet. */
  protected actionsBeforeBind(): void {}

  @action setNavigation(navigation: Navigation): void {
    this.navigation = navigation;
  }

  @action setDn(deviceName: string): void {
    this.dn = deviceName;
  }

  @action setGlobalProductId(productId: Id): void {
    this.globalProductId = productId;
  }

  @action setCategoryInfo(product: Partial<CatalogueProduct>): void {
    this.categoryInfo = product;
  }

  @action setDeviceInfo(device: Partial<NewDevice>): void {
    this.deviceInfo = device;
  }

  @action setWifiInfo(wifi: WifiInfo): void {
    this.wifiInfo = wifi;
  }

  setIotId(iotId: string): void {
    this.iotId = iotId;
  }

  setFromMultiBind(isFromBatch: boolean): void {
    this.fromMultiBind = isFromBatch;
  }
}
