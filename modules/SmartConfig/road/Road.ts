import type { Page } from "../../base/bundle/MainBundle";
import type { Id } from "../../base/cloud/records";
import type { NetType } from "../constant";
import type { WifiInfo } from "../../kit/wifi/lastWifi";
import type { CatalogueProduct } from "../product";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import type { BaseConnectDeviceStore } from "./BaseConnectDeviceStore";
import type { BaseDeviceGuideStore } from "./BaseDeviceGuideStore";
import type { BaseUpdateDevicePurposeStore } from "./BaseUpdateDevicePurposeStore";
import type { RoadStore } from "./RoadStore";

/** The prefix of the names of a road's stores and pages: "MeshConnectDeviceStore", "MeshConnectDevicePage". */
export type RoadName = "Mesh" | "WLink" | "KELVO" | "WifiMesh" | "FyQrcode" | "CodeMeshFy" | "AC";

/**
 * One way of adding a device: a row of the table in `roads.ts`, from which the bundle's stores, its routes and the
 * registry are made. What a row leaves out is as the base has it.
 *
 * A road is a walk through pages, each in place of the last:
 *
 *     guide → [home Wi-Fi] → connect → name and room
 *
 * A device that the phone has found skips the guide, unless the descriptor forgets its address, as a lock's does. All pages
 * get the road's descriptor as their parameter `store`: a `BaseBindDeviceStore` with all that is known of the device. In
 * pages and stores, `road` means this descriptor. Through it a page finds its own store, of which there is one for all
 * devices. `BaseConnectDeviceStore` is the heart of a road: it adds the device, and says what a road fills in.
 *
 * **The batch** runs connect stores without their pages: `begin(road)`, and `stopAddDevice()`. With `road.fromMultiBind`
 * set, it hears of each result, and begins the next device right after that, often on the same store.
 */
export interface RoadRow {
  netType: NetType;
  /** The one product that the road is for; the others of its net type take the road that names none. */
  productId?: string;

  /** The descriptor, where it knows more of the device than others do. */
  BindDeviceStore?: new (name: RoadName, row: RoadRow) => BaseBindDeviceStore;
  ConnectDeviceStore: new () => BaseConnectDeviceStore;
  DeviceGuideStore?: new () => BaseDeviceGuideStore;
  /** Without it, the device lives in the mesh and is told its room there. */
  UpdateDevicePurposeStore?: new () => BaseUpdateDevicePurposeStore;
  /** Only roads that have one ask for the home Wi-Fi. */
  ConfirmWifiStore?: new () => RoadStore<Walk>;

  // Pages that differ from the base's.
  ConnectDevicePage?: Page;
  DeviceGuidePage?: Page;
  /** Between the home Wi-Fi and the connect page. Without a `ConfirmWifiStore` it never opens. */
  ScanGuidePage?: Page;
  /** The route of the Wi-Fi page, where it isn't the road's name and "ConfirmWifiPage". */
  confirmWifiRoute?: string;
}

interface StoresOfRoad {
  BindDeviceStore: BaseBindDeviceStore;
  ConnectDeviceStore: BaseConnectDeviceStore;
  DeviceGuideStore: BaseDeviceGuideStore;
  UpdateDevicePurposeStore: BaseUpdateDevicePurposeStore;
  ConfirmWifiStore: RoadStore<Walk>;
}

/** The stores of all roads, by name. */
export type RoadStores = { [Role in keyof StoresOfRoad as `${RoadName}${Role}`]?: StoresOfRoad[Role] };

/** Names in `RoadStores`. */
export interface StoreConfig {
  connectDeviceStore: `${RoadName}ConnectDeviceStore`;
  deviceGuideStore: `${RoadName}DeviceGuideStore`;
  updateDevicePurposeStore: `${RoadName}UpdateDevicePurposeStore`;
  confirmWifiStore?: `${RoadName}ConfirmWifiStore`;
}

/** Routes. */
export interface PageConfig {
  connectDevicePage: string;
  deviceGuidePage: string;
  updateDevicePurposePage: string;
  confirmWifiPage?: string;
  scanGuidePage?: string;
  /** Opens first for a device that the phone has found, and follows the guide. */
  bindStartPage: string;
}

/** Leads through pages, as their parameter `store`: a road's descriptor, or the batch. */
export interface Walk {
  storeConfig: { [Role in keyof StoreConfig]?: string };
  pageConfig: Pick<PageConfig, "connectDevicePage" | "confirmWifiPage" | "scanGuidePage">;
  /** Named in the titles of pages that are about one product. */
  categoryInfo?: Partial<CatalogueProduct>;
  /** Those that will be told the home Wi-Fi. */
  wifiProducts: Id[];
  setWifiInfo(wifi: WifiInfo): void;
}
