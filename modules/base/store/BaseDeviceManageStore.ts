import { action, observable, observableRef } from "mobx";
import { recordOf } from "../cloud/answers";
import * as Api from "../cloud/Api";
import type { DeviceInformation } from "../cloud/records";
import { runAction } from "../dialog/runAction";
import type { Outcome } from "../util/Outcome";
import type { Device } from "./command";
import { Loadable } from "./Loadable";
import { ownBundleOf } from "./ownBundle";
import { Store } from "./Store";

/** Time for the page to show that the device is gone. */
const CLOSE_MS = 150;

/** A device's identity as the cloud keeps it, and its deletion. A bundle's store derives from it. */
export class BaseDeviceManageStore extends Store {
  readonly record = new Loadable<DeviceInformation | undefined>(undefined);
  @observable accessor status = "ONLINE";
  @observable accessor deviceNickName = "";
  @observable accessor productName = "";
  @observable accessor modelName = "";
  @observable accessor deviceName = "";
  @observable accessor firewareVersion = "";
  @observable accessor isShowRedPoint = false;
  /** 1: shared to the user. */
  @observable accessor shareType = 0;
  /** What the cloud says of the device's platform, unchanged. */
  @observableRef accessor provider: object = {};

  iotId = "";
  isDeviceOwner = 1;
  roleType = 0;

  get isLoading(): boolean {
    return this.record.isLoading;
  }

  initGetApiData(iotId: string): Promise<Outcome> {
    this.iotId = iotId;
    return this.record.load(async () => recordOf((await Api.getDeviceInformation(iotId)).result), {
      onLoaded: (record) => this.setStoreData(record!),
      failure: ({ message }) => message,
    });
  }

  /**
   * Deletes the user's own device, or drops a share. Then the bundle closes, if it still shows the device: `visit` is
   * that of its panel, for the user may have gone back there.
   */
  async deleteOrRemoveDeviceApi(
    onDeleted?: () => void,
    { iotId, visit }: Pick<Device, "iotId" | "visit"> = { iotId: this.iotId, visit: this.visit },
  ): Promise<void> {
    if (!iotId) return;
    const bundle = ownBundleOf(this);
    const { ok } = await runAction({ key: `delete ${iotId}`, visit }, async () => {
      await Api.deleteDevice(iotId);
      onDeleted?.();
    });
    if (ok) setTimeout(() => bundle?.closeBundle(), CLOSE_MS);
  }

  @action setStoreData(record: DeviceInformation): void {
    this.status = record.status;
    this.deviceNickName = record.nickName ?? "";
    this.productName = record.productName ?? "";
    this.modelName = record.modelName ?? "";
    this.deviceName = record.deviceName ?? "";
    this.firewareVersion = record.firmwareVersion ?? "";
    this.isShowRedPoint = !!record.upgradePrompt;
    this.shareType = record.shareType;
    this.isDeviceOwner = Number(record.shareType) === 1 ? 0 : 1;
    this.roleType = record.roleType;
    this.provider = record.provider ?? {};
    this.dealApiSuccessData(record);
  }

  /** Hook: the record has been applied; take your own values out of it. */
  protected dealApiSuccessData(_record: DeviceInformation): void {}

  @action setDeviceNickName(name: string): void {
    this.deviceNickName = name;
  }

  @action setIsShowRedPoint(isShown: boolean): void {
    this.isShowRedPoint = isShown;
  }

  isVisitor(): boolean {
    return Number(this.roleType) === 2;
  }
}
