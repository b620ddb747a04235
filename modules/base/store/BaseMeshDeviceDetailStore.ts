import { action, actionBound, observable } from "mobx";
import * as Api from "../cloud/Api";
import type { ApiFailure } from "../cloud/HttpHelper";
import type { DevicePurposeInfo } from "../cloud/records";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../constant/link";
import { needBluetooth } from "../dialog/needBluetooth";
import { isSuccess } from "../host/reply";
import type { NativeResult, ThingPropertyMap, ThingValue } from "../host/types";
import type {
  MeshConnectReport,
  MeshPropertyReport,
  MqttEventReport,
  MqttPropertyReport,
  MqttStatusReport,
} from "../notice/messages";
import { CommonModal } from "../plugin/CommonModal";
import { MeshPlugin } from "../plugin/MeshPlugin";
import { strings } from "../resource/strings";
import { countdown } from "../util/countdown";
import { System } from "../util/System";
import { BaseWifiDeviceDetailStore } from "./BaseWifiDeviceDetailStore";
import { passRadioGate } from "./radioGate";

const { no_link, link_success, link_linking, link_error } = MESHBLUTOOTHLINKSTATUS;
const LINK_SECONDS = 30;
const NOT_SENT = "发送失败";

type MeshCallback = (answer: NativeResult) => void;
/** Through the cloud true, or false and the cloud's answer; over the mesh its answer, whose `code` 200 is success. */
export type WriteCallback = (answer: boolean | NativeResult, failure?: ApiFailure) => void;

/** Whether a write arrived, whichever road it took. */
export const isDone = (answer: boolean | NativeResult): boolean =>
  answer === true || (answer !== false && isSuccess(answer));

/**
 * Adds the phone's Bluetooth mesh. The link is the phone's own, one for all devices: while it stands, every store
 * writes over the mesh. It is made when the cloud reports the device offline, and on the user's demand.
 */
export class BaseMeshDeviceDetailStore extends BaseWifiDeviceDetailStore {
  @observable accessor meshBlutoothLink: MeshLinkStatus = no_link;
  @observable accessor electricalViewShow = false;
  /** Percent. */
  @observable accessor electricalNumber = 100;

  isMeshDevice = true;
  /** The property that holds the device's room position. */
  PositionId = "";

  private stopLinkCountdown?: () => void;

  /**
   * Hook, for every panel: some of the device's properties, whichever road they came by. The hooks below tell the
   * roads apart: override one where the device wants more of it, or something else.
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
    const values = Object.entries(items).flatMap(([identifier, item]) => (item ? [[identifier, item.value]] : []));
    this.takeProperties(Object.fromEntries(values) as ThingPropertyMap);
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
    this.onMeshChildrenPropertiesNotice(report);
  }

  /** Hook: the device reported property values over the mesh. */
  protected onMeshChildrenPropertiesNotice({ result }: MeshPropertyReport): void {
    this.takeProperties(result);
  }

  onMeshConnectSuccessNotice(report: MeshConnectReport): void {
    this.setBlutoothLinkStatus(link_success);
    this.clearMeshLinkCountDown();
    this.onMeshChildrenConnectSuccessNotice(report);
  }

  /** Hook: the phone is linked; ask the device for its present values with `readOverMesh`. */
  protected onMeshChildrenConnectSuccessNotice(_report: MeshConnectReport): void {}

  onMeshConnectFailureNotice(report: MeshConnectReport): void {
    this.setBlutoothLinkStatus(link_error);
    this.clearMeshLinkCountDown();
    this.onMeshChildrenConnectFailureNotice(report);
  }

  /** Hook: the link failed or ended. */
  protected onMeshChildrenConnectFailureNotice(_report: MeshConnectReport): void {}

  /** Asks for the link; a report or the countdown tells what became of it. */
  async startLinkMeshBlutooth(): Promise<void> {
    const { visit } = this;
    const { permissionAlert: texts } = strings;
    const { PermissionDialogCancelText: cancel, PermissionDialogConfirmText: confirm } = texts;
    const isOpen = await passRadioGate({ ...texts, cancel, confirm }, visit);
    if (visit.over) return;
    if (!isOpen) return this.setBlutoothLinkStatus(link_error);
    MeshPlugin.connectMeshDevice();
    // a link that stands carries commands while the phone makes sure of it
    if (this.meshBlutoothLink !== link_success) this.setBlutoothLinkStatus(link_linking);
    this.startCountDownTimer();
  }

  @actionBound startCountDownTimer(): void {
    this.clearMeshLinkCountDown();
    this.stopLinkCountdown = countdown(
      LINK_SECONDS,
      (left) => System.SystemPrintf("BaseMeshDeviceDetailStore", "mesh 连接倒计时", left),
      () => this.setBlutoothLinkStatus(link_error),
    );
  }

  @actionBound clearMeshLinkCountDown(): void {
    this.stopLinkCountdown?.();
    this.stopLinkCountdown = undefined;
  }

  @action setBlutoothLinkStatus(status: MeshLinkStatus): void {
    this.meshBlutoothLink = status;
  }

  /** The one way to command a device: over the mesh while the phone is linked, else through the cloud. */
  @actionBound sendBaseDeviceProperties(properties: ThingPropertyMap, callback?: WriteCallback): Promise<void> {
    if (this.meshBlutoothLink === link_success)
      return this.setPropertyActionByMesh(this.deviceName, properties, callback);
    return Api.setDeviceProperties(this.iotId, properties).then(
      () => callback?.(true),
      (failure: ApiFailure) => callback?.(false, failure),
    );
  }

  setPropertyActionByMesh(deviceName: string, properties: ThingPropertyMap, callback?: MeshCallback): Promise<void> {
    return this.overMesh(() => MeshPlugin.setDeviceProperties(deviceName, properties), callback);
  }

  setInvokeServiceByMesh(
    deviceName: string,
    elementId: string,
    service: string,
    args: Record<string, ThingValue>,
    callback?: MeshCallback,
  ): Promise<void> {
    return this.overMesh(() => MeshPlugin.invokeService(deviceName, elementId, service, args), callback);
  }

  private async overMesh(send: () => Promise<NativeResult>, callback?: MeshCallback): Promise<void> {
    if (!needBluetooth()) return this.setBlutoothLinkStatus(link_error);
    // a host that fails instead of answering counts as a refusal: no command may stay shown as done
    const answer = await send().catch((): NativeResult => ({ code: 100 }));
    callback?.(answer);
    if (!isSuccess(answer)) CommonModal.showShort(NOT_SENT);
  }

  /** Reads one property of the device over the mesh; an answer without it is dropped. */
  async searchMeshPropertyByDNNew(identifier: string, callback?: (values: ThingPropertyMap) => void): Promise<void> {
    if (!identifier) return;
    const { visit } = this;
    const answer = await MeshPlugin.getDeviceProperties(this.deviceName, { [identifier]: "" }).catch(() => undefined);
    const values = answer?.result as ThingPropertyMap | undefined;
    if (!visit.over && isSuccess(answer) && values?.[identifier] != null) callback?.(values);
  }

  /** A device answers for one property at a time. */
  protected readOverMesh(identifiers: readonly string[]): void {
    for (const identifier of identifiers) {
      void this.searchMeshPropertyByDNNew(identifier, (values) => this.takeProperties(values));
    }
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

  /** The page has stopped the countdown and left the mesh by then. */
  @action override clearData(): void {
    super.clearData();
    this.meshBlutoothLink = no_link;
    this.isMeshDevice = true;
    this.PositionId = "";
    this.electricalViewShow = false;
    this.electricalNumber = 100;
  }
}
