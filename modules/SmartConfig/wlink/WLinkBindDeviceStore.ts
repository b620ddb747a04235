import type { ScannedDevice } from "../product";
import { BaseBindDeviceStore } from "../road/BaseBindDeviceStore";

/** Fast bind adds blinking devices, and several of them at once. */
export class WLinkBindDeviceStore extends BaseBindDeviceStore {
  multiDevices: ScannedDevice[] = [];

  protected override actionsBeforeBind(): void {
    if (this.deviceInfo.isBlink) this.setMultiDevices([this.deviceInfo as ScannedDevice]);
  }

  setMultiDevices(devices: ScannedDevice[]): void {
    this.multiDevices = devices;
  }
}
