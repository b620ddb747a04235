import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { DevicePurposeInfo } from "../../base/cloud/records";
import type { ThingPropertyMap, ThingValue } from "../../base/host/types";
import type { MeshPropertyReport, MqttPropertyReport } from "../../base/notice/messages";
import { getGroupMessage, readByMesh } from "../../base/plugin/meshCommands";
import type { WriteOptions } from "../../base/store/BaseWifiDeviceDetailStore";
import { Burst } from "../../base/util/Burst";
import { int10ToHsv } from "../light/hsv";
import type { BuiltInMode } from "../light/modes";
import { color_absToPer, color_deviceToPer, light_deviceToPer } from "../light/scales";
import type { LampDefinition } from "./definition";
import { LampLightStore } from "./LampLightStore";

interface LampRecord extends DevicePurposeInfo {
  isLightGroup?: boolean;
  singleLightGroup?: boolean;
  thousandthAdjust?: boolean;
}

interface LampGroupState {
  GroupAddress?: ({ address: number | string } | null)[];
  State?: number | string;
}

/** Read in this order, after the light. */
const SETTINGS = ["ThreeDimmerEnable", "PowerSwitchSave", "OnRampTime", "OffRampTime"];

/** With one of these a lamp also changes between colour and white. */
const CHOOSE_MODE = ["ColorHSV", "AbsCtValue", "ColorTemperature"];

const hasLight = ({ details }: BuiltInMode) => Boolean(details?.BrightValue && details.ColorTemperature);

/** A value of its light that is no number counts as 0. */
function withNumbers({ details, ...mode }: BuiltInMode): BuiltInMode {
  const numberOf = ({ value }: { value: unknown }) => ({ value: Number(value) || 0 });
  const { BrightValue, ColorTemperature } = details;
  return { ...mode, details: { BrightValue: numberOf(BrightValue), ColorTemperature: numberOf(ColorTemperature) } };
}

/** A lamp that fades tells its light all the way. */
const BURST_MS = 5000;

/** Follows the lamp: its record when the panel opens, its answers over the mesh, its reports by mesh and cloud. */
export abstract class LampSyncStore extends LampLightStore {
  /** A group's state comes from any of its lamps. */
  readonly GETALLMESHNOTICE = true;

  /** A record has filled the store in this visit. */
  private hasState = false;
  /** The properties that make the light. */
  private readonly lightProperties: string[];
  private readonly pushes: Map<string, Burst<ThingValue>>;
  /** Colour or white, as the lamp last reported. The panel follows with the next light: the mode alone shows nothing. */
  private reportedMode?: ThingValue;
  /** What each command that waits for its answer changes. */
  private readonly commands: string[][] = [];
  /** Reports that came while a command for the same property waited; the last of each. */
  private readonly unheeded = new Map<string, { value: ThingValue }>();
  /** Earlier reports whose five seconds ended while such a command waited. */
  private readonly overdue = new Map<string, ThingValue>();

  constructor(definition: LampDefinition) {
    super(definition);
    const { hasColor, temperature } = definition;
    this.lightProperties = [...(hasColor ? ["ColorMode", "ColorHSV"] : []), "BrightValue", temperature];
    this.pushes = new Map(
      this.lightProperties
        .filter((identifier) => identifier !== "ColorMode")
        .map((identifier) => [identifier, new Burst((value) => this.takeReport(identifier, value), BURST_MS)]),
    );
  }

  /** A record that is loaded again while the cloud can't reach the lamp knows nothing of what the phone has set. */
  private isStale({ status }: LampRecord): boolean {
    return this.hasState && this.isLinked && status === "OFFLINE";
  }

  protected override dealApiSuccessData(record: LampRecord): void {
    const power = this.isStale(record) && { [record.elementId]: this.PowerSwitchValue };
    super.dealApiSuccessData({ ...record, properties: { ...record.properties, ...power } });
    this.hasState = true;
  }

  protected override dealMeshChildrenApiSuccessData(record: LampRecord): void {
    this.takeRecord(record);
    this.getFaults();
    if (this.isStale(record)) return;
    for (const identifier of [...this.lightProperties, ...SETTINGS])
      this.take(identifier, record.properties[identifier]);
  }

  @action private takeRecord({ properties, ...record }: LampRecord): void {
    this.reportedMode = undefined;
    this.cctLowerLimit = Math.trunc(Number(properties.cctLowerLimit)) || this.definition.COLOR_MIN;
    this.cctUpperLimit = Math.trunc(Number(properties.cctUpperLimit)) || this.definition.COLOR_MAX;
    this.thousandthAdjust = record.thousandthAdjust === true;
    this.singleLightGroup = record.singleLightGroup === true;
    this.lightScene = listOf(properties.lightModels as unknown as BuiltInMode[] | undefined)
      .filter(hasLight)
      .map(withNumbers);
    this.setIsLightGroup(record.isLightGroup === true);
  }

  /** One property, whichever road it came by; a missing one counts as 0. */
  @action private take(identifier: string, value?: ThingValue): void {
    const number = Number(value) || 0;
    switch (identifier) {
      case this.elementId:
        return this.setUiPowerSwitchValue(number);
      case "ColorMode":
        this.isRGBMode = number !== 0;
        this.isShowRGBMode = this.isRGBMode;
        return;
      case "ColorHSV":
        this.hsvColor = int10ToHsv(number) ?? this.hsvColor;
        return;
      case "BrightValue":
        this.lightPer = light_deviceToPer(number);
        return;
      case "AbsCtValue":
      case "ColorTemperature":
        this.colorPer = value === undefined ? 0 : this.temperatureOf(number);
        return;
      case "OnRampTime":
        return this.setOnRampTime(number);
      case "OffRampTime":
        return this.setOffRampTime(number);
      case "ThreeDimmerEnable":
        return this.setThreeDimmerEnable(number);
      case "PowerSwitchSave":
        return this.setPowerSwitchSave(number);
    }
  }

  @action private takeReport(identifier: string, value: ThingValue): void {
    if (this.isChanging(identifier)) return void this.overdue.set(identifier, value);
    const { reportedMode: mode = this.isRGBMode } = this;
    // else the wheel that the user has chosen stays
    if (this.definition.hasColor && Boolean(Number(mode)) !== this.isRGBMode) this.take("ColorMode", mode);
    this.take(identifier, value);
  }

  private temperatureOf(value: number): number {
    return this.definition.temperature === "AbsCtValue"
      ? color_absToPer(value, this.kelvinRange)
      : color_deviceToPer(value);
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    if (this.isLightGroup && this.deviceName) getGroupMessage(this.deviceName);
    else void this.readLamp();
  }

  /** A lamp answers for one property at a time. */
  private async readLamp(): Promise<void> {
    const { visit, deviceName } = this.device;
    if (!deviceName) return;
    for (const identifier of [this.elementId, ...this.lightProperties, ...SETTINGS]) {
      const value = await readByMesh(deviceName, identifier);
      if (visit.over) return;
      if (value !== undefined && !this.isChanging(identifier)) this.take(identifier, value);
    }
  }

  /** Of the reports over the mesh only on/off counts, and a single lamp's is the base's. */
  protected override onMeshChildrenPropertiesNotice({ result }: MeshPropertyReport): void {
    if (!this.isLightGroup) return;
    const { GroupAddress, State } = (result.LampGroupState ?? {}) as unknown as LampGroupState;
    const isOwn = GroupAddress?.some((group) => Number(group?.address) === Number(this.deviceName));
    if (isOwn) this.setUiPowerSwitchValue(Number(State) ? 1 : 0);
  }

  protected override onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    for (const [identifier, item] of Object.entries(items)) {
      if (item?.value == null) continue;
      if (this.isChanging(identifier)) this.unheeded.set(identifier, { value: item.value });
      else this.heed(identifier, item.value);
    }
  }

  private heed(identifier: string, value: ThingValue): void {
    if (identifier === "ColorMode") this.reportedMode = value;
    else if (this.isNews(identifier, value)) this.pushes.get(identifier)?.add(value);
  }

  /** Kelvin are told to the lamp in whole hundreds: what comes back is a little beside what the finger set. */
  private isNews(identifier: string, value: ThingValue): boolean {
    if (identifier !== "AbsCtValue") return true;
    const away = Math.abs(this.temperatureOf(Number(value)) - this.colorPer);
    // any white is news after a colour, but a missing value never
    return this.isRGBMode ? away >= 0 : away > 0.01 && Number(value) !== this.kelvin;
  }

  /** No control follows a report until the answer is in. Once the lamp has accepted, what it said before is old. */
  override async write(properties: ThingPropertyMap, options?: WriteOptions) {
    if (options?.device?.visit.over) return super.write(properties, options);
    const { visit } = this;
    const changed = "Lighting" in properties ? [...this.lightProperties] : Object.keys(properties);
    if (changed.some((identifier) => CHOOSE_MODE.includes(identifier))) changed.push("ColorMode");
    const before = new Map(this.unheeded);
    this.commands.push(changed);
    const outcome = await super.write(properties, options);
    if (visit.over) return outcome;
    this.commands.splice(this.commands.indexOf(changed), 1);
    for (const identifier of outcome.ok ? changed : []) {
      this.pushes.get(identifier)?.cancel();
      this.overdue.delete(identifier);
      if (this.unheeded.get(identifier) === before.get(identifier)) this.unheeded.delete(identifier);
      if (identifier === "ColorMode") this.reportedMode = undefined;
    }
    this.catchUp();
    return outcome;
  }

  /** The command may have been refused, or somebody else may have changed the lamp before the answer was in. */
  private catchUp(): void {
    for (const [identifier, value] of this.overdue) {
      if (!this.isChanging(identifier) && this.overdue.delete(identifier)) this.takeReport(identifier, value);
    }
    for (const [identifier, { value }] of this.unheeded) {
      if (!this.isChanging(identifier) && this.unheeded.delete(identifier)) this.heed(identifier, value);
    }
  }

  private isChanging(identifier: string): boolean {
    return this.commands.some((changed) => changed.includes(identifier));
  }

  @action override clearData(): void {
    super.clearData();
    for (const push of this.pushes.values()) push.cancel();
  }
}
