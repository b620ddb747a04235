import { action, observable } from "mobx";
import { getUserExtras } from "../base/cloud/api/user";
import type { DevicePurposeInfo } from "../base/cloud/records";
import { platform } from "../base/phone/platform";
import { ErrorCode, type FaultInfo } from "../base/dialog/ErrorCode";
import type { ThingPropertyMap } from "../base/host/types";
import type { MeshPropertyReport, MqttEventReport } from "../base/notice/messages";
import { CommonModal } from "../base/plugin/CommonModal";
import { MeshPlugin } from "../base/plugin/MeshPlugin";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import type { WriteOptions } from "../base/store/BaseWifiDeviceDetailStore";
import type { Device } from "../base/store/command";
import { ConfigClearing } from "../base/store/ConfigClearing";
import { DeviceValue } from "../base/store/DeviceValue";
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
  /** The identifiers that each command sets, the newest last. Those that were refused are gone. */
  private commands: readonly (readonly string[])[] = [];
  /** By identifier. What is no number, or isn't told any more, is `NaN`. */
  private readonly properties = observable.map<string, DeviceValue<number>>({}, { deep: false });

  get faults(): FaultInfo[] {
    return this.faultTable.value;
  }

  /** Nothing for a value that the controller has never told. */
  getProperties(identifier: string): number | undefined {
    return numberOf(this.properties.get(identifier)?.confirmed);
  }

  valueOfLoop(property: LoopProperty, suffix: number): number | undefined {
    return this.getProperties(identifierOf(property, suffix));
  }

  /** The same, but what was set counts at once. */
  shownOfLoop(property: LoopProperty, suffix: number): number | undefined {
    return numberOf(this.properties.get(identifierOf(property, suffix))?.shown);
  }

  @action private propertyOf(identifier: string): DeviceValue<number> {
    const value = this.properties.get(identifier) ?? new DeviceValue(NaN);
    this.properties.set(identifier, value);
    return value;
  }

  // Reports

  @action protected override takeProperties(values: ThingPropertyMap): void {
    for (const [identifier, value] of Object.entries(values)) this.propertyOf(identifier).report(Number(value));
  }

  protected override dealMeshChildrenApiSuccessData({ properties }: DevicePurposeInfo): void {
    this.replaceProperties([...this.properties.keys()], properties);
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
    for (const identifier of identifiers) if (!(identifier in values)) this.propertyOf(identifier).report(NaN);
    this.takeProperties(values);
  }

  // Commands

  /** Each value is its `DeviceValue`'s to settle: an answer shows nothing that a report or a newer command has overtaken. */
  override write(properties: ThingPropertyMap, options: WriteOptions = {}): Promise<Outcome<void>> {
    const send = () => super.write(properties, options);
    if (options.device?.visit.over) return send();
    const effect: ThingPropertyMap = { ...properties, ...this.light.effectOf(properties) };
    const names = Object.keys(effect);
    const sendShown = names.reduce((next, name) => () => this.propertyOf(name).send(Number(effect[name]), next), send);
    return this.runCommand(names, sendShown);
  }

  private async runCommand(names: readonly string[], send: () => Promise<Outcome<void>>): Promise<Outcome<void>> {
    this.commands = [...this.commands, names];
    const outcome = await send();
    if (!outcome.ok) this.commands = this.commands.filter((other) => other !== names);
    return outcome;
  }

  /** Sets a property of one loop. A refusal says nothing. */
  sendCmd(property: LoopProperty, suffix: number, value: number, device = this.device): Promise<Outcome<void>> {
    return this.write({ [identifierOf(property, suffix)]: value }, { device });
  }

  /**
   * Sets the light of one loop, in two writes by one transport. The second goes out also when the first is refused, but not
   * after a newer colour temperature.
   */
  sendLight(suffix: number, brightness: number, temperature: number): Promise<Outcome<void>> {
    const { device } = this;
    const color = identifierOf("ColorTemperature", suffix);
    // the whole counts as a command from now on: its second write begins later than what is set meanwhile
    const own = [color];
    this.propertyOf(color).want(temperature);
    return this.runCommand(own, async () => {
      const first = await this.sendCmd("BrightValue", suffix, brightness, device);
      const newest = this.commands.filter((names) => names.includes(color)).at(-1);
      if (!device.visit.over && newest !== own) return first;
      const second = await this.sendCmd("ColorTemperature", suffix, temperature, device);
      return first.ok ? second : first;
    });
  }

  switchLoop(suffix: number): Promise<Outcome<void>> {
    return this.sendCmd("PowerSwitch", suffix, this.valueOfLoop("PowerSwitch", suffix) ? 0 : 1);
  }

  /** Only the memory of the switches tells a refusal. */
  sendSetting(setting: Setting, value: number): Promise<Outcome<void>> {
    const advice = ({ result }: Failure) =>
      ErrorCode.transformCodeV2((result as Failure | undefined)?.code, this.faults) || strings.notSent;
    return this.write({ [setting]: value }, { toast: setting === "PowerSwitchSave" && advice });
  }
}

const numberOf = (value?: number) => (Number.isNaN(value) ? undefined : value);

/** Tells the user when a light is one too many. True when the loops have changed. */
function heedLoopEvent(value: unknown): boolean {
  const event = parseInt(String(value), 10);
  if (event === LOOP_EVENT.tooManyLights) CommonModal.showShort(strings.tooManyLights);
  return LOOP_EVENT.changed.includes(event);
}
