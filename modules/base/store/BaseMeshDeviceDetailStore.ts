import { mapValues } from "es-toolkit/object/mapValues";
import { omit } from "es-toolkit/object/omit";
import { pick } from "es-toolkit/object/pick";
import { action, actionBound, observable, runInAction } from "mobx";
import { onlySetDeviceProperty } from "../cloud/api/device";
import type { DevicePurposeInfo } from "../cloud/records";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../constant/link";
import { isSuccess } from "../host/reply";
import type { NativeResult, ThingPropertyMap, ThingValue } from "../host/types";
import type {
  MeshConnectReport,
  MeshPropertyReport,
  MqttEventReport,
  MqttPropertyReport,
  MqttStatusReport,
} from "../notice/messages";
import { getByMesh } from "../plugin/meshCommands";
import type { Failure, Outcome } from "../util/Outcome";
import { presentValues } from "../util/presentValues";
import { sameDevice } from "../util/sameDevice";
import { BaseWifiDeviceDetailStore, tellCloudAnswer } from "./BaseWifiDeviceDetailStore";
import { BLUETOOTH_OFF, type Device, meshRefusal } from "./command";
import { propertiesOf } from "./DeviceNews";
import { MeshLink } from "./MeshLink";

const { no_link, link_success, link_error } = MESHBLUTOOTHLINKSTATUS;

type MeshCallback = (answer: NativeResult) => void;
/** Through the cloud true, or false and the cloud's answer; over the mesh its answer, whose `code` 200 is success. */
export type WriteCallback = (answer: boolean | NativeResult, failure?: Failure) => void;

/**
 * Adds the phone's Bluetooth mesh. The link is the phone's own, one for all devices: while it stands, every store
 * writes over the mesh. It is made when the cloud reports the device offline, and on the user's demand.
 */
export class BaseMeshDeviceDetailStore extends BaseWifiDeviceDetailStore {
  readonly link = new MeshLink();
  @observable accessor electricalViewShow = false;
  /** Percent. */
  @observable accessor electricalNumber = 100;

  isMeshDevice = true;
  /** The property that holds the device's room position. */
  PositionId = "";

  get meshBlutoothLink(): MeshLinkStatus {
    return this.link.status;
  }

  override get isLinked(): boolean {
    return this.link.isLinked;
  }

  /** By the cloud or by the phone's mesh. */
  get isReached(): boolean {
    return this.status === "ONLINE" || this.isLinked;
  }

  /**
   * Hook, for every panel: some of the device's properties, whichever transport they came by; on/off is the base's.
   * The hooks below tell the transports apart: override one where the device wants more of it, or something else.
   */
  protected takeProperties(_values: ThingPropertyMap): void {}

  /** Hook: the record has arrived. */
  protected dealMeshChildrenApiSuccessData({ properties }: DevicePurposeInfo): void {
    this.takeProperties(properties);
  }

  protected override dealChildrenApiSuccessData(record: DevicePurposeInfo): void {
    this.PositionId = record.positionId ?? "";
    this.dealMeshChildrenApiSuccessData(record);
    if (record.status === "ONLINE") this.setBlutoothLinkStatus(no_link);
    else if (record.status === "OFFLINE") void this.startLinkMeshBlutooth();
  }

  // Each layer fills the hook of the one above it and offers its own.

  protected override onMqttChildrenPropertiesNotice(report: MqttPropertyReport): void {
    this.onMeshMqttChildrenPropertiesNotice(report);
  }

  /** Hook: the cloud pushed property values. */
  protected onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    this.takeProperties(presentValues(mapValues(items, (item) => item?.value)));
  }

  protected override onMqttChildrenStatusNotice(report: MqttStatusReport): void {
    this.onMeshMqttChildrenStatusNotice(report);
  }

  /** Hook: the device went online or offline in the cloud. */
  protected onMeshMqttChildrenStatusNotice(_report: MqttStatusReport): void {}

  protected override onMqttChildrenEventNotice(report: MqttEventReport): void {
    this.onMeshMqttChildrenEventNotice(report);
  }

  /** Hook: the device raised an event. */
  protected onMeshMqttChildrenEventNotice(_report: MqttEventReport): void {}

  onMeshPropertiesNotice(report: MeshPropertyReport): void {
    const result = presentValues(report.result);
    // a store with `GETALLMESHNOTICE` hears other devices too
    if (sameDevice(report.mac, this.deviceName)) this.fromDevice(result);
    this.onMeshChildrenPropertiesNotice({ ...report, result });
  }

  /** The device itself has told these values over the mesh. */
  protected fromDevice(values: ThingPropertyMap): void {
    this.news.fromDevice(values);
    if (this.elementId in values) this.setUiPowerSwitchValue(values[this.elementId]);
  }

  /** Hook: the device reported property values over the mesh. */
  protected onMeshChildrenPropertiesNotice({ result }: MeshPropertyReport): void {
    this.takeProperties(result);
  }

  onMeshConnectSuccessNotice(report: MeshConnectReport): void {
    this.setBlutoothLinkStatus(link_success);
    this.onMeshChildrenConnectSuccessNotice(report);
  }

  /** Hook: the phone is linked, or has woken while linked; ask the device for its present values with `readOverMesh`. */
  protected onMeshChildrenConnectSuccessNotice(_report: MeshConnectReport): void {}

  onMeshConnectFailureNotice(report: MeshConnectReport): void {
    this.setBlutoothLinkStatus(link_error);
    this.onMeshChildrenConnectFailureNotice(report);
  }

  /** Hook: the link failed or ended. */
  protected onMeshChildrenConnectFailureNotice(_report: MeshConnectReport): void {}

  /** A phone that slept has missed the reports of the mesh too. */
  override onAppActive(): void | Promise<void> {
    if (this.record.isLoaded && this.isLinked)
      this.onMeshChildrenConnectSuccessNotice({ type: "connectStatus", result: { data: "connected" } });
  }

  /** The phone asks a device that the cloud can't reach over the mesh, which knows better. */
  protected override takeCopy(record: DevicePurposeInfo): void {
    if (record.status !== "OFFLINE") super.takeCopy(record);
  }

  // The link

  /** Asks for the link; a report or the countdown tells what became of it. */
  startLinkMeshBlutooth(): Promise<void> {
    return this.link.connect();
  }

  @actionBound startCountDownTimer(): void {
    this.link.startCountdown();
  }

  @actionBound clearMeshLinkCountDown(): void {
    this.link.stopCountdown();
  }

  setBlutoothLinkStatus(status: MeshLinkStatus): void {
    this.link.setStatus(status);
  }

  // Reading over the mesh

  /**
   * Asks a device for some of its values, and takes over what it answers. All of them may have changed since the question:
   * what was heard meanwhile is `newer` than an answer that took its time.
   */
  protected async askOverMesh(
    { deviceName, visit }: Device,
    identifiers: readonly string[],
    take: (values: ThingPropertyMap, newer: ThingPropertyMap) => void,
  ): Promise<void> {
    if (!deviceName || visit.over) return;
    const query = Object.fromEntries(identifiers.map((identifier) => [identifier, ""] as const));
    const { value: answer, heard } = await this.news.during(() => getByMesh(deviceName, query));
    if (visit.over || !isSuccess(answer)) return;
    const newer = propertiesOf(heard);
    const values = presentValues(answer.result);
    runInAction(() => {
      this.fromDevice(omit(values, Object.keys(newer)));
      take({ ...values, ...pick(newer, identifiers) }, newer);
    });
  }

  /** Reads one property of the device. An answer without it is dropped, and so is one that news have overtaken. */
  async searchMeshPropertyByDNNew(identifier: string, callback?: (values: ThingPropertyMap) => void): Promise<void> {
    if (!identifier) return;
    await this.askOverMesh(this.device, [identifier], (values, newer) => {
      if (identifier in values && !(identifier in newer)) callback?.(values);
    });
  }

  /** A device answers for one property at a time. */
  protected readOverMesh(identifiers: readonly string[]): void {
    for (const identifier of identifiers) {
      void this.searchMeshPropertyByDNNew(identifier, (values) => this.takeProperties(values));
    }
  }

  /** Shows a battery level. While the cloud can't reach the device, the phone keeps the cloud's copy of it. */
  protected takeBattery(percent: ThingValue | undefined): void {
    if (percent === undefined || Number.isNaN(Number(percent))) return;
    this.setElectricalNumber(Number(percent));
    if (this.status === "OFFLINE") onlySetDeviceProperty(this.iotId, "BatteryPercent", percent).catch(() => {});
  }

  @action setElectricalViewShow(isShown: boolean): void {
    this.electricalViewShow = isShown;
  }

  /** Shows the battery badge too. */
  @action setElectricalNumber(percent: number | null | undefined): void {
    if (percent == null) return;
    this.electricalNumber = percent;
    this.electricalViewShow = true;
  }

  // For bundles outside this program, which count on callbacks and on the toasts of the mesh. Else use `write` and
  // `callService`.

  /** Else use `fromDevice`. */
  protected hear(values: ThingPropertyMap): void {
    this.fromDevice(values);
  }

  @actionBound async sendBaseDeviceProperties(
    properties: ThingPropertyMap,
    callback?: WriteCallback,
  ): Promise<Outcome> {
    if (this.isLinked) return this.setPropertyActionByMesh(this.deviceName, properties, callback);
    return tellCloudAnswer(await this.write(properties), callback);
  }

  async setPropertyActionByMesh(
    deviceName: string,
    properties: ThingPropertyMap,
    callback?: MeshCallback,
  ): Promise<Outcome> {
    const device = { ...this.device, deviceName, isLinked: true };
    return tellMeshAnswer(await this.write(properties, { device, toast: meshRefusal }), callback);
  }

  async setInvokeServiceByMesh(
    deviceName: string,
    elementId: string,
    service: string,
    args: Record<string, ThingValue>,
    callback?: MeshCallback,
  ): Promise<Outcome> {
    const device = { ...this.device, deviceName, elementId, isLinked: true };
    const outcome = await this.callService(service, args, { device, toast: meshRefusal });
    return tellMeshAnswer(outcome, callback, { [service]: outcome.value });
  }
}

/** The callback hears only what the mesh has answered: nothing while Bluetooth is off. The outcome tells that too. */
function tellMeshAnswer(outcome: Outcome, callback?: MeshCallback, result?: unknown): Outcome {
  const { ok, failure, isDropped } = outcome;
  if (ok) callback?.({ code: 200, result });
  else if (!isDropped && failure.code !== BLUETOOTH_OFF) callback?.({ ...failure, code: failure.code ?? 100 });
  return outcome;
}
