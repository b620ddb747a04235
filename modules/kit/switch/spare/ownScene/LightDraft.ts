/*
 * Reads a lamp's limits and modes from its model, and holds the values of the light sheet until
 * they become actions. `take` fills the draft from a device and asks for its model, the setters
 * turn a slider's progress into device values, and actionsFor gives the actions back. Both setters
 * clear the chosen mode, which fixes the order of steps in chooseMode.
 */
import { action, observable, observableRef } from "mobx";
import { listOf } from "../../../../base/cloud/answers";
import { Loadable } from "../../../../base/store/Loadable";
import { Store } from "../../../../base/store/Store";
import { clampProgress } from "../../../../base/util/progress";
import { color_perToDevice, controlColorToPer, type KelvinRange, light_perToDevice } from "../../../light/scales";
import { getThingTsl, type SceneLightMode } from "../../cloud";
import { actionsOf, type SwitchSceneAction, type SwitchSceneDevice, USUAL, valuesOf } from "./model";

/** Of a light whose model tells no limits. */
export const USUAL_RANGE: KelvinRange = { lower: 3000, upper: 5700 };

interface LightModel {
  range: KelvinRange;
  modes: SceneLightMode[];
}

export async function readLightModel(device: SwitchSceneDevice): Promise<LightModel> {
  const properties = listOf((await getThingTsl(device)).result?.abilityTsl?.properties);
  // The first property that fits by identifier or by its Chinese name is taken.
  const property = (id: string, words: string) =>
    properties.find(({ identifier, name }) => identifier === id || name === words);
  // A missing property or limit ends as NaN in parseInt and falls back to the usual one: a ui_min
  // of "2700" gives 2700, none gives 3000. A limit of 0 falls back as well.
  const { ui_min, ui_max } = property("ColorTemperature", "色温值")?.dataSpecs ?? {};
  return {
    range: {
      lower: parseInt(ui_min ?? "", 10) || USUAL_RANGE.lower,
      upper: parseInt(ui_max ?? "", 10) || USUAL_RANGE.upper,
    },
    modes: listOf(property("Lighting", "光照模式")?.dataSpecsList),
  };
}

/** What the light sheet shows; nothing of it is written to the lamp. What a light leaves open stays as the last had it. */
export class LightDraft extends Store {
  readonly model = new Loadable<LightModel>({ range: USUAL_RANGE, modes: [] });
  @observable accessor isOn = true;
  /** 0 to 1000, both. */
  @observable accessor brightness = USUAL.BrightValue;
  @observable accessor temperature = USUAL.ColorTemperature;
  /** The mode from which both values come, until one of them is moved. */
  @observableRef accessor mode: SceneLightMode | undefined = undefined;

  @action take(device: SwitchSceneDevice): void {
    const { PowerSwitch, BrightValue, ColorTemperature } = valuesOf(device);
    // Any number but 0 counts as on; a device without the value leaves the switch as it was.
    if (PowerSwitch !== undefined) this.isOn = PowerSwitch !== 0;
    this.brightness = BrightValue ?? this.brightness;
    this.temperature = ColorTemperature ?? this.temperature;
    this.mode = undefined;
    if (device.iotId) void this.model.load(() => readLightModel(device));
  }

  @action togglePower(): void {
    this.isOn = !this.isOn;
  }

  @action setBrightness(progress: number): void {
    this.brightness = light_perToDevice(clampProgress(progress));
    this.mode = undefined;
  }

  @action setTemperature(progress: number): void {
    this.temperature = color_perToDevice(clampProgress(progress));
    this.mode = undefined;
  }

  /** A mode's white may lie beyond what this lamp can do. */
  @action chooseMode(mode: SceneLightMode): void {
    this.setTemperature(controlColorToPer(Number(mode.ColorTemperature), this.model.value.range));
    // The mode gives a percentage, the setter takes a fraction: "80" becomes 0.8.
    this.setBrightness(Number(mode.BrightValue) / 100);
    this.isOn = true;
    // Has to come last, because the two setters above clear the mode.
    this.mode = mode;
  }

  actionsFor(device: SwitchSceneDevice): SwitchSceneAction[] {
    const { isOn, brightness: BrightValue, temperature: ColorTemperature } = this;
    // A lamp that is off gets its power value alone; brightness and temperature stay in the draft
    // for when it is turned on again.
    return actionsOf(device, isOn ? { PowerSwitch: 1, BrightValue, ColorTemperature } : { PowerSwitch: 0 });
  }
}
