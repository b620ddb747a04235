import { action, computed, observable } from "mobx";
import { ErrorCode, type FaultInfo } from "../../base/dialog/ErrorCode";
import type { ThingPropertyMap, ThingValue } from "../../base/host/types";
import { BaseMeshDeviceDetailStore } from "../../base/store/BaseMeshDeviceDetailStore";
import type { WriteOptions } from "../../base/store/BaseWifiDeviceDetailStore";
import type { Device } from "../../base/store/command";
import { FaultTable } from "../../base/store/FaultTable";
import type { Failure, Outcome } from "../../base/util/Outcome";
import type { BuiltInMode, CustomModal } from "../light/modes";
import { color_perToControl, color_perToDevice, type KelvinRange, light_perToDevice } from "../light/scales";
import type { LampDefinition } from "./definition";

type Flag = 0 | 1;

/** What a lamp can be told, and the value that goes with it. */
export interface LampCommands {
  PowerSwitch: Flag;
  /** Fractions. */
  BrightValue: number;
  ColorTemperature: number;
  AbsCtValue: number;
  /** 1 colour, 0 white. */
  ColorMode: Flag;
  /** Packed, see `hsvTo16StringToInt`. */
  ColorHSV: number;
  /** Fades, in milliseconds. */
  OnRampTime: number;
  OffRampTime: number;
  /** After a power cut it is on or off as before. */
  PowerSwitchSave: Flag;
  /** 0: after a power cut it shines as before. */
  ThreeDimmerEnable: Flag;
  Lighting: BuiltInMode;
  CustomModal: CustomModal;
}

/** A lamp as an action takes it, with the words for its refusals. */
export type LampDevice = Device & { readonly faults: FaultInfo[] };

const NOT_SENT = "发送失败";

/** A lamp, or a group of lamps that shine alike: what it is, its power and settings, and the way to command it. */
export abstract class LampStore extends BaseMeshDeviceDetailStore {
  /** Its white light, in kelvin. */
  @observable accessor cctLowerLimit: number;
  @observable accessor cctUpperLimit: number;
  /** Brightness can be set in steps of 0.1 %. */
  @observable accessor thousandthAdjust = false;

  /** Fades, in whole seconds. */
  @observable accessor onRampTime = "2";
  @observable accessor offRampTime = "2";
  @observable accessor threeDimmerEnable = 0;
  @observable accessor PowerSwitchSave = 0;

  /** A group's `deviceName` is its address in the mesh, as decimal text. */
  @observable accessor isLightGroup = false;
  /** A group of one lamp, made for the wall keys that drive it. */
  singleLightGroup = false;
  private readonly faultTable = new FaultTable();

  constructor(readonly definition: LampDefinition) {
    super();
    this.cctLowerLimit = definition.COLOR_MIN;
    this.cctUpperLimit = definition.COLOR_MAX;
  }

  @computed get kelvinRange(): KelvinRange {
    return { lower: this.cctLowerLimit, upper: this.cctUpperLimit };
  }

  /** A tap counts at once; a refused one is taken back. */
  @computed get isOn(): boolean {
    return this.power.shown !== 0;
  }

  override get device(): LampDevice {
    return { ...super.device, groupAddress: this.isLightGroup ? this.deviceName : undefined, faults: this.faults };
  }

  get faults(): FaultInfo[] {
    return this.faultTable.value;
  }

  /** Without them a fault has no words. */
  getFaults(): void {
    this.faultTable.fetch();
  }

  // Commands

  switchPower(): Promise<unknown> {
    return this.sendCmd("PowerSwitch", this.isOn ? 0 : 1);
  }

  /** Runs a light mode; see `sendCmd`. */
  protected abstract runBuiltInMode(mode: BuiltInMode): Promise<unknown>;
  protected abstract runSavedMode(mode: CustomModal): Promise<unknown>;

  /** Tells the lamp, and takes over what it accepts. Brightness and colour are the caller's to keep. */
  sendCmd<Key extends keyof LampCommands>(key: Key, value: LampCommands[Key]): Promise<unknown> {
    return this.senders[key](value);
  }

  private readonly senders: { [Key in keyof LampCommands]: (value: LampCommands[Key]) => Promise<unknown> } = {
    PowerSwitch: (value) => this.sendPower(value),
    BrightValue: (value) => this.write(this.brightnessOf(value)),
    ColorTemperature: (value) => this.write({ ColorTemperature: color_perToDevice(value) }),
    AbsCtValue: (value) => this.write({ AbsCtValue: this.kelvinOf(value) }),
    ColorMode: (value) => this.sendAction("ColorMode", value),
    ColorHSV: (value) => this.sendAction("ColorHSV", value),
    OnRampTime: (value) => this.sendAction("OnRampTime", value, () => this.setOnRampTime(value)),
    OffRampTime: (value) => this.sendAction("OffRampTime", value, () => this.setOffRampTime(value)),
    ThreeDimmerEnable: (value) => this.sendAction("ThreeDimmerEnable", value, () => this.setThreeDimmerEnable(value)),
    PowerSwitchSave: (value) =>
      this.sendAction(
        "PowerSwitchSave",
        value,
        () => this.setPowerSwitchSave(value),
        (failure) => this.repairOf(failure) || NOT_SENT,
      ),
    Lighting: (mode) => this.runBuiltInMode(mode),
    CustomModal: (mode) => this.runSavedMode(mode),
  };

  sendAction(
    identifier: string,
    value: ThingValue,
    onDone?: () => void,
    toast?: WriteOptions["toast"],
  ): Promise<Outcome> {
    return this.write({ [identifier]: value }, { onDone, toast });
  }

  /** Writes in this order, all to the lamp of now. Over the mesh each write waits for the answer to the one before. */
  protected async sendInOrder(writes: ThingPropertyMap[]): Promise<void> {
    const { device } = this;
    for (const properties of writes) {
      const answered = this.write(properties, { device });
      if (device.isLinked) await answered;
    }
  }

  protected brightnessOf(progress: number): ThingPropertyMap {
    return { BrightValue: light_perToDevice(progress) };
  }

  /** The colour temperature as this kind of lamp takes it. */
  protected warmthOf(progress: number): ThingPropertyMap {
    const { temperature } = this.definition;
    return { [temperature]: temperature === "AbsCtValue" ? this.kelvinOf(progress) : color_perToDevice(progress) };
  }

  protected kelvinOf(progress: number): number {
    return color_perToControl(progress, { ...this.kelvinRange, step: this.definition.kelvinStep });
  }

  /** What helps against the fault that the lamp has named over the mesh. */
  private repairOf({ result }: Failure): string | null {
    return ErrorCode.transformCodeV2((result as { code?: unknown } | null)?.code, this.faults);
  }

  // What is no number counts as 0.

  @action setPowerSwitchSave(value: ThingValue | undefined): void {
    this.PowerSwitchSave = Number(value) || 0;
  }

  @action setThreeDimmerEnable(value: ThingValue | undefined): void {
    this.threeDimmerEnable = Number(value) || 0;
  }

  @action setOnRampTime(milliseconds: ThingValue | undefined): void {
    this.onRampTime = ((Number(milliseconds) || 0) / 1000).toFixed(0);
  }

  @action setOffRampTime(milliseconds: ThingValue | undefined): void {
    this.offRampTime = ((Number(milliseconds) || 0) / 1000).toFixed(0);
  }

  /** The settings of a group have no row for the gateway. */
  @action setIsLightGroup(isGroup: boolean): void {
    this.isLightGroup = isGroup;
    if (isGroup) this.isMeshDevice = false;
  }
}
