/*
 * Pins down the arithmetic behind the light controls without rendering anything: slider fractions
 * to percent, kelvin and lamp values, colours to their packed forms, and the choice of the mode
 * that matches the present light.
 */
import { hsvTo16String, hsvTo16StringToInt, int10ToHsv, string16ToHsv } from "./hsv";
import { type BuiltInMode, type CustomModal, modeOf } from "./modes";
import {
  color_absToPer,
  color_perToControl,
  color_perToDevice,
  controlColorToPer,
  getColorStep,
  high_perToNum,
  hToProgress,
  light_deviceToPer,
  light_Min,
  light_perToDevice,
  perToNum,
  sliderColor,
} from "./scales";

const range = { lower: 2700, upper: 5700 };
/**
 * Both ends are alike, so the span is 0 K: the conversions must give 0 here, not the NaN or
 * infinity of a division by zero.
 */
const oneWhite = { lower: 3000, upper: 3000 };

// 0.517 of the 3000 K span is 4251 K, hence 4300 in hundreds and 4250 in fifties. 6000 K gives
// 3300 / 3000 = 1.1, so nothing is clamped. A quarter turn of the wheel gives 493, not 500,
// because it lands on 29 steps of 0.017.
test.each([
  ["halves go up", light_perToDevice(0.0015), 2],
  ["", light_perToDevice(0.9995), 1000],
  ["", light_deviceToPer(1), 0.001],
  ["", perToNum(0.125), 13],
  ["", high_perToNum(0.125), 12.5],
  ["no slider goes below 1 %", light_Min(0.005), 0.01],
  ["a light mode does", light_Min(0.005, false), 0.005],
  ["kelvin in whole hundreds", color_perToControl(0.517, { ...range, step: 100 }), 4300],
  ["in fifties", color_perToControl(0.517, { ...range, step: 50 }), 4250],
  ["half a step goes up", color_perToControl(0.0083, { ...range, step: 50 }), 2750],
  ["0 K is no light", controlColorToPer(0, range), 0],
  ["beyond the range", color_absToPer(6000, range), 1.1],
  ["one white only", color_absToPer(4000, oneWhite), 0],
  ["50 K on the wheel", sliderColor(range), 0.017],
  ["50 K on an arc", getColorStep({ lower: 3000, upper: 5700 }), 0.01852],
  ["the top of the wheel is warm", [0, 1, 359, 360].map((hue) => hToProgress(hue, range)), [0, 0, 0, 0]],
  ["its bottom cold", hToProgress(180, range), 1],
  ["both sides are alike", [90, 270].map((hue) => color_perToDevice(hToProgress(hue, range))), [493, 493]],
  ["", hToProgress(90, oneWhite), 0],
])("light scales: %s", (_rule, result, expected) => {
  expect(result).toEqual(expected);
});

// 300 is 012c, 100 is 64 and 50 is 32 in hexadecimal; as a number that is 300 × 65536 + 100 × 256
// + 50 = 19,686,450.
test("a colour is one number to the lamp and eight digits to the cloud; what is no colour reads as none", () => {
  const color = { h: 300, s: 100, v: 50 };
  expect([hsvTo16String(color), hsvTo16StringToInt(color)]).toEqual(["012c6432", 19_686_450]);
  expect([int10ToHsv(19_686_450), string16ToHsv("012C6432")]).toEqual([color, color]);
  // Only the form is checked, not the ranges: the largest 32-bit number still reads as a colour,
  // with hue 65,535.
  expect([int10ToHsv(0), int10ToHsv(2 ** 32 - 1)]).toEqual([
    { h: 0, s: 0, v: 0 },
    { h: 65_535, s: 255, v: 255 },
  ]);
  // 2 ** 32 needs nine digits, the next text has seven, and the last holds letters that aren't
  // hexadecimal.
  expect([int10ToHsv(2 ** 32), string16ToHsv("12c6432"), string16ToHsv("012c64zz")]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

describe("the light mode that shines now", () => {
  const builtIn = (lightModeId: number, kelvin: number, brightness: number) =>
    ({
      lightModeId,
      details: { ColorTemperature: { value: kelvin }, BrightValue: { value: brightness } },
    }) as BuiltInMode;
  const saved = (id: number, light: Partial<CustomModal>) => ({ id, ...light }) as CustomModal;
  // Mode 11 holds 0 K and brightness 0, yet the rows expect it for the warmest white at 0.01, and
  // no longer at 0.02.
  const own = [builtIn(1, 4200, 0.5), builtIn(11, 0, 0)];
  // Saved modes keep their numbers as text; 00786407 is hue 120, saturation 100, value 7. A value
  // of 8 finds no mode, even with `nearly`.
  const users = [saved(21, { colorTemperature: "3500", brightness: "0.8" }), saved(22, { rgbValue: "00786407" })];
  const nearly = (kelvin: number, brightness: number) => kelvin <= 50 && brightness <= 0.01;
  const exactly = (kelvin: number, brightness: number) => kelvin === 0 && brightness < 0.01;
  const white = (kelvin: number, brightness: number, isWarmest = false) => ({ kelvin, brightness, isWarmest });

  test.each([
    [white(4200, 0.51), nearly, 1],
    [white(4200, 0.51), exactly, undefined],
    [white(4250, 0.5), nearly, 1],
    [white(4250, 0.5), exactly, undefined],
    [white(4200, 0.52), nearly, undefined],
    [white(2700, 0.01, true), exactly, 11],
    [white(2700, 0.02, true), nearly, undefined],
    [white(3500, 0.8), exactly, 21],
    [{ h: 120, s: 100, v: 7 }, nearly, 22],
    [{ h: 120, s: 100, v: 8 }, nearly, undefined],
  ])("%o", (light, isAlike, id) => {
    expect(modeOf(light, own, users, isAlike)).toBe(id);
  });
});
