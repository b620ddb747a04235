import { action, computed, observable } from "mobx";
import { ErrorCode, type FaultInfo } from "../../base/dialog/ErrorCode";
import type { ThingPropertyMap, ThingValue } from "../../base/host/types";
import { BaseMeshDeviceDetailStore } from "../../base/store/BaseMeshDeviceDetailStore";
import type { WriteOptions } from "../../base/store/BaseWifiDeviceDetailStore";
import type { Device } from "../../base/store/command";
import { FaultTable } from "../../base/store/FaultTable";
import type { Failure, Outcome } from "../../base/util/Outcome";
import { string16ToHsv } from "../light/hsv";
import type { BuiltInMode, CustomModal } from "../light/modes";
import {
  color_absToPer,
  color_deviceToPer,
  color_perToControl,
  color_perToDevice,
  controlColorToPer,
  type KelvinRange,
  light_perToDevice,
} from "../light/scales";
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

  /** Tells the lamp, and takes over what it accepts. Brightness and colour are the caller's to keep. */
  sendCmd<Key extends keyof LampCommands>(key: Key, value: LampCommands[Key]): Promise<unknown> {
    return this.senders[key](value);
  }

  private readonly senders: { [Key in keyof LampCommands]: (value: LampCommands[Key]) => Promise<unknown> } = {
    PowerSwitch: (value) => this.sendPower(value),
    BrightValue: (value) => this.write(this.brightnessOf(value)),
    ColorTemperature: (value) => this.write({ ColorTemperature: color_perToDevice(value) }),
    AbsCtValue: (value) => this.write({ AbsCtValue: this.kelvinOf(value) }),
    ColorMode: (value) => this.write({ ColorMode: value }),
    ColorHSV: (value) => this.write({ ColorHSV: value }),
    OnRampTime: (value) => this.sendSetting("OnRampTime", value),
    OffRampTime: (value) => this.sendSetting("OffRampTime", value),
    ThreeDimmerEnable: (value) => this.sendSetting("ThreeDimmerEnable", value),
    PowerSwitchSave: (value) =>
      this.sendSetting("PowerSwitchSave", value, (failure) => this.repairOf(failure) || NOT_SENT),
    Lighting: ({ lightModeId }) => this.runMode([{ Lighting: lightModeId }]),
    CustomModal: (mode) => this.runMode(this.writesOf(mode)),
  };

  private sendSetting(identifier: string, value: ThingValue, toast?: WriteOptions["toast"]): Promise<Outcome> {
    return this.write({ [identifier]: value }, { onDone: () => this.take(identifier, value), toast });
  }

  /** What helps against the fault that the lamp has named over the mesh. */
  private repairOf({ result }: Failure): string | null {
    return ErrorCode.transformCodeV2((result as { code?: unknown } | null)?.code, this.faults);
  }

  /** Sends a light mode, and shows it once the lamp has taken it. */
  protected abstract runMode(writes: ThingPropertyMap[]): Promise<unknown>;

  private writesOf({ rgbValue, colorTemperature, brightness }: CustomModal): ThingPropertyMap[] {
    if (rgbValue) return string16ToHsv(rgbValue) ? [{ ColorHSV: parseInt(rgbValue, 16) }] : [];
    const writes = this.whiteOf(Number(colorTemperature), Number(brightness) || 0);
    // the cloud wants the colour temperature first, the mesh the brightness
    return this.isLinked ? writes : writes.reverse();
  }

  // Light as this kind of lamp has it

  protected brightnessOf(progress: number): ThingPropertyMap {
    return { BrightValue: light_perToDevice(progress) };
  }

  protected temperatureOf(progress: number): ThingPropertyMap {
    return this.isInKelvin
      ? { AbsCtValue: this.kelvinOf(progress) }
      : { ColorTemperature: color_perToDevice(progress) };
  }

  /** The white of a light mode, where 0 K means no light at all. */
  protected whiteOf(kelvin: number, brightness: number): ThingPropertyMap[] {
    const temperature = this.isInKelvin
      ? { AbsCtValue: kelvin || this.cctLowerLimit }
      : this.temperatureOf(controlColorToPer(kelvin, this.kelvinRange));
    return [this.brightnessOf(brightness), temperature];
  }

  /** The fraction that a lamp's colour temperature is. */
  protected progressOf(temperature: number): number {
    return this.isInKelvin ? color_absToPer(temperature, this.kelvinRange) : color_deviceToPer(temperature);
  }

  protected kelvinOf(progress: number): number {
    return color_perToControl(progress, { ...this.kelvinRange, step: this.definition.kelvinStep });
  }

  private get isInKelvin(): boolean {
    return this.definition.temperature === "AbsCtValue";
  }

  /** One property, whichever transport it came by; a missing one, or what is no number, counts as 0. */
  @action protected take(identifier: string, value?: ThingValue): void {
    const number = Number(value) || 0;
    switch (identifier) {
      case "OnRampTime":
        this.onRampTime = (number / 1000).toFixed(0);
        break;
      case "OffRampTime":
        this.offRampTime = (number / 1000).toFixed(0);
        break;
      case "ThreeDimmerEnable":
        this.threeDimmerEnable = number;
        break;
      case "PowerSwitchSave":
        this.PowerSwitchSave = number;
    }
  }

  /** The settings of a group have no row for the gateway. */
  @action setIsLightGroup(isGroup: boolean): void {
    this.isLightGroup = isGroup;
    if (isGroup) this.isMeshDevice = false;
  }
}
