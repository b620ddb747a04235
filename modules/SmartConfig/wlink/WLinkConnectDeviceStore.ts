import { action } from "mobx";
import { isSuccess } from "../../base/host/reply";
import type { WLinkDeviceMessage } from "../../base/notice/messages";
import { WLinkNotice } from "../../base/notice/WLinkNotice";
import { WLinkPlugin } from "../../base/plugin/WLinkPlugin";
import { sameDevice } from "../../base/util/sameDevice";
import type { BindAnswer } from "../cloud";
import { BIND_RESULT, BINDING_STATUS, type BindResult } from "../constant";
import type { ScannedDevice } from "../product";
import { BaseConnectDeviceStore } from "../road/BaseConnectDeviceStore";
import type { WLinkBindDeviceStore } from "./WLinkBindDeviceStore";

const { BINDING, BIND_FAIL, BIND_SUCCESS, NOT_START } = BIND_RESULT;

/**
 * Leaves the work to the host's fast bind, which takes devices into the mesh and the cloud by itself and reports each
 * step of each. Status, result and `deviceInfo` are those of the latest report.
 */
export class WLinkConnectDeviceStore extends BaseConnectDeviceStore {
  /** Those without a result. */
  private multiDevices: ScannedDevice[] = [];

  override initData(road: WLinkBindDeviceStore): void {
    super.initData(road);
    this.multiDevices = road.multiDevices;
  }

  override connectDevice(): void {
    super.connectDevice();
    this.startCountDown();
    WLinkPlugin.cancelAddDevices();
    WLinkPlugin.addDevices(this.multiDevices.map(({ devicename }) => devicename));
  }

  /** Every device that is left fails as itself. */
  override stopAddDevice(): void {
    WLinkPlugin.cancelAddDevices();
    const left = this.multiDevices;
    if (left.length === 0) return super.stopAddDevice();
    this.multiDevices = [];
    for (const device of left) this.setBindResult(BIND_FAIL, device);
  }

  /** One device's result isn't that of the others: the store listens on. */
  protected override childrenBindResultChange(result: BindResult): void {
    if (result === BINDING) WLinkNotice.addStoreNotice(this);
    else if (result === NOT_START) WLinkNotice.removeStoreNotice(this);
  }

  onAddWLinkDevice(report: WLinkDeviceMessage): void {
    const device = this.multiDevices.find(({ devicename }) =>
      sameDevice(devicename.toUpperCase(), report.mac?.toUpperCase()),
    );
    if (!device) return;
    this.follow(device);
    this.takeReport(report);
    // a batch waits for the others: they get new time, also for the cloud
    if (this.multiDevices.length > 0 && this.deviceBindStore?.fromMultiBind) this.startCountDown();
  }

  private takeReport({ type, code, result }: WLinkDeviceMessage): void {
    if (type === "addFlow") {
      this.setBindingStatus(BINDING_STATUS.setupNet);
      this.setBindResult(BINDING);
    } else if (type === "addDevice") {
      // the cloud may take its time
      this.stopCountDown();
      if (isSuccess({ code })) return this.setBindingStatus(BINDING_STATUS.bindingDevice);
      this.settle();
      this.deviceBindFail();
    } else if (type === "bindCloud") {
      this.settle();
      if (isSuccess(result) && result?.iotId) this.bindCloudSuccess(result);
      else this.bindCloudRefused(result ?? {});
    }
  }

  /** The store's own `iotId` stays empty: the next device may fail. */
  override bindCloudSuccess(answer: Partial<BindAnswer>): void {
    const { iotId = "" } = answer;
    this.deviceBindStore?.setIotId(iotId);
    super.bindCloudSuccess(answer);
    this.setBindResult(BIND_SUCCESS, { ...this.deviceInfo, iotId });
  }

  @action private follow(device: ScannedDevice): void {
    this.deviceInfo = device;
  }

  /** The present device gets its result. */
  private settle(): void {
    this.multiDevices = this.multiDevices.filter((device) => device !== this.deviceInfo);
  }

  override clearData(): void {
    super.clearData();
    this.multiDevices = [];
  }
}
