/*
 * Checks, without drawing anything, the path from a raw property value to the tile's text and on
 * to the ring's choices. `translateValueName` and `translateValueDyName` supply the text and the
 * `editParam` list, and `faceOf` turns a parameter from that list into a ring whose `choose` is
 * probed angle by angle.
 */
import type { LightEffectFunction } from "../../../base/cloud/api/lightBox";
import { faceOf } from "./ringFaces";
import { staticScene, translateValueDyName, translateValueName } from "./translate";

const valuesOf = (values: Record<string, number | undefined>) =>
  Object.entries(values).map(([identifier, value]) => ({ identifier, value }));

// On the white lamp 9 of 1000 is 27 K above 2700, nearer to 2750, while 8 is 24 K and falls back
// to 2700. A colour's text is its brightness, but its swatch ignores it: the one at 50% is still
// full green. `2 ** 32` reads like a missing colour.
test.each([
  ["BrightValue", 333, "33%", undefined],
  ["BrightValue", undefined, "--", undefined],
  ["ColorTemperature", 8, "2700K", undefined],
  ["ColorTemperature", 9, "2750K", undefined],
  ["ColorTemperature", 1000, "5700K", undefined],
  ["AbsCtValue", 6500, "6500K", undefined],
  ["CurtainPosition", 0, "0%", undefined],
  ["PowerSwitch", 2, "开", undefined],
  ["PowerSwitch", 0, "关", undefined],
  ["ColorHSV", 2634340, "100%", "#ffd47f"],
  ["ColorHSV", 7889970, "50%", "#00ff00"],
  ["ColorHSV", undefined, "0%", "#ffffff"],
  ["ColorHSV", 2 ** 32, "0%", "#ffffff"],
  ["FlipAngle", 90, undefined, undefined],
])("%s of %s reads %s", (identifier, value, text, swatch) => {
  const display = translateValueName({ identifier, value });
  expect([display?.value, display?.bg]).toEqual([text, swatch]);
});

// `staticScene` looks for the entry and not its value, so a brightness of 0 hides the switch too.
// A colour doesn't hide it.
test("the switch has a tile only where there is no brightness", () => {
  const shown = (values: Record<string, number>) => staticScene(valuesOf(values)).map(({ identifier }) => identifier);
  expect(shown({ PowerSwitch: 1, BrightValue: 0, AbsCtValue: 3000 })).toEqual(["BrightValue", "AbsCtValue"]);
  expect(shown({ PowerSwitch: 1, ColorHSV: 0 })).toEqual(["PowerSwitch", "ColorHSV"]);
});

const FADE_IN = { BrightValue: 500, ColorTemperature: 4000, Gradual: 3 };
const segment = (functionName: string, values: Record<string, number | undefined>, virtualDeviceType = "light") => {
  const record: LightEffectFunction = { functionName, functionDesc: "说明", deviceThingProperties: valuesOf(values) };
  return translateValueDyName({ virtualDeviceId: 1, virtualDeviceType }, record);
};

// The text starts with the brightness, but the controls start with the ring. A value of 0 counts
// as present; one missing value turns the whole segment into its description, with no controls.
test.each([
  ["GradientType_On", FADE_IN, "50%,4000K,3秒", ["色温", "亮度", "缓亮"]],
  ["GradientType_Off", { Gradual: 0 }, "0秒", ["缓灭"]],
  ["Curtain_On", { CurtainPosition: 40 }, "40%", ["开合度"]],
  ["setProperties", { PowerSwitch: 0 }, "关", ["状态"]],
  ["GradientType_On", { ...FADE_IN, Gradual: undefined }, "说明", []],
  ["Breathing", FADE_IN, "说明", []],
])("the segment %s with %j reads %s", (name, values, text, titles) => {
  const { value, canEdit, editParam } = segment(name, values);
  expect([value, canEdit, editParam.map(({ title }) => title)]).toEqual([text, titles.length > 0, titles]);
});

/**
 * The ring is the first control of a colour or a colour temperature, also where the value is
 * missing. An unknown identifier would throw here.
 */
const ringOf = (identifier: string, value?: number) => faceOf(translateValueName({ identifier, value })!.editParam[0]!);
const around = (face: ReturnType<typeof faceOf>, ...angles: number[]) =>
  angles.map((angle) => face.choose({ angle, depth: 0.5 }).value);

// A static temperature answers on the device's scale, a fade-in in kelvin. At 90 degrees the wide
// range gives 1800 + 0.5 * 10200 = 6900.
test("the white ring runs from the top to the bottom on both sides, over the range of its slot", () => {
  const fadeIn = (type: string) => faceOf(segment("GradientType_On", FADE_IN, type).editParam[0]!);
  expect(around(ringOf("ColorTemperature", 0), 0, 90, 180, 270)).toEqual([0, 500, 1000, 500]);
  expect(around(fadeIn("rgb_light"), 0, 90, 180)).toEqual([1800, 6900, 12000]);
  expect(around(fadeIn("rgb_light_replace"), 0, 90, 180)).toEqual([2700, 4200, 5700]);
});

// Raw 9 is shown as 2750 K, and 50 / 3000 on the device's scale is 17, so it doesn't come back as
// 9. 4321 is kelvin already and isn't rounded to a step.
test("an untouched ring hands back what it shows, and nothing where there was no value", () => {
  const untouched = [9, 333, undefined].map((raw) => ringOf("ColorTemperature", raw).start.value);
  expect([...untouched, ringOf("AbsCtValue", 4321).start.value]).toEqual([17, 333, undefined, 4321]);
});

test("a finger reaches every 50 K, and every hue but three", () => {
  const reached = (face: ReturnType<typeof faceOf>) =>
    new Set(Array.from({ length: 3600 }, (_, i) => face.choose({ angle: i / 10, depth: 1 }).number));
  const hues = reached(ringOf("ColorHSV"));
  // One hue step is 0.0028 * 360 = 1.008 degrees: step 62 gives 62.496 and step 63 gives 63.504,
  // which round to 62 and 64 and skip 63.
  expect(Array.from({ length: 361 }, (_, hue) => hue).filter((hue) => !hues.has(hue))).toEqual([63, 189, 315]);
  // Both ends count: 3000 / 50 + 1 = 61 and 10200 / 50 + 1 = 205.
  expect([reached(ringOf("ColorTemperature")).size, reached(ringOf("AbsCtValue")).size]).toEqual([61, 205]);
});
