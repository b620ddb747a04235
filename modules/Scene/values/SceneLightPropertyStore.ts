/*
 * Keeps the state of a light being edited for a scene and translates between three scales:
 * progress from 0 to 1 on the controls, 0 to 1000 for brightness and temperature, and kelvin. The
 * constructor finds out what the light can do, takes the first light mode and lays the saved
 * values over it. Each setter updates the observables first, then finds the matching light mode,
 * and last previews the change on the device. `items()` builds the scene's items from the same
 * observables, leaving out what the light lacks.
 */
import { clamp } from "es-toolkit/math/clamp";
import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { refuse } from "../../base/util/Outcome";
import { type Hsv, hsvTo16StringToInt, int10ToHsv } from "../../kit/light/hsv";
import {
  color_absToPer,
  color_perToControl,
  COLORSTEP,
  hToProgress,
  type KelvinRange,
  light_Min,
  light_perToDevice,
  perToNum,
} from "../../kit/light/scales";
import { hsvOfWhite } from "../../kit/light/wheelFaces";
import * as C from "../model/constants";
import { type Item, productOf, textOf, type Value } from "../model/items";
import { strings } from "../resource";
import type { ThingElement } from "./ThingElement";
import type { LightModeOption, TslProperty } from "./tsl";

const [WHITE, COLOR] = [0, 1];
/**
 * Stands in when `colorHSV` can't be decoded, and is the colour to begin with.
 */
const PALE: Hsv = { h: 0, s: 0, v: 100 };
/** Kelvin between two stops of the white wheel. */
const WHEEL_STEP = 100;
/** A loop of a track light goes no darker. */
const LOOP_MIN = 10;

/**
 * The property may be undefined; `preview` drops such a pair, so callers needn't check what the
 * light has.
 */
type Write = [property: TslProperty | undefined, value: Value];

/**
 * The limits come as text. A missing or unreadable one gives NaN and takes the fallback, as does a
 * 0.
 */
const rangeOf = (property: TslProperty | undefined, lower: number, upper: number): KelvinRange => ({
  lower: Number.parseInt(textOf(property?.dataSpecs?.ui_min)) || lower,
  upper: Number.parseInt(textOf(property?.dataSpecs?.ui_max)) || upper,
});
/**
 * NaN counts as 0 and so ends at the lower limit: in a range of 3000 to 6000, NaN gives 3000 and
 * 7000 gives 6000.
 */
const within = (kelvin: number, { lower, upper }: KelvinRange) => clamp(kelvin || 0, lower, upper);

/** The values of one light while the user sets them. The real light shows each change at once. */
export class SceneLightPropertyStore {
  @observable accessor powerSwitch = 1;
  /** 0 to 1000, like the next. */
  @observable accessor lightValue = 500;
  @observable accessor temperValue = 0;
  /** Kelvin. */
  @observable accessor absCtValue: number;
  @observable accessor colorMode = WHITE;
  @observable accessor colorHSV = hsvTo16StringToInt(PALE);
  /** The light mode that these values are; -1 for none. */
  @observable accessor currentLightModuleIndex = -1;
  /** The face of the wheel. It becomes the `colorMode` only when the user sets something on it. */
  @observable accessor showsColors = false;

  readonly lightModuleArray: readonly LightModeOption[];
  /** Of the ring, and of `absCtValue`. */
  readonly ringRange: KelvinRange;
  readonly wheelRange: KelvinRange;
  /** What the light lacks is neither written nor saved. */
  private readonly has;

  constructor(readonly element: ThingElement) {
    // This comes first because `takesKelvin` and `start` read it. Only the power property is
    // required; the others may be undefined.
    this.has = {
      power: element.property(C.ONOFFELEMENT) ?? refuse(strings.noThingModel),
      lightMode: element.property(C.LIGHTMODULEELEMENT),
      brightness: element.property(C.LIGHTELEMENT),
      temperature: element.property(C.TEMPERELEMENT),
      kelvin: element.property(C.AbsCtValue),
      colorMode: element.property(C.ColorMode),
      color: element.property(C.ColorHSV),
    };
    this.lightModuleArray = listOf(this.has.lightMode?.dataSpecsList);
    this.wheelRange = rangeOf(this.has.kelvin, C.RGB_COLOR_MIN, C.RGB_COLOR_MAX);
    // A light without a temperature property but with a kelvin one is set in kelvin by the ring
    // too, so both ranges are then the same.
    this.ringRange = this.takesKelvin ? this.wheelRange : rangeOf(this.has.temperature, C.COLOR_MIN, C.COLOR_MAX);
    this.absCtValue = within(C.RGB_COLOR_MIN, this.wheelRange);
    // Needs both ranges, since it converts the first mode's kelvin with them.
    this.start();
  }

  get isUntouched(): boolean {
    return !this.element.wasPreviewed;
  }

  get isOn(): boolean {
    return this.powerSwitch === 1;
  }

  /** Of the slider, 0 to 1. */
  get brightness(): number {
    // The colour's brightness runs to 100 and the white's to 1000: a `v` of 80 and a `lightValue`
    // of 800 both give 0.8.
    return this.showsColors ? this.hsv.v / 100 : this.lightValue / 1000;
  }

  /** Where the thumb of the wheel stands. */
  get onWheel(): Hsv {
    return this.showsColors ? this.hsv : hsvOfWhite(color_absToPer(this.absCtValue, this.wheelRange));
  }

  private get takesKelvin(): boolean {
    return !this.has.temperature && !!this.has.kelvin;
  }

  /** What the ring sets. */
  private get white(): Write {
    return this.takesKelvin ? [this.has.kelvin, this.absCtValue] : [this.has.temperature, this.temperValue];
  }

  private get hsv(): Hsv {
    return int10ToHsv(this.colorHSV) ?? PALE;
  }

  /** A light that goes on begins with its first light mode. */
  @action switchPower(): void {
    // Switching off writes the power alone and keeps the other values. Switching on loads the
    // first mode, which may itself mean off; that is why the last write reads `powerSwitch` again
    // instead of a fixed 1.
    const { power, brightness } = this.has;
    this.powerSwitch = this.isOn ? 0 : 1;
    if (!this.isOn) return this.preview([power, 0]);
    this.applyMode(0);
    // a kelvin would take the colour from the lamp
    const white = this.takesKelvin && this.colorMode === COLOR ? [] : [this.white];
    this.preview([brightness, this.lightValue], ...white, [power, this.powerSwitch]);
  }

  @action chooseMode(index: number): void {
    // The colour mode has to be white before `applyMode`, which would otherwise set the index to
    // -1. Only the mode's value goes to the device; brightness and white are worked out here for
    // display and saving.
    this.colorMode = WHITE;
    this.showsColors = false;
    this.applyMode(index);
    this.preview([this.has.lightMode, this.lightModuleArray[index]?.value ?? ""]);
  }

  @action setBrightness(progress: number): void {
    const brightness = light_Min(progress);
    // With colours up, the slider changes only `v`, and hue and saturation stay.
    if (this.showsColors) return this.setColor({ ...this.hsv, v: perToNum(brightness) });
    this.lightValue = this.onDevice(brightness);
    this.showWhite([this.has.brightness, this.lightValue]);
  }

  /** From the ring, 0 to 1. */
  @action setTemperature(progress: number): void {
    // The new temperature must be stored first, because `white` reads it. The ring at its very
    // start with a brightness of 0 means off, so the power is written along with it.
    this.takeTemperature(progress * 1000, COLORSTEP);
    if (progress !== 0 || this.lightValue !== 0) return this.showWhite(this.white);
    this.powerSwitch = 0;
    this.showWhite([this.has.power, 0], this.white);
  }

  @action pickOnWheel({ h, s }: Hsv): void {
    // The wheel gives hue and saturation; the brightness is kept from the current colour. On the
    // white face the hue is turned into progress along the range, then into kelvin in steps of
    // 100.
    if (this.showsColors) return this.setColor({ h, s, v: this.hsv.v });
    const { wheelRange } = this;
    const kelvin = color_perToControl(hToProgress(h, wheelRange), { ...wheelRange, step: WHEEL_STEP });
    this.absCtValue = within(kelvin, wheelRange);
    this.showWhite([this.has.kelvin, this.absCtValue]);
  }

  @action turnWheelOver(): void {
    this.showsColors = !this.showsColors;
  }

  items(): Item[] {
    const { has, element, colorMode, temperValue, absCtValue, lightValue, colorHSV } = this;
    // A light that is off is saved by its power alone.
    if (!this.isOn) return [element.shownItem(has.power, 0, strings.switchedOff)];
    const item = (property: TslProperty | undefined, value: number, shown: Value = value) =>
      property ? [element.shownItem(property, value, shown)] : [];
    const measured = (property: TslProperty | undefined, value: number, shown: number) =>
      item(property, value, `${shown}${textOf(property?.dataSpecs?.unitName)}`);
    // lamps hold whole numbers, and an automation compares; by the exact one an action's light mode is found again
    const temperature = element.flow === C.FLOWTYPE.CONDITION ? Math.round(temperValue) : temperValue;
    // The brightness is shown in whole percent, at least 1: 805 reads as 80, and 5 as 1 instead of
    // 0.
    const white = [
      ...measured(has.temperature, temperature, this.ringKelvin(COLORSTEP)),
      ...measured(has.colorMode && has.kelvin, absCtValue, absCtValue),
      ...measured(has.brightness, lightValue, Math.floor(lightValue / 10) || 1),
    ];
    // A light saved in colour gets its colour and none of the white values, and the reverse for
    // white.
    return [
      ...item(has.power, 1, strings.switchedOn),
      ...item(has.colorMode, colorMode),
      ...(has.colorMode && colorMode !== WHITE ? item(has.color, colorHSV) : white),
    ];
  }

  /** The first light mode, and over it what the scene has. */
  @action private start(): void {
    const { has, element } = this;
    // Gives every value a default where the light has modes. The saved temperature comes next
    // because it also sets the kelvin, which a saved kelvin then overrides. The matching mode is
    // sought last, as it depends on all of these.
    this.applyMode(0);
    if (element.block.length === 0) return;
    const temperature = element.savedNumber(has.temperature);
    if (temperature !== undefined) this.takeTemperature(temperature);
    this.powerSwitch = element.savedNumber(has.power) ?? this.powerSwitch;
    this.lightValue = element.savedNumber(has.brightness) ?? this.lightValue;
    this.absCtValue = element.savedNumber(has.kelvin) ?? this.absCtValue;
    this.colorMode = element.savedNumber(has.colorMode) ?? this.colorMode;
    this.colorHSV = element.savedNumber(has.color) ?? this.colorHSV;
    this.showsColors = this.colorMode === COLOR;
    this.currentLightModuleIndex = this.matchingMode();
  }

  private applyMode(index: number): void {
    const mode = this.lightModuleArray[index];
    if (!mode) return;
    const { lower, upper } = this.ringRange;
    // The mode's brightness is in percent, its white in kelvin. With a ring from 3000 to 6000, a
    // mode at 4500 gives (4500 - 3000) / 3000 * 1000 = 500.
    const [percent, kelvin] = [Number(mode.BrightValue) || 0, Number(mode.ColorTemperature)];
    // Brightness 0 at the lowest kelvin is how a mode says off.
    if (percent === 0 && kelvin === lower) this.powerSwitch = 0;
    this.lightValue = this.onDevice(percent / 100);
    // If both limits are equal, the division yields NaN, which becomes 0.
    this.temperValue = ((within(kelvin, this.ringRange) - lower) / (upper - lower)) * 1000 || 0;
    this.absCtValue = Math.trunc(within(kelvin, this.wheelRange));
    this.currentLightModuleIndex = this.colorMode === COLOR ? -1 : index;
  }

  /** The kelvin follow, in the steps of the ring: a condition on two different whites would never come true. */
  private takeTemperature(temperValue: number, step?: number): void {
    // `ringKelvin` reads this field, so it is set before the kelvin is worked out.
    this.temperValue = temperValue;
    this.absCtValue = within(this.ringKelvin(step), this.wheelRange);
  }

  private ringKelvin(step?: number): number {
    return color_perToControl(this.temperValue / 1000, { ...this.ringRange, step });
  }

  private matchingMode(): number {
    if (this.colorMode === COLOR) return -1;
    // a light that is given both whites takes the kelvin
    const kelvin = this.has.kelvin ? this.absCtValue : this.ringKelvin();
    // Modes give whole percent, so 805 is compared as 80. The first of equal modes is taken; -1
    // means that none fits.
    const percent = Math.floor(this.lightValue / 10);
    return this.lightModuleArray.findIndex(
      (mode) => Number(mode.BrightValue) === percent && Number(mode.ColorTemperature) === kelvin,
    );
  }

  private onDevice(brightness: number): number {
    // On a track light even a brightness of 0 gives at least 10, so the slider alone can't bring
    // it to 0.
    const isLoop = Number(productOf(this.element.device)) === C.PRODUCT_ID.TRACK_LIGHT;
    return Math.max(light_perToDevice(brightness), isLoop ? LOOP_MIN : 0);
  }

  private setColor(color: Hsv): void {
    this.colorMode = COLOR;
    this.colorHSV = hsvTo16StringToInt(color);
    this.currentLightModuleIndex = -1;
    this.preview([this.has.color, this.colorHSV]);
  }

  private showWhite(...writes: Write[]): void {
    // White must be set before the search, because `matchingMode` answers -1 for a colour. Callers
    // store their new value before they come here.
    this.colorMode = WHITE;
    this.currentLightModuleIndex = this.matchingMode();
    this.preview(...writes);
  }

  private preview(...writes: Write[]): void {
    // The remaining pairs go out as one object in one call. The element counts as previewed even
    // when none remain.
    const known = writes.flatMap(([property, value]) => (property ? [[property.identifier, value] as const] : []));
    this.element.preview(Object.fromEntries(known));
  }
}
