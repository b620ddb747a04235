import { listOf } from "../../../base/cloud/answers";
import type { LightEffectFunction, ThingPropertyValue, VirtualDeviceAction } from "../../../base/cloud/api/lightBox";
import { NORMAL_RGB_TYPE } from "../../../base/constant/light";
import { type Hsv, hsv2Hex, int10ToHsv } from "../../light/hsv";
import { color_deviceToPer, color_perToControl, COLORSTEP, light_deviceToPer, perToNum } from "../../light/scales";
import { strings } from "./strings";

// What the tiles of a slot show, and what the editor offers for each.

export interface Range {
  min: number;
  max: number;
  step: number;
}

/** One control of the editor. Its `identifier` chooses the kind of control. */
export interface EditParam extends Partial<Range> {
  identifier: string;
  title: string;
  /** In the unit of the range. */
  initValue?: number;
  /** The ring shows kelvin, but answers on the device's scale. */
  needReal?: boolean;
  /** Of the colour ring, in place of `initValue`. */
  initHsv?: Hsv;
}

export interface PropertyDisplay {
  value: string;
  /** The colour of a swatch before the text. */
  bg?: string;
  /** False for a segment that the editor doesn't understand. */
  canEdit?: boolean;
  editParam: EditParam[];
}

const WHITE_LAMP: Range = { min: 2700, max: 5700, step: COLORSTEP };
const COLOR_LAMP: Range = { min: 1800, max: 12000, step: COLORSTEP };
const BRIGHTNESS: Range = { min: 0, max: 1000, step: 50 };
export const HUNDRED: Range = { min: 0, max: 100, step: 1 };

export const isRGB = (identifier: string): boolean => identifier === "ColorHSV";

/** The kelvin that a slot's lamps can show. */
export const getRangeAndStep = (virtualDeviceType: string): Range =>
  virtualDeviceType === NORMAL_RGB_TYPE ? COLOR_LAMP : WHITE_LAMP;

/** Kelvin of a colour temperature on the device's scale. */
export const getColorValue = (raw: number, lower = WHITE_LAMP.min, upper = WHITE_LAMP.max): number =>
  color_perToControl(color_deviceToPer(raw), { lower, upper, step: COLORSTEP });

export const getLightValue = (raw: number): string => `${perToNum(light_deviceToPer(raw))}%`;

/** Hue and saturation at full brightness. A packed colour has room for saturations beyond 100: they wrap around. */
export const shadeOf = ({ h, s }: Hsv): string => hsv2Hex({ h, s: s === 100 ? s : s % 100, v: 100 });

/** The text and the control of one number. */
const part =
  (identifier: string, title: string, text: (value: number) => string, range?: Range) =>
  (initValue?: number): PropertyDisplay => ({
    value: initValue === undefined ? strings.noValue : text(initValue),
    editParam: [{ identifier, title, initValue, ...range }],
  });

const brightness = part("BrightValue", strings.brightness, getLightValue, BRIGHTNESS);
const opening = part("CurtainPosition", strings.opening, (value) => `${value}%`, HUNDRED);
const power = part("PowerSwitch", strings.state, (value) => (value ? strings.on : strings.off));
const kelvin = (identifier: string, range: Range) => part(identifier, strings.colorTemp, (value) => `${value}K`, range);
const fade = (title: string) => part("Gradual", title, strings.seconds, HUNDRED);

function color(packed = 0): PropertyDisplay {
  const initHsv = int10ToHsv(packed) ?? { h: 0, s: 0, v: 0 };
  return {
    value: `${initHsv.v}%`,
    bg: shadeOf(initHsv),
    editParam: [
      { identifier: "ColorHSV", title: strings.rgb, initHsv },
      { identifier: "BrightValue", title: strings.brightness, initValue: initHsv.v, ...HUNDRED, step: 5 },
    ],
  };
}

function warmth(raw?: number): PropertyDisplay {
  const { value, editParam } = kelvin("ColorTemperature", WHITE_LAMP)(raw === undefined ? raw : getColorValue(raw));
  return { value, editParam: editParam.map((param) => ({ ...param, needReal: true })) };
}

const staticValues = new Map([
  ["BrightValue", brightness],
  ["ColorHSV", color],
  ["CurtainPosition", opening],
  ["PowerSwitch", power],
  ["AbsCtValue", kelvin("AbsCtValue", COLOR_LAMP)],
  ["ColorTemperature", warmth],
]);

/** A value of a static scheme; nothing for an unknown property. */
export const translateValueName = ({ identifier, value }: ThingPropertyValue): PropertyDisplay | undefined =>
  staticValues.get(identifier)?.(value ?? undefined);

/** The values that get a tile: where there is a brightness, the switch has none. */
export function staticScene(values?: readonly ThingPropertyValue[]): ThingPropertyValue[] {
  const all = listOf(values);
  const last = (name: string) => all.filter(({ identifier }) => identifier === name).pop();
  const hidden = last("BrightValue") && last("PowerSwitch");
  return all.filter((value) => value !== hidden);
}

/** By identifier; of two alike, the later one. */
const arrToObj = (values?: readonly ThingPropertyValue[]) =>
  new Map(listOf(values).map(({ identifier, value }) => [identifier, value ?? undefined]));

function segmentOf(slot: VirtualDeviceAction, segment: LightEffectFunction): PropertyDisplay | undefined {
  const values = arrToObj(segment.deviceThingProperties);
  switch (segment.functionName) {
    case "GradientType_Off":
      return fade(strings.fadeOut)(values.get("Gradual"));
    case "GradientType_On": {
      const bright = brightness(values.get("BrightValue"));
      const white = kelvin("ColorTemperature", getRangeAndStep(slot.virtualDeviceType))(values.get("ColorTemperature"));
      const time = fade(strings.fadeIn)(values.get("Gradual"));
      return {
        value: [bright.value, white.value, time.value].join(","),
        editParam: [...white.editParam, ...bright.editParam, ...time.editParam],
      };
    }
    case "Curtain_On":
      return opening(values.get("CurtainPosition"));
    case "setProperties":
      return power(values.get("PowerSwitch"));
    default:
      return undefined;
  }
}

/** A segment of a light effect. One of an unknown kind, or one that lacks a value, shows its description. */
export function translateValueDyName(slot: VirtualDeviceAction, segment: LightEffectFunction): PropertyDisplay {
  const display = segmentOf(slot, segment);
  return display?.editParam.every(({ initValue }) => initValue !== undefined)
    ? { ...display, canEdit: true }
    : { value: segment.functionDesc ?? "", canEdit: false, editParam: [] };
}
