import { action, computed, observable, observableRef } from "mobx";
import type { Id } from "../../base/cloud/records";
import type { ThingPropertyMap } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { roundTo } from "../../base/util/progress";
import { type Hsv, hsvTo16StringToInt, string16ToHsv } from "../light/hsv";
import { type BuiltInMode, type CustomModal, modeOf } from "../light/modes";
import {
  ALLCOLOSESCENE,
  color_perToDevice,
  controlColorToPer,
  hToProgress,
  LIGHT_MIN_PER,
  light_perToDevice,
  THOU_SLIDER_LIGHT,
} from "../light/scales";
import { LampStore } from "./LampStore";

const DONE = "执行成功";
const WHITE: Hsv = { h: 0, s: 0, v: 100 };

/** A fraction as the whole percentage that a colour carries. */
const percent = (progress: number) => Math.round(Number(progress.toFixed(2)) * 100);

/** The light that a lamp gives, how the panel's controls set it, and the light modes that set it at once. */
export abstract class LampLightStore extends LampStore {
  /** The lamp shines in a colour, not in white. */
  @observable accessor isRGBMode = false;
  /** The panel shows the colour wheel. The lamp itself changes with the next colour or brightness. */
  @observable accessor isShowRGBMode = false;

  /** `v` is the brightness of the colour. */
  @observableRef accessor hsvColor = WHITE;
  @observable accessor lightPer = 0;
  /** 0 is `cctLowerLimit`, 1 is `cctUpperLimit`. */
  @observable accessor colorPer = 0;

  @observableRef accessor lightScene: BuiltInMode[] = [];
  readonly savedModes = new Loadable<CustomModal[]>([]);
  /** The mode that shines now, built-in or saved; -1 for none. */
  @observable accessor lightModeId: Id | undefined = undefined;
  /** No mode shines: the light can be saved as one. */
  @observable accessor canSave = false;
  /** The mode without light has run: the brightness may read 0 % until a finger sets it. */
  @observable accessor isRunAllClose = false;

  /** The mode that was tapped last: an older one that is still under way gives way to it. */
  private newestRun?: object;

  get customModals(): CustomModal[] {
    return this.savedModes.value;
  }

  /** Kelvin, as light modes name them. */
  @computed get kelvin(): number {
    return this.kelvinOf(this.colorPer);
  }

  // The panel's controls. The light changes first: a slow answer then never undoes what a finger has set meanwhile.

  @action onModeChange(isRGB: boolean): void {
    this.isShowRGBMode = isRGB;
  }

  /** The wheel's colour: in white mode its hue stands for the colour temperature. */
  @action async onColorChange({ h, s }: Hsv): Promise<unknown> {
    this.isRGBMode = this.isShowRGBMode;
    if (this.isRGBMode) {
      this.hsvColor = { h, s, v: this.hsvColor.v };
      return this.sendCmd("ColorHSV", hsvTo16StringToInt(this.hsvColor));
    }
    return this.onTemperature(hToProgress(h, this.kelvinRange));
  }

  @action onTemperature(progress: number): Promise<unknown> {
    this.colorPer = progress;
    return this.sendCmd(this.definition.temperature, progress);
  }

  @action async onLightSlider(progress: number): Promise<unknown> {
    const leavesColor = this.isRGBMode && !this.isShowRGBMode;
    this.isRGBMode = this.isShowRGBMode;
    this.setLight(progress);
    if (this.isRGBMode) return this.sendCmd("ColorHSV", hsvTo16StringToInt(this.hsvColor));
    // brightness alone doesn't bring a lamp back to white
    return this.sendInOrder([...(leavesColor ? [this.warmthOf(this.colorPer)] : []), this.brightnessOf(progress)]);
  }

  addLight(): Promise<unknown> | undefined {
    return this.lightPer < 1 ? this.nudgeLight(THOU_SLIDER_LIGHT) : undefined;
  }

  reduceLight(): Promise<unknown> | undefined {
    return this.lightPer > LIGHT_MIN_PER ? this.nudgeLight(-THOU_SLIDER_LIGHT) : undefined;
  }

  @action private nudgeLight(step: number): Promise<unknown> | undefined {
    if (this.isRGBMode) return undefined;
    this.lightPer = roundTo(this.lightPer + step, 3);
    return this.sendCmd("BrightValue", this.lightPer);
  }

  @action setIsRunAllClose(isRunning: boolean): void {
    this.isRunAllClose = isRunning;
  }

  @action protected setLight(progress: number): void {
    // seven steps of 5 % are a little over 0.35
    this.lightPer = roundTo(progress, 3);
    this.hsvColor = { ...this.hsvColor, v: percent(progress) };
  }

  // Light modes

  protected override runBuiltInMode(mode: BuiltInMode): Promise<unknown> {
    const run = (this.newestRun = {});
    return this.sendAction("Lighting", mode.lightModeId, () => {
      if (this.newestRun !== run) return;
      CommonModal.showShort(DONE);
      this.changeValueByScene(mode);
    });
  }

  protected override async runSavedMode(mode: CustomModal): Promise<void> {
    if (!(await this.runCustomModal(mode))) return;
    CommonModal.showShort(DONE);
    this.changeValueByCustomScene(mode);
  }

  /** True when the lamp has taken all of it, and the panel still shows that lamp. */
  async runCustomModal(mode: CustomModal): Promise<boolean> {
    const { device } = this;
    const run = (this.newestRun = {});
    const properties = this.propertiesOf(mode);
    // the cloud wants the colour temperature first, the mesh the brightness
    if (!device.isLinked) properties.reverse();
    let isDone = properties.length > 0;
    for (const property of properties) {
      isDone = (await this.write(property, { device })).ok && isDone;
      if (!device.visit.over && this.newestRun !== run) return false;
    }
    return isDone;
  }

  private propertiesOf({ rgbValue, colorTemperature, brightness }: CustomModal): ThingPropertyMap[] {
    if (rgbValue) {
      const color = string16ToHsv(rgbValue);
      return color ? [{ ColorHSV: hsvTo16StringToInt(color) }] : [];
    }
    const kelvin = Number(colorTemperature);
    const { temperature } = this.definition;
    const value =
      temperature === "AbsCtValue" ? kelvin : color_perToDevice(controlColorToPer(kelvin, this.kelvinRange));
    return [{ BrightValue: light_perToDevice(Number(brightness) || 0) }, { [temperature]: value }];
  }

  changeValueByScene({ details }: BuiltInMode): void {
    this.placeWhite(details.BrightValue.value, details.ColorTemperature.value);
  }

  changeValueByCustomScene({ rgbValue, brightness, colorTemperature }: CustomModal): void {
    const color = rgbValue ? string16ToHsv(rgbValue) : undefined;
    if (color) this.placeColor(color);
    else if (!rgbValue) this.placeWhite(Number(brightness) || 0, Number(colorTemperature));
  }

  @action private placeWhite(brightness: number, kelvin: number): void {
    this.isRGBMode = false;
    this.isShowRGBMode = false;
    this.setLight(brightness);
    this.colorPer = controlColorToPer(kelvin, this.kelvinRange);
  }

  @action private placeColor(color: Hsv): void {
    this.isRGBMode = true;
    this.isShowRGBMode = true;
    this.setLight(color.v / 100);
    this.hsvColor = color;
  }

  /** Finds the mode that shines now. */
  @action onSceneIsSelect(): void {
    if (!this.record.isLoaded) return;
    const white = { brightness: this.lightPer, kelvin: this.kelvin, isWarmest: this.colorPer === 0 };
    const light = this.isRGBMode ? this.hsvColor : white;
    const id = modeOf(light, this.lightScene, this.customModals, this.definition.isAlike);
    this.setRunLight(id ?? -1);
    this.canSave = id === undefined;
  }

  @action setRunLight(id: Id): void {
    this.lightModeId = id;
    if (Number(id) === ALLCOLOSESCENE) this.isRunAllClose = true;
  }
}
