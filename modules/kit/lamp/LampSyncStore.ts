import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { DevicePurposeInfo } from "../../base/cloud/records";
import type { MeshPropertyReport, MqttPropertyReport } from "../../base/notice/messages";
import { getGroupMessage } from "../../base/plugin/meshCommands";
import type { BuiltInMode } from "../light/modes";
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

const hasLight = ({ details }: BuiltInMode) => Boolean(details?.BrightValue && details.ColorTemperature);

/** A value of its light that is no number counts as 0. */
function withNumbers({ details, ...mode }: BuiltInMode): BuiltInMode {
  const numberOf = ({ value }: { value: unknown }) => ({ value: Number(value) || 0 });
  const { BrightValue, ColorTemperature } = details;
  return { ...mode, details: { BrightValue: numberOf(BrightValue), ColorTemperature: numberOf(ColorTemperature) } };
}

/** Follows the lamp: its record when the panel opens, its answers over the mesh, its reports by mesh and cloud. */
export abstract class LampSyncStore extends LampLightStore {
  /** A group's state comes from any of its lamps. */
  readonly GETALLMESHNOTICE = true;

  /** The properties that make the light. */
  private get lightProperties(): string[] {
    const { hasColor, temperature } = this.definition;
    return [...(hasColor ? ["ColorMode", "ColorHSV"] : []), "BrightValue", temperature];
  }

  protected override dealMeshChildrenApiSuccessData(record: LampRecord): void {
    this.takeRecord(record);
    this.getFaults();
    for (const identifier of [...this.lightProperties, ...SETTINGS])
      if (!this.lightNews.isOutdated(identifier)) this.take(identifier, record.properties[identifier]);
  }

  @action private takeRecord({ properties, ...record }: LampRecord): void {
    this.cctLowerLimit = Math.trunc(Number(properties.cctLowerLimit)) || this.definition.COLOR_MIN;
    this.cctUpperLimit = Math.trunc(Number(properties.cctUpperLimit)) || this.definition.COLOR_MAX;
    this.thousandthAdjust = record.thousandthAdjust === true;
    this.singleLightGroup = record.singleLightGroup === true;
    this.lightScene = listOf(properties.lightModels as unknown as BuiltInMode[] | undefined)
      .filter(hasLight)
      .map(withNumbers);
    this.setIsLightGroup(record.isLightGroup === true);
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    if (this.isLightGroup && this.deviceName) getGroupMessage(this.deviceName);
    else void this.readLamp();
  }

  /** A lamp answers for one property at a time. */
  private async readLamp(): Promise<void> {
    const { device } = this;
    for (const identifier of [this.elementId, ...this.lightProperties, ...SETTINGS]) {
      const { now: asked } = this.lightNews;
      await this.askOverMesh(device, [identifier], (values) => {
        if (identifier in values && !this.lightNews.isOutdated(identifier, asked))
          this.take(identifier, values[identifier]);
      });
    }
  }

  /** Of the reports over the mesh only on/off counts, and a single lamp's is the base's. */
  protected override onMeshChildrenPropertiesNotice({ result }: MeshPropertyReport): void {
    if (!this.isLightGroup) return;
    const { GroupAddress, State } = (result.LampGroupState ?? {}) as unknown as LampGroupState;
    const isOwn = GroupAddress?.some((group) => Number(group?.address) === Number(this.deviceName));
    if (isOwn) this.fromDevice({ [this.elementId]: Number(State) ? 1 : 0 });
  }

  protected override onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    for (const identifier of this.lightProperties) {
      const value = items[identifier]?.value;
      if (value != null) this.lightNews.report(identifier, value);
    }
  }
}
