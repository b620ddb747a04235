/*
 * Supplies what lamps have in common: properties, light modes and the reactions that keep
 * different descriptions of one light in step. Written numbers are rounded, then `shine` reports
 * the values that follow from them, such as the kelvin for a warmth or both for a light mode.
 * Reports leave out properties that a lamp doesn't have, so white and coloured lamps use the same
 * code. A lamp group reacts like a lamp itself and then passes the write on to its members.
 */
import { mapValues } from "es-toolkit/object/mapValues";
import type { ThingPropertyMap } from "../../../modules/base/host/types";
import type { BuiltInMode } from "../../../modules/kit/light/modes";
import {
  ALLCOLOSESCENE,
  color_absToPer,
  color_perToControl,
  color_perToDevice,
  type KelvinRange,
  light_perToDevice,
} from "../../../modules/kit/light/scales";
import { picture } from "../../pictures";
import type { Device } from "../Device";
import { onOff, type Product, showItself } from "../Product";

/**
 * `kelvin` is absolute, while `brightness` is a share from 0 to 1; `shine` converts both to the
 * device's scales.
 */
const mode = (lightModeId: number, name: string, sign: string, kelvin: number, brightness: number): BuiltInMode => ({
  lightModeId,
  name,
  iconSel: picture(`lighting/${sign}-on`),
  iconUnSel: picture(`lighting/${sign}-off`),
  details: { ColorTemperature: { value: kelvin }, BrightValue: { value: brightness } },
});

/** Of a lamp that names no limits. */
export const USUAL_WHITES: KelvinRange = { lower: 3000, upper: 5700 };

/** The light modes that a lamp of this range brings along. */
export const modesOf = ({ lower, upper }: KelvinRange): BuiltInMode[] => [
  mode(1, "明亮", "bright", upper, 1),
  mode(2, "阅读", "reading", 4500, 0.8),
  mode(3, "温馨", "soft", 3500, 0.5),
  mode(4, "观影", "movie", 3000, 0.2),
  mode(5, "夜灯", "night", lower, 0.05),
  mode(ALLCOLOSESCENE, "全关", "dark", 0, 0),
];

/** Any lamp: a kind of lamp adds its light. */
export const lamp = (range: KelvinRange, light: ThingPropertyMap) =>
  ({
    netType: "mesh",
    part: "lamp",
    elements: ["PowerSwitch"],
    properties: {
      PowerSwitch: 0,
      ...light,
      Lighting: 0,
      OnRampTime: 2000,
      OffRampTime: 2000,
      ThreeDimmerEnable: 0,
      PowerSwitchSave: 1,
      TestMode: 0,
      RecoveryMode: 0,
    },
    record: {
      properties: { cctLowerLimit: range.lower, cctUpperLimit: range.upper, lightModels: modesOf(range) as never },
    },
    // Fractions are rounded here and again in `react`, so a value that reaches `react` by another
    // way is whole too: 499.6 becomes 500.
    command: (_device: Device, written: ThingPropertyMap) => whole(written),
    react: (device: Device, written: ThingPropertyMap) => shine(device, whole(written), range),
  }) satisfies Partial<Product>;

/** A lamp counts in whole numbers. */
const whole = (written: ThingPropertyMap): ThingPropertyMap =>
  mapValues(written, (value) => (typeof value === "number" ? Math.round(value) : value));

/** What else changes with a property: the values that describe the same light, another light mode, a fresh start. */
function shine(device: Device, written: ThingPropertyMap, range: KelvinRange): void {
  const { ColorHSV, AbsCtValue, ColorTemperature, Lighting, RecoveryMode } = written;
  // Keeps only properties the device has. A lamp without ColorMode and AbsCtValue gets just
  // ColorTemperature from `white`, and when nothing is left no report is made.
  const report = (properties: ThingPropertyMap) => {
    const known = Object.entries(properties).filter(([identifier]) => device.properties.has(identifier));
    if (known.length > 0) device.report(Object.fromEntries(known));
  };
  // Goes from kelvin to the place within the lamp's range, and from there to the device's scale.
  // The same kelvin therefore gives different ColorTemperature values on lamps with different
  // ranges.
  const white = (kelvin: number) => ({
    ColorMode: 0,
    AbsCtValue: kelvin,
    ColorTemperature: color_perToDevice(color_absToPer(kelvin, range)),
  });
  // These checks run in order and a later report wins: if colour and a white value are written
  // together, ColorMode ends at 0.
  if (ColorHSV !== undefined) report({ ColorMode: 1 });
  if (AbsCtValue !== undefined) report(white(Number(AbsCtValue)));
  // The device counts warmth in thousandths, so 500 becomes 0.5 before it is turned into kelvin
  // within the range.
  if (ColorTemperature !== undefined)
    report({ ColorMode: 0, AbsCtValue: color_perToControl(Number(ColorTemperature) / 1000, range) });
  if (Lighting !== undefined) {
    // Matches by strict equality, so the id "2" as text finds no mode and throws.
    const chosen = modesOf(range).find(({ lightModeId }) => lightModeId === Lighting);
    if (!chosen) throw new Error(`${device.nickName} has no light mode ${JSON.stringify(Lighting)}`);
    const { ColorTemperature: kelvin, BrightValue: brightness } = chosen.details;
    // The all-off mode has 0 kelvin, which is no place in the range, so the lower limit stands in:
    // 3000 for a range of 3000 to 5700. Its brightness stays 0.
    report({ ...white(kelvin.value || range.lower), BrightValue: light_perToDevice(brightness.value) });
  }
  showItself(device, written);
  // Comes after the other reports, so the initial values have the last word. They include
  // RecoveryMode 0, which ends the request. The lamp also leaves its mesh groups.
  if (RecoveryMode === 4) {
    device.home.world.meshGroups.forget(device);
    report(device.product.properties);
  }
}

/** Lamps that listen to one address. The cloud keeps them like one more device; what that is told reaches its lamps. */
export const groupOf = (product: Product, isOfOne: boolean): Product => ({
  ...product,
  name: "灯组",
  part: "lamp group",
  record: { ...product.record, isLightGroup: true, singleLightGroup: isOfOne },
  pictures: onOff("lamp-group"),
  // The group first updates its own values, as a lamp would. Its device name is the mesh address
  // as text, so it must be numeric. The lamps get the values as written, not those derived for the
  // group, and each works out the rest for its own range. Lamps that neither cloud nor mesh
  // reaches are left out.
  react(group, written) {
    product.react?.(group, written);
    const isReached = (device: Device) => device.canBeReachedByCloud || device.canBeReachedByMesh;
    group.home.world.meshGroups.write(Number(group.deviceName), written, isReached);
  },
});
