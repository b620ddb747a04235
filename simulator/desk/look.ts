import type { Device } from "../home/Device";
import { lightOf } from "../home/light";

/** On/off properties of a device and its elements. */
export const powerIds = ({ properties }: Device) =>
  [...properties.keys()].filter((id) => /^PowerSwitch(_\d+)?$/.test(id));

const ALARM = "#ff5340";

const isAlarmed = ({ properties, product }: Device) =>
  [...properties].some(([id, value]) => value === 1 && product.describe?.({ [id]: value })?.isAlarm);

/** How far a device is on or turned up, 0 to 1. */
export function level(device: Device): number {
  const { hasPower, properties } = device;
  if (!hasPower) return 0;
  if (isAlarmed(device)) return 1;
  const { brightness = 1 } = lightOf(device) ?? {};
  // a lamp turned low is still plainly on
  return brightness > 0 && powerIds(device).some((id) => properties.get(id) === 1) ? 0.35 + 0.65 * brightness : 0;
}

/** The colour in which a lamp shines, or an alarm; nothing else does. */
export const light = (device: Device) => (isAlarmed(device) ? ALARM : lightOf(device)?.color);

/** Why the phone can't reach it, if it can't. */
export function trouble(device: Device): "unplugged" | "off the cloud" | "out of range" | "asleep" | undefined {
  if (!device.hasPower) return "unplugged";
  const isNew = device.home.world.newcomer(device.deviceName) !== undefined;
  if (!isNew && !device.canBeReachedByCloud) return "off the cloud";
  if (!device.inRange) return "out of range";
  return device.awake ? undefined : "asleep";
}

/** The app has asked it to show itself. */
export const isFound = ({ properties }: Device) =>
  [...properties].some(([id, value]) => id.startsWith("TestMode") && value !== 0);
