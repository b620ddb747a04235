import { action, observable, observableRef } from "mobx";
import * as Api from "../cloud/Api";
import type { ApiFailure } from "../cloud/HttpHelper";
import type { DeviceInformation } from "../cloud/records";
import { showMessage } from "../dialog/askName";
import { BundlePlugin } from "../plugin/BundlePlugin";
import { once } from "../util/once";
import { Visit } from "./Visit";

/** Time for the page to show that the device is gone. */
const CLOSE_MS = 150;

/** A device's identity as the cloud keeps it, and its deletion. A bundle's store derives from it. */
export class BaseDeviceManageStore {
  @observable accessor isLoading = true;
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

  private visit = new Visit();

  async initGetApiData(iotId: string): Promise<void> {
    const visit = (this.visit = this.visit.next());
    this.iotId = iotId;
    try {
      const { result } = await Api.getDeviceInformation(iotId);
      if (!visit.over) this.setStoreData(result);
    } catch (failure) {
      if (visit.over) return;
      showMessage(failure as ApiFailure);
      this.setIsLoading(false);
    }
  }

  /** Deletes the user's own device, or drops a share; then the bundle closes, if it still shows the device. */
  async deleteOrRemoveDeviceApi(onDeleted?: () => void, isShown = () => true): Promise<void> {
    const { iotId } = this;
    await once(`delete ${iotId}`, async () => {
      try {
        await Api.deleteDevice(iotId);
      } catch (failure) {
        return showMessage(failure as ApiFailure);
      }
      onDeleted?.();
      if (isShown()) BundlePlugin.closeBundle(CLOSE_MS);
    });
  }

  @action setStoreData(record: DeviceInformation): void {
    this.status = record.status;
    this.deviceNickName = record.nickName;
    this.productName = record.productName;
    this.modelName = record.modelName;
    this.deviceName = record.deviceName;
    this.firewareVersion = record.firmwareVersion;
    this.isShowRedPoint = !!record.upgradePrompt;
    this.shareType = record.shareType;
    this.isDeviceOwner = Number(record.shareType) === 1 ? 0 : 1;
    this.roleType = record.roleType;
    this.provider = record.provider ?? {};
    this.isLoading = false;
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

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  isVisitor(): boolean {
    return Number(this.roleType) === 2;
  }

  /** Extend it for your own fields. */
  @action clearData(): void {
    this.visit = this.visit.next();
    this.iotId = "";
    this.status = "ONLINE";
    this.isLoading = true;
    this.deviceNickName = "";
    this.productName = "";
    this.modelName = "";
    this.deviceName = "";
    this.firewareVersion = "";
    this.isShowRedPoint = false;
    this.isDeviceOwner = 1;
    this.roleType = 0;
    this.shareType = 0;
    this.provider = {};
  }
}
