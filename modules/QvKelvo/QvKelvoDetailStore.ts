import { action, observable } from "mobx";
import { getUserExtras } from "../base/cloud/api/user";
import type { DevicePurposeInfo } from "../base/cloud/records";
import { platform } from "../base/phone/platform";
import { ErrorCode, type FaultInfo } from "../base/dialog/ErrorCode";
import type { ThingPropertyMap, ThingValue } from "../base/host/types";
import type { MeshPropertyReport, MqttEventReport } from "../base/notice/messages";
import { CommonModal } from "../base/plugin/CommonModal";
import { MeshPlugin } from "../base/plugin/MeshPlugin";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import type { Device } from "../base/store/command";
import { ConfigClearing } from "../base/store/ConfigClearing";
import { FaultTable } from "../base/store/FaultTable";
import { attempt, type Failure, type Outcome } from "../base/util/Outcome";
import { identifierOf, LOOP_EVENT, type LoopProperty, type Setting, SETTINGS, TrackLightLoopEvent } from "./commands";
import type { Controller } from "./Controller";
import { LoopLightStore } from "./light/LoopLightStore";
import { LoopsStore } from "./loops/LoopsStore";
import { strings } from "./strings";

/** The track-light controller whose panel is open. A value shows here only once the controller has taken it. */
export class QvKelvoDetailSource extends BaseMeshDeviceDetailStore implements Controller {
  readonly loops: LoopsStore = new LoopsStore(this);
  readonly light: LoopLightStore = new LoopLightStore(this);
  readonly clearing: ConfigClearing = new ConfigClearing(this);
  private readonly faultTable = new FaultTable();
  private readonly properties = observable.map<string, ThingValue>({}, { deep: false });

  get faults(): FaultInfo[] {
    return this.faultTable.value;
  }

  /** Nothing for a value that the controller has never told. */
  getProperties(identifier: string): number | undefined {
    const value = Number(this.properties.get(identifier));
    return Number.isNaN(value) ? undefined : value;
  }

  valueOfLoop(property: LoopProperty, suffix: number): number | undefined {
    return this.getProperties(identifierOf(property, suffix));
  }

  // Reports

  @action override takeProperties(values: ThingPropertyMap): void {
    this.properties.merge(values);
    this.light.take(values);
  }

  protected override dealMeshChildrenApiSuccessData({ properties }: DevicePurposeInfo): void {
    this.properties.clear();
    this.takeProperties(properties);
    void this.loops.getLoopInfo();
    if (platform === "android") void this.createMeshNet();
    void this.loops.getTrackLightLoopInfoByLine();
    this.faultTable.fetch();
  }

  private async createMeshNet(): Promise<void> {
    const { visit } = this;
    await attempt(async () => {
      const { result } = await getUserExtras();
      if (result?.familyId && !visit.over) MeshPlugin.creatMeshNetWithOrderID(result.familyId);
    });
  }

  protected override onMeshMqttChildrenEventNotice({ identifier, value }: MqttEventReport): void {
    if (identifier === TrackLightLoopEvent && heedLoopEvent(value?.LoopEvent))
      void this.loops.getTrackLightLoopInfoByLine();
  }

  /** Of the mesh's reports only the loop event counts. */
  protected override onMeshChildrenPropertiesNotice({ result }: MeshPropertyReport): void {
    if (heedLoopEvent(result[TrackLightLoopEvent])) void this.loops.getTrackLightLoopNum();
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    const { device } = this;
    if (device.deviceName) void this.loops.getTrackLightLoopNum().then(() => this.readProperties(device, SETTINGS));
  }

  /** Lights may have been clipped in meanwhile. Over the mesh the base sees to that. */
  override async onCatchUp(): Promise<void> {
    const { visit } = this;
    await super.onCatchUp();
    if (!visit.over && this.record.isLoaded && !this.isLinked) await this.loops.getTrackLightLoopInfoByLine();
  }

  /** Reads the light of one loop over the mesh. */
  getLoopAttribute(device: Device, suffix: number): Promise<void> {
    const light = ["BrightValue", "ColorTemperature", "PowerSwitch"] as const;
    return this.readProperties(
      device,
      light.map((property) => identifierOf(property, suffix)),
    );
  }

  /** Unlike other devices, the controller answers for several properties at once. */
  private readProperties(device: Device, identifiers: readonly string[]): Promise<void> {
    return this.askOverMesh(device, identifiers, (values) => this.replaceProperties(identifiers, values));
  }

  @action private replaceProperties(identifiers: readonly string[], values: ThingPropertyMap): void {
    for (const identifier of identifiers) this.properties.delete(identifier);
    this.takeProperties(values);
  }

  // Commands

  /** Sets a property of one loop. A refusal says nothing. */
  sendCmd(property: LoopProperty, suffix: number, value: number, device = this.device): Promise<Outcome<void>> {
    const values = { [identifierOf(property, suffix)]: value };
    return this.write(values, { device, onDone: () => this.takeProperties(values) });
  }

  switchLoop(suffix: number): Promise<Outcome<void>> {
    return this.sendCmd("PowerSwitch", suffix, this.valueOfLoop("PowerSwitch", suffix) ? 0 : 1);
  }

  /** Only the memory of the switches tells a refusal. */
  sendSetting(setting: Setting, value: number): Promise<Outcome<void>> {
    const values = { [setting]: value };
    const advice = ({ result }: Failure) =>
      ErrorCode.transformCodeV2((result as Failure | undefined)?.code, this.faults) || strings.notSent;
    return this.write(values, {
      toast: setting === "PowerSwitchSave" && advice,
      onDone: () => this.takeProperties(values),
    });
  }
}

/** Tells the user when a light is one too many. True when the loops have changed. */
function heedLoopEvent(value: unknown): boolean {
  const event = parseInt(String(value), 10);
  if (event === LOOP_EVENT.tooManyLights) CommonModal.showShort(strings.tooManyLights);
  return LOOP_EVENT.changed.includes(event);
}
