import { action, computed, observable } from "mobx";
import type { BleScanMessage } from "../../modules/base/notice/messages";
import type { Device } from "./Device";

/** A device fresh out of its box: in reach of the phone, and known to no home. */
export class Newcomer {
  /** Set by a long press on the device: fast bind looks for this. */
  @observable accessor isBlinking = false;
  /** The verification code that some locks show and send. */
  @observable accessor code = "";
  /** Still holds the configuration of an earlier owner. */
  @observable accessor isUsed = false;
  /** In the mesh already, and in no home yet. Only a reset makes it wait for a phone again. */
  @observable accessor hasJoined = false;
  /** "stalls": says that it is on its way, and then nothing more. */
  @observable accessor whenAdded: "joins" | "fails" | "stalls" | "silent" = "joins";

  constructor(readonly device: Device) {}

  @computed get isInReach(): boolean {
    return this.device.hasPower && this.device.inRange;
  }

  @action join(): void {
    this.hasJoined = true;
  }

  @action leave(): void {
    this.hasJoined = false;
  }

  @action forget(): void {
    this.isUsed = false;
  }

  /** What it sends again and again, for any phone to hear; nothing from one that needs the cloud to be added. */
  @computed get advert(): BleScanMessage | undefined {
    const { device, isBlinking, code } = this;
    if (!this.isInReach || this.hasJoined || device.product.netType === "cloud") return undefined;
    return {
      devicename: device.deviceName,
      pid: device.product.globalProductId,
      rssi: -50,
      isReset: 1,
      isSetNet: 0,
      isBlink: isBlinking,
      supportMesh: 1,
      code,
      ...device.product.advert,
    };
  }
}
