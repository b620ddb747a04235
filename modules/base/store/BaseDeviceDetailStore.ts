import { action, actionBound, observable, observableRef } from "mobx";
import * as Api from "../cloud/Api";
import type { ApiFailure } from "../cloud/HttpHelper";
import type { ControlPanelImages, DevicePurposeInfo, ProductInfo } from "../cloud/records";
import { hasCode } from "../host/reply";
import { BundlePlugin } from "../plugin/BundlePlugin";
import { CommonModal } from "../plugin/CommonModal";
import { Visit } from "./Visit";

const NO_RIGHT = "当前已没有权限";

/**
 * A device as its panel and settings pages see it: the cloud's record of one element. A bundle's store derives from
 * this class or a layer above, exists once, registers with the notice hubs, and reads its own values in the data hook.
 */
export class BaseDeviceDetailStore {
  @observable accessor isLoading = true;
  /** The last load failed for want of a network. */
  @observable accessor isBackNet = false;
  @observable accessor elementId = "";
  @observable accessor status = "ONLINE";
  /** What the element is called; the page's title. */
  @observable accessor deviceUseName = "";
  @observableRef accessor room = { roomName: "", roomId: "" as string | number };
  @observable accessor useImageSrc = "";
  @observableRef accessor controlPanelImages: ControlPanelImages = {};
  @observable accessor deviceNickName = "";
  @observable accessor isDeviceOwner = 1;
  @observable accessor roleType = 0;
  @observable accessor shareType = 0;
  /** The device sleeps: it must be woken before a change is sent to it. */
  @observable accessor isShowActivationDialog = false;
  /** How to wake it; may hold simple markup. */
  @observable accessor activationDialogString: string | undefined;
  @observable accessor ownerGatewayIotId = "";
  @observable accessor ownerGatewayName = "";
  @observable accessor supportChangeGateway = false;
  @observable accessor firewareVersion = "";
  /** A firmware upgrade is offered. */
  @observable accessor isShowRedPoint = false;
  @observableRef accessor productInfo: ProductInfo = {};

  // What the hubs deliver by, and what never redraws a page.
  iotId = "";
  deviceName = "";
  productKey = "";

  protected visit = new Visit();

  /** Loads the device; `elementIdentifier` may be empty. Pushes reach the store from now on. */
  @action async initGetApiData(iotId: string, elementIdentifier?: string): Promise<void> {
    const visit = (this.visit = this.visit.next());
    this.iotId = iotId;
    const query = elementIdentifier ? { elementId: elementIdentifier } : {};
    const reply = await Api.getDevicePurposeInfo(iotId, query).catch((failure: ApiFailure) => {
      if (!visit.over) this.loadFailed(failure);
    });
    if (!reply || visit.over) return;
    this.setStoreData(reply.result);
    await this.getActivationTips(iotId);
  }

  private loadFailed(failure: ApiFailure): void {
    this.setBadData(failure.code);
    if (!hasCode(failure, 403)) return;
    CommonModal.showShort(NO_RIGHT);
    BundlePlugin.closeBundle();
  }

  @action setStoreData(record: DevicePurposeInfo): void {
    this.isLoading = false;
    this.isBackNet = false;
    this.elementId = record.elementId;
    this.status = record.status;
    this.productKey = record.product?.productKey ?? "";
    this.deviceName = record.deviceName;
    this.deviceUseName = record.purposeName;
    this.room = { roomName: record.roomName, roomId: record.roomId };
    this.deviceNickName = record.deviceNickName;
    this.isDeviceOwner = record.isOwner;
    this.roleType = record.roleType;
    this.shareType = record.shareType;
    this.controlPanelImages = record.controlPanelImages ?? {};
    this.useImageSrc = this.controlPanelImages.close ?? "";
    this.ownerGatewayIotId = record.owningGateway?.iotId ?? "";
    this.ownerGatewayName = record.owningGateway?.nickName ?? "";
    this.supportChangeGateway = record.supportChangeGateway ?? false;
    this.firewareVersion = record.firmwareVersion;
    this.isShowRedPoint = !!record.upgradePrompt;
    this.productInfo = record.product ?? {};
    this.dealApiSuccessData(record);
  }

  /** Only a hint: the page works without it, so a failure stays silent. */
  async getActivationTips(iotId: string): Promise<void> {
    const { visit } = this;
    const reply = await Api.getActivationTips(iotId).catch(() => undefined);
    if (reply && !visit.over) this.setActivationTips(reply.result ?? {});
  }

  @action private setActivationTips({ showTips, tips }: { showTips?: boolean; tips?: string }): void {
    this.isShowActivationDialog = showTips ?? false;
    this.activationDialogString = tips;
  }

  @action setBadData(code: ApiFailure["code"]): void {
    this.isLoading = false;
    if (hasCode({ code }, 1004)) this.isBackNet = true;
  }

  /** Hook of a store without cloud layer: the record has been applied; take your own values out of it. */
  protected dealApiSuccessData(_record: DevicePurposeInfo): void {}

  @action setDeviceUseName(name: string): void {
    this.deviceUseName = name;
  }

  @actionBound changeDeviceUseRoom(room: { roomName: string; roomId: string | number }): void {
    this.room = room;
  }

  @actionBound changeDeviceNickName(name: string): void {
    this.deviceNickName = name;
  }

  @action setOwnerGatewayIotId(iotId: string): void {
    this.ownerGatewayIotId = iotId;
  }

  @action setOwnerGatewayName(name: string): void {
    this.ownerGatewayName = name;
  }

  @action setIsShowRedPoint(isShown: boolean): void {
    this.isShowRedPoint = isShown;
  }

  @action setProductInfo(product: ProductInfo): void {
    this.productInfo = product;
  }

  @action setSupportChangeGateway(isSupported: boolean): void {
    this.supportChangeGateway = isSupported;
  }

  @actionBound isVisitor(): boolean {
    return Number(this.roleType) === 2;
  }

  @actionBound setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @actionBound setStatus(status: string): void {
    this.status = status;
  }

  /** Back to the state before the first load; pushes no longer reach the store. Extend it for your own fields. */
  @action clearData(): void {
    this.visit = this.visit.next();
    this.isLoading = true;
    this.isBackNet = false;
    this.iotId = "";
    this.elementId = "";
    this.status = "ONLINE";
    this.productKey = "";
    this.deviceName = "";
    this.deviceUseName = "";
    this.room = { roomName: "", roomId: "" };
    this.useImageSrc = "";
    this.controlPanelImages = {};
    this.deviceNickName = "";
    this.isDeviceOwner = 1;
    this.roleType = 0;
    this.shareType = 0;
    this.isShowActivationDialog = false;
    this.activationDialogString = undefined;
    this.ownerGatewayIotId = "";
    this.ownerGatewayName = "";
    this.supportChangeGateway = false;
    this.firewareVersion = "";
    this.isShowRedPoint = false;
    this.productInfo = {};
  }
}
