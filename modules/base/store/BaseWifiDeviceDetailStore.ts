import { mapValues } from "es-toolkit/object/mapValues";
import { action, observable } from "mobx";
import * as Api from "../cloud/Api";
import type { ApiFailure } from "../cloud/HttpHelper";
import type { DevicePurposeInfo } from "../cloud/records";
import type { ThingValue } from "../host/types";
import type { MqttEventReport, MqttPropertyReport, MqttStatusReport } from "../notice/messages";
import { System } from "../util/System";
import { BaseDeviceDetailStore } from "./BaseDeviceDetailStore";

/** True when the cloud took the change, else false and its answer. */
export type CloudCallback = (done: boolean, failure?: ApiFailure) => void;

const settle = (request: Promise<unknown>, callback?: CloudCallback): Promise<void> =>
  request.then(
    () => callback?.(true),
    (failure: ApiFailure) => callback?.(false, failure),
  );

/** Adds the cloud: pushes about the device, property writes and service calls. */
export class BaseWifiDeviceDetailStore extends BaseDeviceDetailStore {
  /** 1 on, 0 off. */
  @observable accessor PowerSwitchValue = 1;

  protected override dealApiSuccessData(record: DevicePurposeInfo): void {
    this.dealChildrenApiSuccessData(record);
    this.setUiPowerSwitchValue(record.properties?.[record.elementId]);
  }

  /** Hook of the layer above: the record has been applied. */
  protected dealChildrenApiSuccessData(_record: DevicePurposeInfo): void {}

  onMqttPropertiesNotice(report: MqttPropertyReport): void {
    const power = report.items[this.elementId];
    if (power) this.setUiPowerSwitchValue(power.value);
    this.onMqttChildrenPropertiesNotice(report);
  }

  /** Hook: the cloud pushed property values; the power value is set. */
  protected onMqttChildrenPropertiesNotice(_report: MqttPropertyReport): void {}

  onMqttStatusNotice(report: MqttStatusReport): void {
    this.setStatus(report.online);
    this.onMqttChildrenStatusNotice(report);
  }

  /** Hook: the device went online or offline; `status` is set. */
  protected onMqttChildrenStatusNotice(_report: MqttStatusReport): void {}

  onMqttEventNotice(report: MqttEventReport): void {
    this.onMqttChildrenEventNotice(report);
  }

  /** Hook: the device raised an event. */
  protected onMqttChildrenEventNotice(_report: MqttEventReport): void {}

  /** A phone that slept has missed what the cloud pushed: its stores hear now how the device is. */
  async onAppActive(): Promise<void> {
    const { visit, iotId, elementId } = this;
    if (!iotId || this.isLoading || this.isBackNet) return;
    const reply = await Api.getDevicePurposeInfo(iotId, elementId ? { elementId } : {}).catch(() => undefined);
    if (!reply || visit.over) return;
    const { status, properties } = reply.result;
    const { productKey, deviceName } = this;
    this.onMqttStatusNotice({ iotId, productKey, deviceName, online: status === "ONLINE" ? status : "OFFLINE" });
    this.onMqttPropertiesNotice({ iotId, items: mapValues(properties, (value) => ({ value })) });
  }

  /** Writes one property through the cloud, and shows nothing: what is shown follows the push. */
  setPropertyAction(identifier: string, value: ThingValue, callback?: CloudCallback): Promise<void> {
    const properties = { [identifier]: value };
    System.SystemPrintf("BaseWifiDeviceDetailStore", "云端接口下发的物属性", JSON.stringify(properties));
    return settle(Api.setDeviceProperties(this.iotId, properties), callback);
  }

  setInvokeServiceByWifi(
    iotId: string,
    identifier: string,
    args: Record<string, ThingValue>,
    callback?: CloudCallback,
  ): Promise<void> {
    return settle(Api.invokeThingService(iotId, { identifier, args }), callback);
  }

  controllerDeviceSwitch(): Promise<void> {
    return this.setPropertyAction(this.elementId, this.PowerSwitchValue === 1 ? 0 : 1);
  }

  @action setUiPowerSwitchValue(value: ThingValue | undefined): void {
    this.PowerSwitchValue = Number(value ?? 0);
    const { open, close } = this.controlPanelImages;
    this.useImageSrc = (this.PowerSwitchValue === 1 ? open : close) ?? "";
  }
}
