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

/** The lamps of a group answer one question one by one, and one that fades still says "on". */
const GROUP_ANSWERS_MS = 2000;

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
  /** When the group was last asked for its state, and the number of the last command before that. */
  private question = { time: 0, number: 0 };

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
    if (!this.isLightGroup || !this.deviceName) return void this.readLamp();
    this.question = { time: Date.now(), number: this.lightNews.now };
    getGroupMessage(this.deviceName);
  }

  /** A group's report may still be an answer to the question, and older than the user's last tap. */
  private get isAnswerOutdated(): boolean {
    const { time, number } = this.question;
    // the phone's clock may have been put back
    return Math.abs(Date.now() - time) < GROUP_ANSWERS_MS && this.lightNews.isOvertaken(this.elementId, number);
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
    if (isOwn && !this.isAnswerOutdated) this.fromDevice({ [this.elementId]: Number(State) ? 1 : 0 });
  }

  protected override onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    for (const identifier of this.lightProperties) {
      const value = items[identifier]?.value;
      if (value != null) this.lightNews.report(identifier, value);
    }
  }
}
