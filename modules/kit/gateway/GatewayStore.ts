import { action, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { DevicePurposeInfo } from "../../base/cloud/records";
import { MESHBLUTOOTHLINKSTATUS } from "../../base/constant/link";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import type { ThingPropertyMap } from "../../base/host/types";
import type { MqttStatusReport } from "../../base/notice/messages";
import { CommonModal } from "../../base/plugin/CommonModal";
import { BaseMeshDeviceDetailStore } from "../../base/store/BaseMeshDeviceDetailStore";
import { Loadable } from "../../base/store/Loadable";
import * as Api from "./Api";
import { strings } from "./resource/strings";
import { getWIFIQualityText, type Rssi, rssiOf } from "./signal";

const texts = strings.subDevices;

/** A gateway: what the cloud knows of it, and the devices that it carries. */
export class GatewayStore extends BaseMeshDeviceDetailStore {
  @observableRef accessor properties: ThingPropertyMap = {};
  readonly subDeviceList = new Loadable<Api.GatewaySubDevice[]>([]);

  get isOnline(): boolean {
    return this.status === "ONLINE";
  }

  /** What an offline gateway last reported says nothing about its Wi-Fi now. */
  get rssi(): Rssi {
    return this.isOnline ? rssiOf(this.properties.WifiRssi) : undefined;
  }

  get signalText(): string {
    return this.isOnline ? getWIFIQualityText(this.rssi) : strings.network.linkError;
  }

  /** It can join a 5 GHz network too. */
  get allows5G(): boolean {
    return false;
  }

  /** For what only works through the cloud: tells the user when that doesn't reach the gateway. */
  checkOnline(): boolean {
    if (!this.isOnline) CommonModal.showShort(strings.offline);
    return this.isOnline;
  }

  protected override dealMeshChildrenApiSuccessData({ properties }: DevicePurposeInfo): void {
    this.properties = properties;
    void this.getSubDevices();
  }

  @action protected override takeProperties(values: ThingPropertyMap): void {
    this.properties = { ...this.properties, ...values };
  }

  /** Only the cloud's word counts for a gateway's properties. */
  protected override onMeshChildrenPropertiesNotice(): void {}

  /** A gateway that has lost its Wi-Fi is still on the mesh. The same status comes again whenever the app wakes. */
  override onMqttStatusNotice(report: MqttStatusReport): void {
    const before = this.status;
    super.onMqttStatusNotice(report);
    if (this.status === before || !this.record.isLoaded) return;
    if (this.isOnline) this.setBlutoothLinkStatus(MESHBLUTOOTHLINKSTATUS.no_link);
    else void this.startLinkMeshBlutooth();
  }

  async getSubDevices(): Promise<void> {
    const { iotId, subDeviceList: list } = this;
    const read = async () => {
      const { result } = await Api.getSubDevices(iotId);
      if (result == null) return list.value;
      return listOf(result)
        .filter((entry) => entry.iotId)
        .map(({ deviceDetailTemplatId: globalProductId, deviceNickName: nickName, ...entry }) => ({
          ...entry,
          globalProductId,
          nickName,
        }));
    };
    await list.load(read, { forgetsOnFailure: true });
  }

  async lookUpDevice(iotId: string): Promise<void> {
    if (!this.checkOnline()) return;
    const options = { key: `lookUp ${iotId}`, success: strings.sendSuccess, visit: this.visit };
    await runAction(options, () => Api.lookUpDevice(iotId));
  }

  /** Asks first. */
  async deleteSubDevice(iotId: string): Promise<void> {
    const { visit, subDeviceList: list } = this;
    const isSure = await confirm({ title: texts.notice, message: texts.deleteWarning, sure: strings.sure });
    if (!isSure || visit.over) return;
    const { pleaseWait: loading, deleteSuccess: success, deleteFail: failure } = texts;
    const { ok } = await runAction({ key: `deleteSubDevice ${iotId}`, loading, success, failure, visit }, () =>
      Api.deleteSubDevices(iotId),
    );
    if (!ok) return;
    list.set(list.value.filter((device) => device.iotId !== iotId));
    await this.getSubDevices();
  }
}
