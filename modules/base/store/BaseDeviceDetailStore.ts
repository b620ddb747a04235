import { mapValues } from "es-toolkit/object/mapValues";
import { action, actionBound, observable, observableRef } from "mobx";
import { recordOf } from "../cloud/answers";
import * as Api from "../cloud/Api";
import type { ControlPanelImages, DevicePurposeInfo, ProductInfo } from "../cloud/records";
import { hasCode } from "../host/reply";
import type { MqttPropertyReport, MqttStatusReport } from "../notice/messages";
import type { Failure, Outcome } from "../util/Outcome";
import { latestWins } from "../util/latestWins";
import { presentValues } from "../util/presentValues";
import type { Device } from "./command";
import { DeviceNews } from "./DeviceNews";
import { Loadable } from "./Loadable";
import { ownBundleOf } from "./ownBundle";
import { Store } from "./Store";

const NO_RIGHT = "当前已没有权限";

/**
 * A device as its panel and settings pages see it: the cloud's record of one element. A bundle's store derives from
 * this class or a layer above, is made once with `createStore`, and reads its own values in the data hook.
 */
export class BaseDeviceDetailStore extends Store {
  /** As it was loaded; the fields below follow later changes. */
  readonly record = new Loadable<DevicePurposeInfo | undefined>(undefined);
  @observable accessor elementId = "";
  @observable accessor status = "ONLINE";
  /** What the element is called; the page's title. */
  @observable accessor deviceUseName = "";
  @observableRef accessor room = { roomName: "", roomId: "" as string | number };
  @observableRef accessor controlPanelImages: ControlPanelImages = {};
  @observable accessor deviceNickName = "";
  @observable accessor isDeviceOwner = 1;
  @observable accessor roleType = 0;
  @observable accessor shareType = 0;
  /** The device sleeps: it must be woken before a change is sent to it. */
  @observable accessor isShowActivationDialog = false;
  /** How to wake it; may hold simple markup. */
  @observable accessor activationDialogString: string | undefined = undefined;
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

  /** Tell it what is heard of the device: a record that was asked for before is older. */
  protected readonly news = new DeviceNews();
  /** The record as it was last asked for to catch up: the answer to an earlier question may come last. */
  private readonly latest = new Loadable<DevicePurposeInfo | undefined>(undefined);
  private readonly activationTips = new Loadable<{ showTips?: boolean; tips?: string }>({});
  @observable private accessor showsLoading = false;

  get isLoading(): boolean {
    return this.record.isLoading || this.showsLoading;
  }

  /** There is no record, for want of a network. */
  get isBackNet(): boolean {
    return this.record.hasFailed && hasCode(this.record.failure, 1004);
  }

  /** The address of the device's picture. */
  get useImageSrc(): string {
    return this.controlPanelImages.close ?? "";
  }

  /** Commands go over the phone's mesh link. */
  get isLinked(): boolean {
    return false;
  }

  /** The device as it is now. An action takes it at its start, and uses it for all its steps. */
  get device(): Device {
    const { iotId, deviceName, elementId, deviceNickName: nickName, isLinked, visit } = this;
    return { iotId, deviceName, elementId, nickName, isLinked, isOnline: this.status === "ONLINE", visit };
  }

  /** Loads the device; `elementIdentifier` may be empty. Pushes reach the store from now on. */
  @action initGetApiData(iotId: string, elementIdentifier?: string): Promise<Outcome> {
    if (this.iotId && this.iotId !== iotId) this.clearData();
    this.iotId = iotId;
    return this.record.load(() => this.news.bring(() => this.askRecord(iotId, elementIdentifier)), {
      onLoaded: (record) => {
        this.setStoreData(record!);
        void this.getActivationTips(iotId);
      },
      onFailed: ({ code }) => this.setBadData(code),
    });
  }

  /** Asks the cloud for the record. Its `properties` are always there, and none of them is null. */
  protected async askRecord(iotId: string, elementId?: string): Promise<DevicePurposeInfo> {
    const { result } = await Api.getDevicePurposeInfo(iotId, elementId ? { elementId } : {});
    return { ...recordOf(result), properties: presentValues(result.properties) };
  }

  /** A phone that slept, or had no network, has missed what the cloud pushed: the store hears now how the device is. */
  async onCatchUp(): Promise<void> {
    if (!this.record.isLoaded) return;
    const { iotId, elementId, deviceName } = this.device;
    const read = () => this.news.bring(() => this.askRecord(iotId, elementId));
    const { value: record, failure, isDropped } = await this.latest.load(read);
    if (isDropped) return;
    if (!record) return this.setBadData(failure?.code);
    const wasVisitor = this.isVisitor();
    this.takeRights(record);
    // the pages above the panel, and a question, were opened with more rights: over the mesh no cloud refuses what they do
    if (this.isVisitor() && !wasVisitor) ownBundleOf(this)?.closeInnerPages?.();
    this.onMqttStatusNotice({ iotId, productKey: this.productKey, deviceName, online: record.status });
    this.takeCopy(record);
  }

  /**
   * The app is in front again. `BaseMeshDeviceDetailStore` now asks a linked device for its present values, so whoever
   * overrides this calls `super`, as stores outside this program do. `onCatchUp` loads what the cloud has pushed meanwhile.
   */
  onAppActive(): void | Promise<void> {}

  /** What the cloud knows of the device when the phone catches up. */
  protected takeCopy({ status, properties }: DevicePurposeInfo): void {
    const items = mapValues(properties, (value) => ({ value }));
    const show = () => this.onMqttPropertiesNotice({ iotId: this.iotId, items });
    // the cloud still doesn't know what the phone has heard from the device itself
    if (status === "OFFLINE") this.news.keep(show);
    else show();
  }

  onMqttPropertiesNotice({ items }: MqttPropertyReport): void {
    this.news.fromCloud({ properties: presentValues(mapValues(items, (item) => item?.value)) });
  }

  onMqttStatusNotice({ online: status }: MqttStatusReport): void {
    this.news.fromCloud({ status });
    this.setStatus(status);
  }

  /**
   * Loads the record again after a change of `device`, if the store still shows it. The change isn't over before that:
   * the next one starts from what the panel shows.
   */
  async reloadDevice({ visit }: Pick<Device, "visit"> = this.device): Promise<void> {
    if (!visit.over) await this.record.renew();
  }

  @action setStoreData(record: DevicePurposeInfo): void {
    this.showsLoading = false;
    this.elementId = record.elementId ?? "";
    this.status = record.status;
    this.productKey = record.product?.productKey ?? "";
    this.deviceName = record.deviceName ?? "";
    this.deviceUseName = record.purposeName ?? "";
    this.room = { roomName: record.roomName ?? "", roomId: record.roomId ?? "" };
    this.deviceNickName = record.deviceNickName ?? "";
    this.takeRights(record);
    this.controlPanelImages = record.controlPanelImages ?? {};
    this.ownerGatewayIotId = record.owningGateway?.iotId ?? "";
    this.ownerGatewayName = record.owningGateway?.nickName ?? "";
    this.supportChangeGateway = record.supportChangeGateway ?? false;
    this.firewareVersion = record.firmwareVersion ?? "";
    this.isShowRedPoint = !!record.upgradePrompt;
    this.productInfo = record.product ?? {};
    this.dealApiSuccessData(record);
  }

  @action private takeRights({ isOwner, roleType, shareType }: DevicePurposeInfo): void {
    this.isDeviceOwner = isOwner;
    this.roleType = roleType;
    this.shareType = shareType;
  }

  /** Only a hint: the page works without it, so a failure stays silent. */
  async getActivationTips(iotId: string): Promise<void> {
    await this.activationTips.load(async () => (await Api.getActivationTips(iotId)).result ?? {}, {
      onLoaded: ({ showTips, tips }) => {
        this.isShowActivationDialog = showTips ?? false;
        this.activationDialogString = tips ?? undefined;
      },
    });
  }

  /** The record didn't come. Without a right to the device, the bundle closes. */
  @action setBadData(code: Failure["code"]): void {
    this.showsLoading = false;
    if (hasCode({ code }, 403)) ownBundleOf(this)?.closeBundle(NO_RIGHT);
  }

  /** Hook of a store without cloud layer: the record has been applied; take your own values out of it. */
  protected dealApiSuccessData(_record: DevicePurposeInfo): void {}

  /** Saves what the element is called. `device`: as it was before the user was asked for the name. */
  saveUseName({ iotId, elementId }: Device, nickName: string): Promise<void> {
    const save = () => Api.setDeviceUseExtras(iotId, elementId, { nickName });
    return this.saveName(`use name ${iotId} ${elementId}`, save, () => {
      if (this.iotId === iotId && this.elementId === elementId) this.setDeviceUseName(nickName);
    });
  }

  /** Saves what the whole device is called. `show` runs with the store's own change, where another one has the name too. */
  saveDeviceName(iotId: string, nickName: string, show?: () => void): Promise<void> {
    const save = () => Api.setUpdateDeviceInformation(iotId, { nickName });
    return this.saveName(`name ${iotId}`, save, () => {
      if (this.iotId === iotId) this.changeDeviceNickName(nickName);
      show?.();
    });
  }

  /** A record that is loaded before the cloud has taken the name must not bring back the old one. */
  private saveName(thing: string, save: () => Promise<unknown>, show: () => void): Promise<void> {
    return latestWins(thing, () => this.record.runChange(save), show);
  }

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

  /** No action: a page that asks it follows the role. */
  readonly isVisitor = (): boolean => Number(this.roleType) === 2;

  /** True brings the loading view back, until the next load has ended. */
  @actionBound setIsLoading(isLoading: boolean): void {
    this.showsLoading = isLoading;
  }

  @actionBound setStatus(status: string): void {
    this.status = status;
  }
}
