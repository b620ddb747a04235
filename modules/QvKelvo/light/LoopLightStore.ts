import { action, computed, observable } from "mobx";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import type { ThingPropertyMap } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Store } from "../../base/store/Store";
import type { Outcome } from "../../base/util/Outcome";
import { type CustomModalBody, type IsAlike, modeOf } from "../../kit/light/modes";
import {
  color_deviceToPer,
  color_perToControl,
  color_perToDevice,
  COLORSTEP,
  controlColorToPer,
  light_deviceToPer,
  light_Min,
  light_perToDevice,
  SLIDER_LIGHT,
} from "../../kit/light/scales";
import { KELVIN_RANGE } from "../../kit/trackLight/loops";
import { type LoopColorRecord, type LoopLightMode, saveRecord } from "../Api";
import { elementOf, identifierOf } from "../commands";
import { LoopModes } from "../modes/LoopModes";
import type { Controller } from "../Controller";
import { strings } from "../strings";

/** A light mode on the controller's scales. */
interface LoopModeRun {
  lightDevice: number;
  colorDevice: number;
}

const runOf = (kelvin: unknown, brightness: unknown): LoopModeRun => ({
  lightDevice: light_perToDevice(Number(brightness)),
  colorDevice: color_perToDevice(controlColorToPer(Number(kelvin), KELVIN_RANGE)),
});

const isAlike: IsAlike = (kelvin, brightness) => kelvin < COLORSTEP && brightness < SLIDER_LIGHT;

/**
 * The sheet that sets the light of one loop, as a part of the controller's store. What a finger sets shows at once, and
 * goes back to the loop's own light when it is refused.
 */
export class LoopLightStore extends Store {
  /** Of the loop whose sheet is open; 0 while it is closed. */
  @observable accessor suffix = 0;
  /** A name is being asked for. */
  @observable accessor isNaming = false;
  /** A colour has been saved since the sheet opened. */
  @observable accessor hasNewMode = false;
  readonly modes = new LoopModes();

  constructor(private readonly controller: Controller) {
    super();
  }

  get isOn(): boolean {
    return !!this.controller.valueOfLoop("PowerSwitch", this.suffix);
  }

  /** A fraction. */
  get brightness(): number {
    return light_deviceToPer(this.controller.shownOfLoop("BrightValue", this.suffix) ?? 0);
  }

  /** 0 warm, 1 cold. */
  get temperature(): number {
    return color_deviceToPer(this.controller.shownOfLoop("ColorTemperature", this.suffix) ?? 0);
  }

  private get kelvin(): number {
    return color_perToControl(this.temperature, { ...KELVIN_RANGE, step: COLORSTEP });
  }

  /** The mode that the light of now is, built-in ones before saved ones. Ids of the two kinds may be equal. */
  @computed get mode(): LoopLightMode | LoopColorRecord | undefined {
    const light = { kelvin: this.kelvin, brightness: this.brightness, isWarmest: false };
    return (
      this.modes.builtIn.value.find((mode) => modeOf(light, [mode], [], isAlike) !== undefined) ??
      this.modes.saved.value.find((mode) => modeOf(light, [], [mode], isAlike) !== undefined)
    );
  }

  @action open(suffix: number): void {
    this.clearData();
    this.suffix = suffix;
    this.modes.load(this.controller.device.iotId, suffix);
  }

  /** A built-in mode sets brightness and colour temperature, though the controller needn't tell it. */
  effectOf(properties: ThingPropertyMap): ThingPropertyMap {
    const { suffix } = this;
    const id = properties[identifierOf("Lighting", suffix)];
    const mode = this.modes.builtIn.value.find(({ lightModeId }) => lightModeId === id);
    if (id === undefined || !mode) return {};
    const { lightDevice, colorDevice } = runOf(mode.details.ColorTemperature.value, mode.details.BrightValue.value);
    return {
      [identifierOf("BrightValue", suffix)]: lightDevice,
      [identifierOf("ColorTemperature", suffix)]: colorDevice,
    };
  }

  // Commands

  sendPower(): void {
    void this.controller.switchLoop(this.suffix);
  }

  sendBrightness(brightness: number): void {
    void this.controller.sendCmd("BrightValue", this.suffix, light_perToDevice(light_Min(brightness)));
  }

  sendTemperature(temperature: number): void {
    void this.controller.sendCmd("ColorTemperature", this.suffix, color_perToDevice(temperature));
  }

  runBuiltIn({ lightModeId }: LoopLightMode): void {
    void this.run(() => this.controller.write({ [identifierOf("Lighting", this.suffix)]: lightModeId }));
  }

  runSaved({ colorTemperature, brightness }: LoopColorRecord): void {
    const { lightDevice, colorDevice } = runOf(colorTemperature ?? 0, brightness ?? 0);
    void this.run(() => this.controller.sendLight(this.suffix, lightDevice, colorDevice));
  }

  private async run(send: () => Promise<Outcome<void>>): Promise<void> {
    if (this.isOn && (await send()).ok) CommonModal.showShort(strings.modeRuns);
  }

  // Saving

  @action setIsNaming(isNaming: boolean): void {
    this.isNaming = isNaming;
  }

  /** Saves the light of now under the name as it was typed. After a failure the name is asked for again. */
  async saveLightModal(name: string): Promise<void> {
    const { visit, suffix, kelvin: colorTemperature, brightness } = this;
    const { iotId, visit: panel } = this.controller.device;
    const texts = { loading: strings.savingColor, success: strings.colorSaved, failure: strings.colorNotSaved };
    await runAction({ key: `save a colour of ${iotId}`, visit: panel, ...texts }, async () => {
      const color = { colorTemperature, brightness, name };
      const { result } = await saveRecord({ ...color, iotId, elementId: elementOf(suffix) });
      if (!visit.over) await this.showSaved(color, result?.id);
    });
  }

  @action private async showSaved(color: CustomModalBody, id?: Id): Promise<void> {
    const { saved } = this.modes;
    this.isNaming = false;
    this.hasNewMode = true;
    const { ok, isDropped } = await saved.reload();
    // the colour is saved all the same: the heart mustn't offer it once more
    if (!ok && !isDropped && id != null)
      saved.set([...saved.value, { ...color, id, selectedIcon: "", unSelectIcon: "" }]);
  }
}
