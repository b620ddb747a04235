import { action, computed, observable, observableRef } from "mobx";
import type { Id } from "../../base/cloud/records";
import type { ThingPropertyMap, ThingValue } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { WriteOptions } from "../../base/store/BaseWifiDeviceDetailStore";
import { Loadable } from "../../base/store/Loadable";
import type { Outcome } from "../../base/util/Outcome";
import { roundTo } from "../../base/util/progress";
import { type Hsv, hsvTo16StringToInt, int10ToHsv } from "../light/hsv";
import { type BuiltInMode, type CustomModal, modeOf } from "../light/modes";
import { ALLCOLOSESCENE, hToProgress, LIGHT_MIN_PER, light_deviceToPer, THOU_SLIDER_LIGHT } from "../light/scales";
import { LampStore } from "./LampStore";
import { type LightCommand, LightNews } from "./LightNews";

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

  protected readonly lightNews = new LightNews((identifier, value) => this.takeReport(identifier, value));
  /** The light mode that was tapped last, until the lamp has answered. */
  private coming?: { command: LightCommand; light: ThingPropertyMap };

  get customModals(): CustomModal[] {
    return this.savedModes.value;
  }

  /** Kelvin, as light modes name them. */
  @computed get kelvin(): number {
    return this.kelvinOf(this.colorPer);
  }

  // Follow the lamp

  @action protected override take(identifier: string, value?: ThingValue): void {
    const number = Number(value) || 0;
    switch (identifier) {
      case "ColorMode":
        this.isRGBMode = number !== 0;
        this.isShowRGBMode = this.isRGBMode;
        break;
      case "ColorHSV":
        this.hsvColor = int10ToHsv(number) ?? this.hsvColor;
        break;
      case "BrightValue":
        this.lightPer = light_deviceToPer(number);
        break;
      case this.definition.temperature:
        this.colorPer = value === undefined ? 0 : this.progressOf(number);
        break;
      default:
        super.take(identifier, value);
    }
  }

  private takeReport(identifier: string, value: ThingValue): void {
    // the wheel that the user has chosen stays while the lamp shines as before
    if (identifier === "ColorMode" && Boolean(Number(value)) === this.isRGBMode) return;
    if (identifier !== "AbsCtValue" || this.isNewKelvin(Number(value))) this.take(identifier, value);
  }

  /** A lamp is told whole hundreds: what comes back is a little beside what the finger set. */
  private isNewKelvin(kelvin: number): boolean {
    return kelvin !== this.kelvin && Math.abs(this.progressOf(kelvin) - this.colorPer) > 0.01;
  }

  /** A lamp needn't tell what else changes with a colour or a light mode. */
  protected override effectOf(properties: ThingPropertyMap): ThingPropertyMap {
    const { Lighting, ColorHSV } = properties;
    const color = ColorHSV === undefined ? undefined : int10ToHsv(Number(ColorHSV));
    if (color) return { ...properties, ColorMode: 1, ...this.brightnessOf(color.v / 100) };
    const { details } = this.lightScene.find(({ lightModeId }) => lightModeId === Lighting) ?? {};
    const white = details ? this.whiteOf(details.ColorTemperature.value, details.BrightValue.value) : [];
    const effect = Object.assign({}, properties, ...white);
    return this.definition.temperature in effect ? { ...effect, ColorMode: 0 } : effect;
  }

  // Commands

  override write(
    properties: ThingPropertyMap,
    { command = this.lightNews.begin(), ...options }: WriteOptions & { command?: LightCommand } = {},
  ): Promise<Outcome<void>> {
    const send = () => super.write(properties, options);
    if (options.device?.visit.over) return send();
    return this.lightNews.runWrite(command, Object.keys(this.effectOf(properties)), send);
  }

  /** One write after the other, all to the lamp of now, but for what a newer command sets. True when the lamp took them. */
  protected async sendAll(writes: ThingPropertyMap[], command = this.lightNews.begin()): Promise<boolean> {
    const { device } = this;
    const answers: Promise<Outcome<void>>[] = [];
    for (const properties of writes) {
      const isOvertaken = Object.keys(properties).some((identifier) =>
        this.lightNews.isOvertaken(identifier, command.number),
      );
      if (isOvertaken && !device.visit.over) continue;
      const answer = this.write(properties, { device, command });
      answers.push(answer);
      if (device.isLinked || command.isMode) await answer;
    }
    return (await Promise.all(answers)).every(({ ok }) => ok);
  }

  protected override async runMode(writes: ThingPropertyMap[]): Promise<void> {
    const { visit } = this;
    const light: ThingPropertyMap = Object.assign({}, ...writes.map((properties) => this.effectOf(properties)));
    const mode = (this.coming = { command: this.lightNews.begin(true), light });
    const isTaken = await this.sendAll(writes, mode.command);
    if (visit.over) return;
    if (this.coming === mode) this.coming = undefined;
    if (isTaken && this.showMode(mode)) CommonModal.showShort(DONE);
  }

  /** Shows what of the mode's light no newer command has set. False when that is nothing. */
  @action private showMode({ command, light }: NonNullable<typeof this.coming>): boolean {
    const news = Object.keys(light).filter((identifier) => !this.lightNews.isHidden(identifier, command.number));
    if (news.length === 0) return false;
    for (const identifier of news) this.take(identifier, light[identifier]);
    this.setLight(this.lightPer);
    return true;
  }

  // The panel's controls. The light changes first: a slow answer then never undoes what a finger has set meanwhile.

  @action onModeChange(isRGB: boolean): void {
    this.coming = undefined;
    this.isShowRGBMode = isRGB;
  }

  /** The wheel's colour: in white mode its hue stands for the colour temperature. */
  @action async onColorChange({ h, s }: Hsv): Promise<unknown> {
    this.isRGBMode = this.isShowRGBMode;
    if (this.isRGBMode) {
      // 0 on a lamp that has never told a colour
      this.hsvColor = { h, s, v: this.hsvColor.v || 100 };
      return this.sendCmd("ColorHSV", hsvTo16StringToInt(this.hsvColor));
    }
    return this.onTemperature(hToProgress(h, this.kelvinRange));
  }

  @action onTemperature(progress: number): Promise<unknown> {
    this.colorPer = progress;
    return this.sendCmd(this.definition.temperature, progress);
  }

  @action async onLightSlider(progress: number): Promise<unknown> {
    const { coming } = this;
    const wasColor = this.isRGBMode || this.isShowRGBMode;
    // the finger dims the light of a mode that is on its way; between two whites the mode may still be refused
    if (coming && (wasColor || coming.light.ColorMode)) this.showMode(coming);
    const leavesColor = wasColor && !this.isShowRGBMode;
    this.isRGBMode = this.isShowRGBMode;
    this.setLight(progress);
    if (this.isRGBMode) return this.sendCmd("ColorHSV", hsvTo16StringToInt(this.hsvColor));
    // brightness alone doesn't bring a lamp back to white
    return this.sendAll([...(leavesColor ? [this.temperatureOf(this.colorPer)] : []), this.brightnessOf(progress)]);
  }

  addLight(): Promise<unknown> | undefined {
    return this.lightPer < 1 ? this.nudgeLight(THOU_SLIDER_LIGHT) : undefined;
  }

  reduceLight(): Promise<unknown> | undefined {
    return this.lightPer > LIGHT_MIN_PER ? this.nudgeLight(-THOU_SLIDER_LIGHT) : undefined;
  }

  @action private nudgeLight(step: number): Promise<unknown> | undefined {
    if (this.isRGBMode || this.coming?.light.ColorMode) return undefined;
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
