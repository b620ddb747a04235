/*
 * Checks how a room's lamp brightness is turned into a slider position and back, and which
 * properties are read and written for each kind of lamp.
 */
import type { RoomLightDevice } from "./cloud";
import { brightValueToPer, commandsFor, dimmed, perValueToBright, progressOf } from "./lampLight";

// Anything from 1 to 9 still shows as 0.01, so that a shining lamp never looks switched off.
test.each([
  [-1, 0],
  [0, 0],
  [1, 0.01],
  [9, 0.01],
  [10, 0.01],
  [500, 0.5],
  [1000, 1],
])("a lamp at %d has its slider at %d", (brightness, progress) => {
  expect(brightValueToPer(brightness)).toBe(progress);
});

// Not the exact inverse of the table above: 0.5 gives trunc(495) + 10 = 505, though 500 is what
// shows as 0.5.
test.each([
  [0, 10],
  [0.01, 19],
  [0.5, 505],
  [1, 1000],
])("a slider at %d means %d to the lamp", (progress, brightness) => {
  expect(perValueToBright(progress)).toBe(brightness);
});

const lamp = (skipConfig: string, values: Record<string, number>): RoomLightDevice => ({
  iotId: "1",
  nickName: "灯",
  status: "ONLINE",
  elementIdentifier: "PowerSwitch",
  property: Object.fromEntries(Object.entries(values).map(([identifier, value]) => [identifier, { value }])),
  product: { skipConfig },
});

// A switched-off lamp and one without a brightness both stand at 0. The QvKelvo reads 400 and
// ignores the 800 beside it; the WiFiLampMainSub reads its first value but writes both.
test.each([
  ["SingleLamp", { PowerSwitch: 1, BrightValue: 800 }, 0.8, { BrightValue: 300 }],
  ["SingleLamp", { PowerSwitch: 0, BrightValue: 800 }, 0, { BrightValue: 300 }],
  ["SingleLamp", { PowerSwitch: 1 }, 0, { BrightValue: 300 }],
  ["QvKelvo", { PowerSwitch: 1, BrightValue_1: 400, BrightValue: 800 }, 0.4, { BrightValue_1: 300 }],
  ["WiFiLampMainSub", { PowerSwitch: 1, BrightValue_1: 400 }, 0.4, { BrightValue_1: 300, BrightValue_2: 300 }],
])("a %s with %j has its slider at %d, and is dimmed by %j", (skipConfig, values, progress, command) => {
  const device = lamp(skipConfig, values);
  expect(progressOf(device)).toBe(progress);
  expect(commandsFor(device, 300)).toEqual([{ PowerSwitch: 1 }, command]);
  expect(commandsFor(device, 0)).toEqual([{ PowerSwitch: 0 }]);
});

// Dimming to 0 also sets the held brightness to 0 here, whereas the commands for 0 only switch the
// lamp off.
test("a dimmed lamp has no properties that it hadn't before", () => {
  const before = lamp("QvKelvo", { PowerSwitch: 0, BrightValue_1: 400, ColorTemperature: 3000 });
  expect(dimmed(before, 300)).toEqual(lamp("QvKelvo", { PowerSwitch: 1, BrightValue_1: 300, ColorTemperature: 3000 }));
  expect(dimmed(before, 0)).toEqual(lamp("QvKelvo", { PowerSwitch: 0, BrightValue_1: 0, ColorTemperature: 3000 }));
});
