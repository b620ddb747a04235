import { action, computed, observable, observableRef } from "mobx";
import type { NativeEvent } from "../../base/host/types";
import { APPStateNotice } from "../../base/notice/AppNotices";
import { BluetoothWLinkNotice } from "../../base/notice/forwarders";
import type { AppStateMessage, BleScanMessage } from "../../base/notice/messages";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { BlueToothWLinkPlugin } from "../../base/plugin/BlueToothWLinkPlugin";
import { CommonModal } from "../../base/plugin/CommonModal";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import type { Navigation } from "../../base/page/Navigation";
import { Loadable } from "../../base/store/Loadable";
import { leaveMesh } from "../../base/store/MeshLink";
import { createStore, Store } from "../../base/store/Store";
import { Visit } from "../../base/store/Visit";
import { throttle } from "../../base/util/throttle";
import { type CatalogueCategory, getCategoryList } from "../cloud";
import type { CatalogueProduct, ScannedDevice } from "../product";
import { strings } from "../resource/strings";
import { canBeAdded, productsOf, readCatalogue } from "./findings";
import { findMissing, type Missing, offerSettings, request } from "./radio";
import { onUncovered, takeScan } from "./scanner";

/** The phone scans, or lacks what it needs for that. */
type ScanState = "idle" | "scanning" | Missing;

const { searchTip, locationOpenTip, bluetoothOpenTip } = strings.searchAndCategoryPage;
const TIPS: Record<ScanState, string> = {
  idle: "",
  scanning: searchTip,
  location: locationOpenTip,
  bluetooth: bluetoothOpenTip,
};

/** Devices near the phone that wait to be added, and the catalogue of all that can be added. */
class DiscoveryStore extends Store {
  /** A group for each product, in the order in which they were found. Replaced whole when there is more to see. */
  @observableRef accessor deviceList: ScannedDevice[][] = [];
  readonly categoryList = new Loadable<CatalogueCategory[]>([]);
  @observable accessor scanState: ScanState = "idle";
  /** By every id under which a product is sold. */
  productConfig: Record<string, CatalogueProduct> = {};

  private scan = new Visit();
  /** The opening has checked the permissions: from now on the page scans whenever it comes in front. */
  private isChecked = false;
  /** What the user was asked to switch on, and hasn't answered yet. */
  private readonly asked = new Set<Missing>();

  @computed get foundDevices(): ScannedDevice[] {
    return this.deviceList.flat();
  }

  /** Under the rings. */
  @computed get searchTip(): string {
    return TIPS[this.scanState];
  }

  // The first page

  async open(navigation: Navigation): Promise<void> {
    const { visit } = this;
    BluetoothWLinkNotice.addStoreNotice(this);
    APPStateNotice.addStoreNotice(this);
    visit.onEnd(onUncovered(navigation, () => this.scanAgain()));
    void this.getCategoryList();
    const lacking = await findMissing();
    if (visit.over) return;
    // before the questions: the host may close one without an answer
    this.isChecked = true;
    for (const missing of lacking) {
      const isAllowed = await request(missing);
      if (visit.over) return;
      if (!isAllowed) return navigation.closeBundle();
    }
    await this.startScan();
  }

  /** The page is in front again: what was found before may have been added, or gone. Every way onward has ended the scan. */
  focus(): void {
    if (!this.isChecked || this.scanState !== "idle") return;
    this.setDeviceList([]);
    void this.startScan();
  }

  leave(): void {
    BluetoothWLinkNotice.removeStoreNotice(this);
    APPStateNotice.removeStoreNotice(this);
    this.stopScan();
    this.clearData();
    BlueToothPlugin.clearScanCache();
    if (MeshPlugin.isConnected()) leaveMesh();
  }

  // The scan

  /** `isReturn`: a question that still stands there isn't asked again. Else it is: the host may have closed it. */
  async startScan(isReturn = false): Promise<void> {
    const scan = (this.scan = this.scan.next());
    const [missing] = await findMissing();
    if (scan.over) return;
    this.setScanState(missing ?? "scanning");
    if (missing) {
      if (isReturn && this.asked.has(missing)) return;
      this.asked.add(missing);
      // a call takes the question away
      CommonModal.onceClosed(() => this.asked.clear());
      return offerSettings(missing).finally(() => this.asked.delete(missing));
    }
    takeScan(this);
    BlueToothWLinkPlugin.startScan(true);
  }

  stopScan(): void {
    this.scan = this.scan.next();
    this.setScanState("idle");
    BlueToothWLinkPlugin.stopScan();
  }

  /** The user may have changed the phone's settings meanwhile. */
  readonly onAppActive = throttle(({ currentBundleName }: AppStateMessage) => {
    if (currentBundleName === "SmartConfig") this.scanAgain(true);
  }, 1000);

  /** A road that is under way isn't disturbed. */
  private scanAgain(isReturn = false): void {
    if (this.scanState !== "idle") void this.startScan(isReturn);
  }

  onBlutoothScanResult({ message }: NativeEvent<BleScanMessage>): void {
    this.dealScanMessage(message);
  }

  onWLinkScanResult({ message }: NativeEvent<BleScanMessage>): void {
    this.dealScanMessage(message);
  }

  /** Devices repeat themselves all the time: only what is new redraws the page. */
  dealScanMessage(message: BleScanMessage): void {
    const product = message && this.productConfig[message.pid];
    if (!product || !canBeAdded(message, product)) return;
    const { pid, devicename, rssi, isBlink = false } = message;
    const group = this.deviceList.find(([first]) => String(first?.globalProductId) === String(pid));
    const known = group?.find((device) => device.devicename === devicename);
    if (known) {
      known.rssi = rssi;
      if (known.isBlink || !isBlink) return;
      known.isBlink = true;
    } else {
      const device = { ...product, pid, devicename, rssi, isBlink };
      if (group) group.push(device);
      else this.deviceList.push([device]);
    }
    this.setDeviceList([...this.deviceList]);
  }

  // The catalogue

  /** Once for each opening of the first page. Without it no device is shown, for none can be added. */
  getCategoryList() {
    return this.categoryList.load(async () => readCatalogue((await getCategoryList()).result), {
      onLoaded: (categories) => (this.productConfig = productsOf(categories)),
    });
  }

  @action setDeviceList(groups: ScannedDevice[][]): void {
    this.deviceList = groups;
  }

  @action setScanState(state: ScanState): void {
    this.scanState = state;
  }
}

export const SearchAndCategoryStore = createStore(DiscoveryStore);
