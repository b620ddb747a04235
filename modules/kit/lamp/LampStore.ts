import { action, computed, observable, observableRef } from "mobx";
import * as Api from "../../base/cloud/Api";
import { MESHBLUTOOTHLINKSTATUS } from "../../base/constant/link";
import { ErrorCode, type FaultInfo } from "../../base/dialog/ErrorCode";
import { isSuccess } from "../../base/host/reply";
import type { ThingPropertyMap, ThingValue } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { setByMesh, setByMeshGroup } from "../../base/plugin/meshCommands";
import { BaseMeshDeviceDetailStore } from "../../base/store/BaseMeshDeviceDetailStore";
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

type Outcome = { isDone: boolean; fault?: string | null };

const NOT_SENT = "发送失败";

/** A lamp, or a group of lamps that shine alike: what it is, its power and settings, and the way to command it. */
export abstract class LampStore extends BaseMeshDeviceDetailStore {
  /** Its white light, in kelvin. */
  @observable accessor cctLowerLimit: number;
  @observable accessor cctUpperLimit: number;
  /** Brightness can be set in steps of 0.1 %. */
  @observable accessor thousandthAdjust = false;

  /** 1 on, 0 off, as the lamp last said. */
  @observable accessor powerSwitch = 0;
  /** What the user has just switched it to, until the lamp answers or reports it. */
  @observableRef protected accessor wishedPower: { power: Flag } | undefined;

  /** Fades, in whole seconds. */
  @observable accessor onRampTime = "2";
  @observable accessor offRampTime = "2";
  @observable accessor threeDimmerEnable = 0;
  @observable accessor PowerSwitchSave = 0;

  /** A group's `deviceName` is its address in the mesh, as decimal text. */
  @observable accessor isLightGroup = false;
  /** A group of one lamp, made for the wall keys that drive it. */
  singleLightGroup = false;
  faults: FaultInfo[] = [];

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
    return (this.wishedPower?.power ?? this.powerSwitch) !== 0;
  }

  get isLinked(): boolean {
    return this.meshBlutoothLink === MESHBLUTOOTHLINKSTATUS.link_success;
  }

  // Commands

  switchPower(): Promise<void> {
    return this.sendCmd("PowerSwitch", this.isOn ? 0 : 1);
  }

  /** Runs a light mode; see `sendCmd`. */
  protected abstract runBuiltInMode(mode: BuiltInMode): Promise<void>;
  protected abstract runSavedMode(mode: CustomModal): Promise<void>;

  /** Tells the lamp, and takes over what it accepts. Brightness and colour are the caller's to keep. */
  sendCmd<Key extends keyof LampCommands>(key: Key, value: LampCommands[Key]): Promise<void> {
    return this.senders[key](value);
  }

  private readonly senders: { [Key in keyof LampCommands]: (value: LampCommands[Key]) => Promise<void> } = {
    PowerSwitch: (value) => this.sendPower(value),
    BrightValue: (value) => this.sendAction("BrightValue", light_perToDevice(value)),
    ColorTemperature: (value) => this.sendAction("ColorTemperature", color_perToDevice(value)),
    AbsCtValue: (value) => {
      const step = this.definition.kelvinStep;
      return this.sendAction("AbsCtValue", color_perToControl(value, { ...this.kelvinRange, step }));
    },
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
        (fault) => CommonModal.showShort(fault || NOT_SENT),
      ),
    Lighting: (mode) => this.runBuiltInMode(mode),
    CustomModal: (mode) => this.runSavedMode(mode),
  };

  /** Ends when the mesh has answered; nobody waits for the cloud. */
  async sendAction(
    identifier: string,
    value: ThingValue,
    onSuccess?: () => void,
    onFailure?: (fault?: string | null) => void,
  ): Promise<void> {
    const { visit } = this;
    const settled = this.write({ [identifier]: value }).then(({ isDone, fault }) => {
      if (visit.over) return;
      if (isDone) onSuccess?.();
      else onFailure?.(fault);
    });
    if (this.isLinked) await settled;
  }

  /** Over the mesh while the phone is linked, else through the cloud. A group's lamps don't answer: that counts as done. */
  protected async write(properties: ThingPropertyMap): Promise<Outcome> {
    if (!this.isLinked) {
      return Api.setDeviceProperties(this.iotId, properties).then(
        () => ({ isDone: true }),
        () => ({ isDone: false }),
      );
    }
    if (this.isLightGroup) {
      setByMeshGroup(this.deviceName, properties);
      return { isDone: true };
    }
    const answer = await setByMesh(this.deviceName, properties);
    const { code } = (answer.result ?? {}) as { code?: unknown };
    return { isDone: isSuccess(answer), fault: ErrorCode.transformCodeV2(code, this.faults) };
  }

  @action private sendPower(power: Flag): Promise<void> {
    const wish = (this.wishedPower = { power });
    const settle = action((isDone: boolean) => {
      // without a wish the lamp has spoken since: somebody else may have switched it again before this answer came
      if (isDone && this.wishedPower) this.setPowerSwitch(power);
      // a later tap has a wish of its own
      if (this.wishedPower === wish) this.wishedPower = undefined;
    });
    return this.sendAction(
      this.elementId,
      power,
      () => settle(true),
      () => settle(false),
    );
  }

  // What is no number counts as 0.

  @action setPowerSwitch(value: ThingValue | undefined): void {
    this.powerSwitch = Number(value) || 0;
    if (this.wishedPower?.power === this.powerSwitch) this.wishedPower = undefined;
  }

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

  @action override clearData(): void {
    super.clearData();
    this.cctLowerLimit = this.definition.COLOR_MIN;
    this.cctUpperLimit = this.definition.COLOR_MAX;
    this.thousandthAdjust = false;
    this.powerSwitch = 0;
    this.wishedPower = undefined;
    this.onRampTime = "2";
    this.offRampTime = "2";
    this.threeDimmerEnable = 0;
    this.PowerSwitchSave = 0;
    this.isLightGroup = false;
    this.singleLightGroup = false;
    this.faults = [];
  }
}
