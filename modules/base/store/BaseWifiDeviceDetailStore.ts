import { pick } from "es-toolkit/object/pick";
import { runInAction } from "mobx";
import type { DevicePurposeInfo } from "../cloud/records";
import type { ThingPropertyMap, ThingValue } from "../host/types";
import type { MqttEventReport, MqttPropertyReport, MqttStatusReport } from "../notice/messages";
import { DROPPED, type Failure, type Outcome } from "../util/Outcome";
import { LatestWins } from "../util/latestWins";
import { System } from "../util/System";
import { BaseDeviceDetailStore } from "./BaseDeviceDetailStore";
import { callService, type CommandOptions, type Device, type WriteCommandOptions, writeDevice } from "./command";
import { DeviceValue } from "./DeviceValue";

/** True when the cloud took the change, else false and its answer. */
export type CloudCallback = (done: boolean, failure?: Failure) => void;

export interface ServiceOptions extends CommandOptions {
  /** For a later step of an action: the device as it was at its start. Also to choose the transport. */
  device?: Device;
}

export interface WriteOptions extends ServiceOptions, WriteCommandOptions {
  /** Runs as an action once the device has accepted, unless it has accepted a newer write of the same properties before. */
  onDone?: () => void;
}

/** Adds the cloud: pushes about the device, its on/off value, property writes and service calls. */
export class BaseWifiDeviceDetailStore extends BaseDeviceDetailStore {
  /** 1 on, 0 off. It follows the record and the reports of both transports. */
  readonly power = new DeviceValue(1);

  /** Of the writes of each property. */
  private readonly writes = new LatestWins();

  /** As the device last said; `power.shown` counts a tap at once. */
  get PowerSwitchValue(): number {
    return this.power.confirmed;
  }

  override get useImageSrc(): string {
    const { open, close } = this.controlPanelImages;
    return (this.PowerSwitchValue === 1 ? open : close) ?? "";
  }

  /** What is no number counts as off. */
  setUiPowerSwitchValue(value: ThingValue | undefined): void {
    this.power.report(Number(value) || 0);
  }

  // Reports

  protected override dealApiSuccessData(record: DevicePurposeInfo): void {
    this.dealChildrenApiSuccessData(record);
    this.setUiPowerSwitchValue(record.properties[record.elementId]);
  }

  /** Hook of the layer above: the record has been applied. */
  protected dealChildrenApiSuccessData(_record: DevicePurposeInfo): void {}

  override onMqttPropertiesNotice(report: MqttPropertyReport): void {
    super.onMqttPropertiesNotice(report);
    const power = report.items[this.elementId]?.value;
    if (power != null) this.setUiPowerSwitchValue(power);
    this.onMqttChildrenPropertiesNotice(report);
  }

  /** Hook: the cloud pushed property values; the power value is set. */
  protected onMqttChildrenPropertiesNotice(_report: MqttPropertyReport): void {}

  override onMqttStatusNotice(report: MqttStatusReport): void {
    super.onMqttStatusNotice(report);
    this.onMqttChildrenStatusNotice(report);
  }

  /** Hook: the device went online or offline; `status` is set. */
  protected onMqttChildrenStatusNotice(_report: MqttStatusReport): void {}

  onMqttEventNotice(report: MqttEventReport): void {
    this.onMqttChildrenEventNotice(report);
  }

  /** Hook: the device raised an event. */
  protected onMqttChildrenEventNotice(_report: MqttEventReport): void {}

  // Commands

  /** Writes to the device, over the mesh while the phone is linked. The outcome is dropped once the visit is over. */
  async write(
    properties: ThingPropertyMap,
    { device = this.device, onDone, ...options }: WriteOptions = {},
  ): Promise<Outcome<void>> {
    const change = this.writes.next();
    const effect = this.effectOf(properties);
    const { value: outcome, heard } = await this.news.during(() => writeDevice(device, properties, options));
    if (device.visit.over) return DROPPED;
    if (!outcome.ok) return outcome;
    const news = Object.keys(effect).filter((identifier) => this.writes.accepts(identifier, change));
    // what the device has reported already may have changed again since
    const isReported = (identifier: string) =>
      heard.some((report) => report.properties?.[identifier] === effect[identifier]);
    const untold = pick(
      effect,
      news.filter((identifier) => !isReported(identifier)),
    );
    if (device.isLinked) this.news.fromDevice(untold);
    else this.news.fromCloud({ properties: untold });
    if (onDone && news.length > 0) runInAction(onDone);
    return outcome;
  }

  /** Hook: all that changes once the device has taken these properties, for one that doesn't tell it. */
  protected effectOf(properties: ThingPropertyMap): ThingPropertyMap {
    return properties;
  }

  /** Calls a service of the device by the same rules, and answers its output. */
  async callService<Output extends object = Record<string, unknown>>(
    identifier: string,
    args?: Record<string, ThingValue>,
    { device = this.device, ...options }: ServiceOptions = {},
  ): Promise<Outcome<Output | undefined>> {
    const outcome = await callService<Output>(device, identifier, args, options);
    return device.visit.over ? DROPPED : outcome;
  }

  /** Switches the element on or off; `power.shown` follows at once, and goes back when that is refused. */
  sendPower(power: 0 | 1, options?: WriteOptions): Promise<Outcome<void>> {
    return this.power.send(power, () => this.write({ [this.elementId]: power }, options));
  }

  // For bundles outside this program, which count on callbacks; always through the cloud. Else use `write` and
  // `callService`.

  async setPropertyAction(identifier: string, value: ThingValue, callback?: CloudCallback): Promise<Outcome> {
    const properties = { [identifier]: value };
    System.SystemPrintf("BaseWifiDeviceDetailStore", "云端接口下发的物属性", JSON.stringify(properties));
    return tellCloudAnswer(await this.write(properties, { device: { ...this.device, isLinked: false } }), callback);
  }

  async setInvokeServiceByWifi(
    iotId: string,
    identifier: string,
    args: Record<string, ThingValue>,
    callback?: CloudCallback,
  ): Promise<Outcome> {
    const device = { ...this.device, iotId, isLinked: false };
    return tellCloudAnswer(await this.callService(identifier, args, { device }), callback);
  }

  /** What is shown follows the push. */
  controllerDeviceSwitch(): Promise<Outcome> {
    return this.setPropertyAction(this.elementId, this.PowerSwitchValue === 1 ? 0 : 1);
  }
}

export function tellCloudAnswer(outcome: Outcome, callback?: CloudCallback): Outcome {
  if (outcome.ok) callback?.(true);
  else if (!outcome.isDropped) callback?.(false, outcome.failure);
  return outcome;
}
