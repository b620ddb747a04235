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

/** How far a device is. Only "bound" is final: the host may still succeed with one that has failed. */
type Step = "joining" | "in the mesh" | "failed" | "bound";

/**
 * Leaves the work to the host's fast bind, which takes devices into the mesh and the cloud by itself and reports each
 * step of each. Status, result and `deviceInfo` are those of the latest report.
 */
export class WLinkConnectDeviceStore extends BaseConnectDeviceStore {
  private steps = new Map<ScannedDevice, Step>();
  /** The time is over for some devices, but the host goes on for others that wait for the cloud. */
  private isCancelDue = false;

  override initData(road: WLinkBindDeviceStore): void {
    super.initData(road);
    for (const device of road.multiDevices) this.steps.set(device, "joining");
  }

  private devicesAt(...steps: Step[]): ScannedDevice[] {
    return [...this.steps].filter(([, step]) => steps.includes(step)).map(([device]) => device);
  }

  override connectDevice(): void {
    super.connectDevice();
    this.startCountDown();
    WLinkPlugin.cancelAddDevices();
    WLinkPlugin.addDevices(this.devicesAt("joining").map(({ devicename }) => devicename));
  }

  override stopAddDevice(): void {
    WLinkPlugin.cancelAddDevices();
    const left = this.devicesAt("joining", "in the mesh");
    if (left.length === 0) super.stopAddDevice();
    else this.fail(left);
  }

  /** The limit is for joining the mesh; the cloud may take its time. */
  protected override giveUp(): void {
    if (this.devicesAt("in the mesh").length === 0) return super.giveUp();
    this.isCancelDue = true;
    this.fail(this.devicesAt("joining"));
  }

  /** Each device fails as itself. */
  private fail(devices: ScannedDevice[]): void {
    for (const device of devices) this.steps.set(device, "failed");
    for (const device of devices) this.setBindResult(BIND_FAIL, device);
  }

  /** One device's result isn't that of the others: the store listens on. */
  protected override childrenBindResultChange(result: BindResult): void {
    if (result === BINDING) WLinkNotice.addStoreNotice(this);
    else if (result === NOT_START) WLinkNotice.removeStoreNotice(this);
  }

  onAddWLinkDevice(report: WLinkDeviceMessage): void {
    const { visit } = this;
    const device = this.devicesAt("joining", "in the mesh", "failed").find(({ devicename }) =>
      sameDevice(devicename.toUpperCase(), String(report.mac).toUpperCase()),
    );
    const step = stepOf(report);
    if (!device || !step) return;
    // a late "addFlow" must not put a device that has joined under the time limit again
    if (step === "joining" && this.steps.get(device) === "in the mesh") return;
    this.steps.set(device, step);
    this.follow(device);
    if (this.isCancelDue && this.devicesAt("joining", "in the mesh").length === 0) {
      this.isCancelDue = false;
      WLinkPlugin.cancelAddDevices();
    }
    this.takeStep(step, report);
    if (visit.over) return;
    if (this.devicesAt("joining").length === 0) this.stopCountDown();
    // devices join one after the other: each report gives new time to those that wait
    else if (this.steps.size > 1 || this.countDownLeftTime === 0) this.startCountDown();
  }

  private takeStep(step: Step, { type, result }: WLinkDeviceMessage): void {
    if (step === "bound") return this.bindCloudSuccess(result ?? {});
    if (step === "failed") return type === "addDevice" ? this.deviceBindFail() : this.bindCloudRefused(result ?? {});
    this.setBindingStatus(step === "joining" ? BINDING_STATUS.setupNet : BINDING_STATUS.bindingDevice);
    this.setBindResult(BINDING);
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
}

function stepOf({ type, code, result }: WLinkDeviceMessage): Step | undefined {
  if (type === "addFlow") return "joining";
  if (type === "addDevice") return isSuccess({ code }) ? "in the mesh" : "failed";
  if (type === "bindCloud") return isSuccess(result) && result?.iotId ? "bound" : "failed";
  return undefined;
}
