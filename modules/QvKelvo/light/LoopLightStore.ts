import { action, computed, observable } from "mobx";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import type { ThingPropertyMap } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { DeviceValue } from "../../base/store/DeviceValue";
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
  private readonly bright = new DeviceValue(0);
  private readonly color = new DeviceValue(0);

  constructor(private readonly controller: Controller) {
    super();
  }

  get isOn(): boolean {
    return !!this.controller.valueOfLoop("PowerSwitch", this.suffix);
  }

  /** A fraction. */
  get brightness(): number {
    return light_deviceToPer(this.bright.shown);
  }

  /** 0 warm, 1 cold. */
  get temperature(): number {
    return color_deviceToPer(this.color.shown);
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
    const { controller } = this;
    this.clearData();
    this.suffix = suffix;
    this.bright.report(controller.valueOfLoop("BrightValue", suffix) ?? 0);
    this.color.report(controller.valueOfLoop("ColorTemperature", suffix) ?? 0);
    this.modes.load(controller.device.iotId, suffix);
  }

  /** The controller has told these values. */
  take(values: ThingPropertyMap): void {
    const bright = values[identifierOf("BrightValue", this.suffix)];
    const color = values[identifierOf("ColorTemperature", this.suffix)];
    if (bright !== undefined) this.bright.report(Number(bright) || 0);
    if (color !== undefined) this.color.report(Number(color) || 0);
  }

  // Commands

  sendPower(): void {
    void this.controller.switchLoop(this.suffix);
  }

  sendBrightness(brightness: number): void {
    const value = light_perToDevice(light_Min(brightness));
    void this.bright.send(value, () => this.controller.sendCmd("BrightValue", this.suffix, value));
  }

  sendTemperature(temperature: number): void {
    const value = color_perToDevice(temperature);
    void this.color.send(value, () => this.controller.sendCmd("ColorTemperature", this.suffix, value));
  }

  runBuiltIn({ lightModeId, details }: LoopLightMode): void {
    const { controller, suffix } = this;
    void this.run(runOf(details.ColorTemperature.value, details.BrightValue.value), () =>
      controller.write({ [identifierOf("Lighting", suffix)]: lightModeId }),
    );
  }

  /** Two writes by one transport. The second goes out also when the first is refused. */
  runSaved({ colorTemperature, brightness }: LoopColorRecord): void {
    const { controller, suffix } = this;
    const { device } = controller;
    const run = runOf(colorTemperature ?? 0, brightness ?? 0);
    void this.run(run, async () => {
      const first = await controller.write({ [identifierOf("BrightValue", suffix)]: run.lightDevice }, { device });
      const second = await controller.write(
        { [identifierOf("ColorTemperature", suffix)]: run.colorDevice },
        { device },
      );
      return first.ok ? second : first;
    });
  }

  private async run({ lightDevice, colorDevice }: LoopModeRun, send: () => Promise<Outcome<void>>): Promise<void> {
    const { controller, suffix, bright, color, visit } = this;
    if (!this.isOn) return;
    const { ok } = await bright.send(lightDevice, () => color.send(colorDevice, send));
    if (!ok) return;
    CommonModal.showShort(strings.modeRuns);
    // while the sheet is open it knows whether a newer command has overtaken this one
    const isOpen = !visit.over;
    controller.takeProperties({
      [identifierOf("BrightValue", suffix)]: isOpen ? bright.confirmed : lightDevice,
      [identifierOf("ColorTemperature", suffix)]: isOpen ? color.confirmed : colorDevice,
    });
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
