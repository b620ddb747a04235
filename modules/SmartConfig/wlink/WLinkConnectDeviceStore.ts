import { action } from "mobx";
import { isSuccess } from "../../base/host/reply";
import type { WLinkDeviceMessage } from "../../base/notice/messages";
import { WLinkNotice } from "../../base/notice/WLinkNotice";
import { WLinkPlugin } from "../../base/plugin/WLinkPlugin";
import { sameDevice } from "../../base/util/sameDevice";
import { BIND_RESULT, BINDING_STATUS } from "../constant";
import type { ScannedDevice } from "../product";
import { BaseConnectDeviceStore } from "../road/BaseConnectDeviceStore";
import type { WLinkBindDeviceStore } from "./WLinkBindDeviceStore";

const { BINDING, BIND_FAIL } = BIND_RESULT;
const { setupNet, setupNetFailure, bindingDevice, bindingDeviceSuccess } = BINDING_STATUS;

/** How far a device is. Only "bound" is final: the host may still succeed with one that has failed. */
type Step = "joining" | "in the mesh" | "failed" | "bound";

/**
 * Leaves the work to the host's fast bind, which takes devices into the mesh and the cloud by itself and reports each
 * step of each. Status, result and `deviceInfo` are those of the latest report.
 */
export class WLinkConnectDeviceStore extends BaseConnectDeviceStore<never, WLinkBindDeviceStore> {
  protected override readonly hubs = [WLinkNotice];
  private steps = new Map<ScannedDevice, Step>();
  /** The time is over for some devices, but the host goes on for others that wait for the cloud. */
  private isCancelDue = false;

  private devicesAt(...steps: Step[]): ScannedDevice[] {
    return [...this.steps].filter(([, step]) => steps.includes(step)).map(([device]) => device);
  }

  protected override startAdding(): void {
    const { multiDevices } = this.deviceBindStore!;
    for (const device of multiDevices) this.steps.set(device, "joining");
    this.stopAdding();
    WLinkPlugin.addDevices(multiDevices.map(({ devicename }) => devicename));
    // the host goes on by itself, also with a device that has failed
    this.visit.onEnd(() => this.stopAdding());
  }

  protected override stopAdding(): void {
    WLinkPlugin.cancelAddDevices();
  }

  /** Each device fails as itself. */
  protected override fail(devices = this.devicesAt("joining", "in the mesh")): void {
    for (const device of devices) {
      this.steps.set(device, "failed");
      this.setBindResult(BIND_FAIL, device);
    }
  }

  /** The limit is for joining the mesh; the cloud may take its time. */
  private readonly giveUpJoining = () => {
    if (this.devicesAt("in the mesh").length === 0) return this.giveUp();
    this.isCancelDue = true;
    this.fail(this.devicesAt("joining"));
  };

  onAddWLinkDevice(report: WLinkDeviceMessage): void {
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
      this.stopAdding();
    }
    this.takeStep(step, report);
    if (this.devicesAt("joining").length === 0) this.stopCountDown();
    // devices join one after the other: each report gives new time to those that wait
    else if (this.steps.size > 1 || this.countDownLeftTime === 0)
      this.startCountDown(this.bindTimeLimit, this.giveUpJoining);
  }

  /** The store's own `iotId` stays empty: the next device may fail. */
  private takeStep(step: Step, { type, result }: WLinkDeviceMessage): void {
    if (step === "bound") {
      const { iotId = "" } = result ?? {};
      this.deviceBindStore?.setIotId(iotId);
      return this.end(bindingDeviceSuccess, { ...this.deviceInfo, iotId });
    }
    if (step === "failed") return type === "addDevice" ? this.end(setupNetFailure) : this.endRefused(result ?? {});
    this.setBindingStatus(step === "joining" ? setupNet : bindingDevice);
    this.setBindResult(BINDING);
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
