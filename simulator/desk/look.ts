import { type ColorStops, colorAt } from "../../modules/base/util/color";
import type { Device } from "../home/Device";

/** Stronger than real light, so that the difference shows in a small picture. */
const WHITES: ColorStops = ["#ff9d3c", "#ffd685", "#8ec5ff"];

/** On/off properties of a device and its elements. */
export const powerIds = ({ properties }: Device) =>
  [...properties.keys()].filter((id) => /^PowerSwitch(_\d+)?$/.test(id));

const ALARM = "#ff5340";

const isAlarmed = ({ properties, product }: Device) =>
  [...properties].some(([id, value]) => value === 1 && product.describe?.({ [id]: value })?.isAlarm);

/** How far a device is on, up or open, 0 to 1. */
export function level(device: Device): number {
  const read = (id: string) => device.properties.get(id);
  if (!device.hasPower) return 0;
  if (isAlarmed(device)) return 1;
  if (read("CurtainPosition") !== undefined) return Number(read("CurtainPosition")) / 100;
  if (!powerIds(device).some((id) => read(id) === 1)) return 0;
  const bright = read("BrightValue") ?? read("BrightValue_1");
  return bright === undefined ? 1 : 0.35 + (0.65 * Number(bright)) / 1000;
}

/** The colour in which a lamp shines, or an alarm; nothing else does. */
export function light(device: Device): string | undefined {
  const { properties } = device;
  if (isAlarmed(device)) return ALARM;
  const packed = properties.get("ColorHSV");
  if (properties.get("ColorMode") === 1 && packed !== undefined) {
    const [hue, saturation] = [Number(packed) >> 16, (Number(packed) >> 8) & 255];
    return `hsl(${hue} 100% ${100 - saturation / 2}%)`;
  }
  const temperature = properties.get("ColorTemperature") ?? properties.get("ColorTemperature_1");
  return temperature === undefined ? undefined : colorAt(WHITES, Number(temperature) / 1000);
}

/** Why the phone can't reach it, if it can't. */
export function trouble(device: Device): "unplugged" | "off the cloud" | "out of range" | "asleep" | undefined {
  if (!device.hasPower) return "unplugged";
  const isNew = device.home.world.newcomer(device.deviceName) !== undefined;
  if (!isNew && !device.canBeReachedByCloud) return "off the cloud";
  if (!device.inRange) return "out of range";
  return device.awake ? undefined : "asleep";
}
