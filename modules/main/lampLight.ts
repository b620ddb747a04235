import type { ThingPropertyMap } from "../base/host/types";
import type { RoomLightDevice } from "./cloud";

// The brightness of a lamp in a room's list: 0 to 1000 for the device, 0 to 1 for its slider

export function brightValueToPer(brightness: number): number {
  if (brightness <= 0) return 0;
  return brightness < 10 ? 0.01 : Number((brightness / 1000).toFixed(2));
}

/** A lamp that is on shines with 10 at least. */
export const perValueToBright = (progress: number) => Math.trunc(progress * 990) + 10;

const BRIGHTNESS = ["BrightValue", "BrightValue_1", "BrightValue_2"];

/** The properties that set the brightness of the whole lamp; the first tells it. */
function identifiersOf({ product }: RoomLightDevice): string[] {
  if (product?.skipConfig === "QvKelvo") return ["BrightValue_1"];
  if (product?.skipConfig === "WiFiLampMainSub") return ["BrightValue_1", "BrightValue_2"];
  return ["BrightValue"];
}

/** Where the lamp's slider stands; 0 while the lamp is off. */
export function progressOf(lamp: RoomLightDevice): number {
  const read = (identifier: string) => Number(lamp.property[identifier]?.value ?? 0);
  return read(lamp.elementIdentifier) === 0 ? 0 : brightValueToPer(read(identifiersOf(lamp)[0]!));
}

/** What to write to the lamp, in this order. */
export function commandsFor(lamp: RoomLightDevice, brightness: number): ThingPropertyMap[] {
  if (brightness === 0) return [{ [lamp.elementIdentifier]: 0 }];
  const light = identifiersOf(lamp).map((identifier) => [identifier, brightness]);
  return [{ [lamp.elementIdentifier]: 1 }, Object.fromEntries(light)];
}

export const switched = (lamp: RoomLightDevice, status: 0 | 1): RoomLightDevice => ({
  ...lamp,
  property: { ...lamp.property, [lamp.elementIdentifier]: { value: status } },
});

/** The lamp as it is after the commands for that brightness. */
export function dimmed(lamp: RoomLightDevice, brightness: number): RoomLightDevice {
  const held = BRIGHTNESS.filter((identifier) => lamp.property[identifier]);
  const light = Object.fromEntries(held.map((identifier) => [identifier, { value: brightness }]));
  return switched({ ...lamp, property: { ...lamp.property, ...light } }, brightness === 0 ? 0 : 1);
}
