import { action, computed, observable, observableRef } from "mobx";
import { DeviceEventEmitter } from "react-native";
import { isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { setByMesh } from "../../base/plugin/meshCommands";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { keepScreenOn } from "../../base/plugin/keepScreenOn";
import { leaveMesh } from "../../base/store/MeshLink";
import { presentStay } from "../../kit/family/stay";
import { BIND_RESULT, DeviceBindResultEvent, DeviceInfoUpdateEvent, TestMode } from "../constant";
import { log } from "../log";
import type { ScannedDevice } from "../product";
import { strings } from "../resource/strings";
import {
  type BaseConnectDeviceStore,
  type DeviceBindResult,
  endAddingOfClosingPage,
} from "../road/BaseConnectDeviceStore";
import { BindDeviceStoreManager } from "../road/BindDeviceStoreManager";
import { RoadStore } from "../road/RoadStore";
import { WLinkBindDeviceStore } from "../wlink/WLinkBindDeviceStore";
import type { BatchStore } from "./MultiBindDeviceStore";

/** The value of `TestMode` that makes a device flash. */
const FLASH = 2;

/**
 * Adds the devices of a batch one after the other, through the connect stores of their roads and without their pages.
 * What fast bind takes goes first, all at once. Each result arrives as an event, after which the next device begins.
 */
export class MultiConnectDeviceStore extends RoadStore<BatchStore> {
  /** In the order in which they are added. One that is added has its `iotId`. */
  @observable accessor deviceList: ScannedDevice[] = [];
  /** Those with a result, the newest first. */
  @observable accessor endedDevices: ScannedDevice[] = [];
  /** What is being added at present: the devices that fast bind takes, or one other. */
  @observable accessor bindingDevices: ScannedDevice[] = [];
  /** The store of the road that adds `bindingDevices`. */
  @observableRef accessor connectStore: BaseConnectDeviceStore | undefined;
  /** Every road's store that has run for the batch. That of fast bind listens on for late successes. */
  private usedStores = new Set<BaseConnectDeviceStore>();
  /** In which the devices are added: see `presentStay`. */
  private stay = 0;

  @computed get succeededDeviceList(): ScannedDevice[] {
    return this.endedDevices.filter(({ iotId }) => iotId);
  }

  @computed get failedDeviceList(): ScannedDevice[] {
    return this.endedDevices.filter(({ iotId }) => !iotId);
  }

  @computed get leftCount(): number {
    return this.deviceList.length - this.endedDevices.length;
  }

  protected override onBegin(batch: BatchStore): void {
    this.deviceList = batch.deviceList;
    this.visit.onEnd(keepScreenOn());
    const listeners = [
      DeviceEventEmitter.addListener(DeviceBindResultEvent, (news) => this.onBindResultChange(news)),
      DeviceEventEmitter.addListener(DeviceInfoUpdateEvent, (device) => this.onDeviceInfoUpdate(device)),
    ];
    this.visit.onEnd(() => {
      // first: the failure of what is stopped is no result any more
      for (const listener of listeners) listener.remove();
      this.stopRoads();
      // also a link that is still being made
      leaveMesh();
    });
    this.multiBindDevices();
  }

  /** Adds all that isn't added yet, also what has failed before. */
  multiBindDevices(): void {
    endAddingOfClosingPage();
    this.stay = presentStay();
    this.setEndedDevices(this.succeededDeviceList);
    this.bindNextDevice();
  }

  private bindNextDevice(): void {
    const waiting = this.deviceList.filter((device) => !this.endedDevices.includes(device));
    const [next] = waiting;
    if (next) this.bindDevices(next.isBlink ? waiting.filter(({ isBlink }) => isBlink) : [next]);
  }

  private bindDevices(devices: ScannedDevice[]): void {
    const { navigation, wifiInfo, bundleModal } = this.deviceBindStore!;
    const road = BindDeviceStoreManager.roadOf(devices[0]!)!;
    road.setFromMultiBind(true);
    road.takeDevice(navigation!, devices[0]!);
    road.stay = this.stay;
    if (wifiInfo) road.setWifiInfo(wifiInfo);
    if (road instanceof WLinkBindDeviceStore) road.setMultiDevices(devices);
    const connectStore = bundleModal[road.storeConfig.connectDeviceStore]!;
    this.usedStores.add(connectStore);
    this.setBindingDevices(devices, connectStore);
    connectStore.begin(road);
  }

  private onBindResultChange({ result, detail }: DeviceBindResult): void {
    const { devicename, iotId } = detail;
    log("onBindResultChange", `${devicename} ${result}`);
    const device = this.deviceList.find((known) => known.devicename === devicename);
    if (!device || result === BIND_RESULT.BINDING) return;
    this.keepResult(device, result === BIND_RESULT.BIND_SUCCESS ? iotId : undefined);
    // the run is over: finding and naming the devices needs the mesh
    if (this.leftCount === 0 && !MeshPlugin.isConnected()) MeshPlugin.connectMeshDevice();
    const { visit } = this;
    // The road's store may have more to do, and the next device often takes the same one. A timer would sleep with the phone.
    void Promise.resolve().then(() => {
      if (!visit.over && this.bindingDevices.length === 0) this.bindNextDevice();
    });
  }

  // What the user can do with a device that has a result

  /** Whether nothing is being added; else the user is asked to wait. */
  checkIsFree(): boolean {
    if (this.leftCount > 0) CommonModal.showShort(strings.multiBind.deviceBindingNeedWait);
    return this.leftCount === 0;
  }

  /** On the road's own pages, which lead back here. */
  retryBindDevice(device: ScannedDevice): void {
    endAddingOfClosingPage();
    const road = BindDeviceStoreManager.roadOf(device)!;
    road.setFromMultiBind(true);
    road.startBindDevice(this.deviceBindStore!.navigation!, device);
  }

  /** Opens the page that names the device. */
  setPurpose(device: ScannedDevice): void {
    const { navigation } = this.deviceBindStore!;
    const road = BindDeviceStoreManager.productRoadOf(device)!;
    road.setFromMultiBind(true);
    road.takeDevice(navigation!, device);
    road.setIotId(device.iotId!);
    navigation!.navigate(road.pageConfig.updateDevicePurposePage, { store: road });
  }

  @action private onDeviceInfoUpdate({ devicename, userInputName, roomName }: ScannedDevice): void {
    const device = this.deviceList.find((known) => known.devicename === devicename);
    if (device) Object.assign(device, { userInputName, roomName });
  }

  /** Makes the device flash. */
  async search({ devicename }: ScannedDevice): Promise<void> {
    if (!MeshPlugin.isConnected()) {
      MeshPlugin.connectMeshDevice();
      return CommonModal.showShort(strings.connectingMeshNet);
    }
    const answer = await setByMesh(devicename.toUpperCase(), { [TestMode]: FLASH });
    CommonModal.showShort(isSuccess(answer) ? strings.sendSuccess : strings.sendFail);
  }

  @action private setEndedDevices(devices: ScannedDevice[]): void {
    this.endedDevices = devices;
  }

  @action private setBindingDevices(devices: ScannedDevice[], connectStore: BaseConnectDeviceStore): void {
    this.bindingDevices = devices;
    this.connectStore = connectStore;
  }

  @action private keepResult(device: ScannedDevice, iotId?: string): void {
    const without = (devices: ScannedDevice[]) => devices.filter((other) => other !== device);
    this.bindingDevices = without(this.bindingDevices);
    if (iotId) device.iotId = iotId;
    // one that fails again keeps its place
    if (iotId || !this.endedDevices.includes(device)) this.endedDevices = [device, ...without(this.endedDevices)];
  }

  private stopRoads(): void {
    // by now a store may be about a device that is added alone
    for (const store of [...this.usedStores].filter(({ deviceBindStore }) => deviceBindStore?.fromMultiBind)) {
      if (store === this.connectStore) store.stopAddDevice();
      store.clearData();
    }
  }
}
