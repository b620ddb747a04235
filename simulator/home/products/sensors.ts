/*
 * Builds the sensors from a name, a picture, an id and their initial properties. The first
 * property becomes the element and decides whether there is a Trigger lever, and a battery
 * property makes the sensor a sleeping one. Pulling the lever flips that first property in a
 * report, and `describe` turns reported values into a line for the log.
 */
import type { ThingPropertyMap } from "../../../modules/base/host/types";
import type { Device } from "../Device";
import { type Product, still } from "../Product";

/** What the log says when a value is 0 and when it is 1, and whether that 1 is an alarm. */
const NEWS: Record<string, [off: string, on: string, isAlarm: boolean]> = {
  GasStatus: ["燃气浓度恢复正常", "检测到燃气泄漏", true],
  SmokeStatus: ["烟雾浓度恢复正常", "检测到烟雾", true],
  WatervolumeStatus: ["恢复无水状态", "检测到漏水", true],
  SoundLightSwitch: ["警报已解除", "触发警报", true],
  HumanActivity: ["无人移动", "有人移动", false],
  DoorStatus: ["门已关闭", "门已打开", false],
  DismantleStatus: ["设备已装回", "设备被拆下", true],
};

/**
 * Gives one line for a report: the first property with an entry in `NEWS` decides, and later ones
 * are not looked at. Without such a property the result is undefined.
 */
function describe(reported: ThingPropertyMap) {
  for (const [identifier, value] of Object.entries(reported)) {
    // The empty fallback leaves all three undefined for properties such as BatteryPercent, and the
    // loop goes on.
    const [off, on, isAlarm] = NEWS[identifier] ?? [];
    // Anything but 1 reads as the off text, and only the on text carries `isAlarm`. DoorStatus 1
    // gives "门已打开" with `isAlarm` false; DoorStatus 0 gives "门已关闭" alone.
    if (off && on) return value === 1 ? { content: on, isAlarm } : { content: off };
  }
  return undefined;
}

/** `globalProductId` tells the kinds apart; the first property is the element's own. */
function sensor(name: string, picture: string, globalProductId: string, properties: ThingPropertyMap): Product {
  // Relies on the order in which the properties are written down, and on there being at least one.
  // Putting BatteryPercent first would change the element and take away the lever.
  const own = Object.keys(properties)[0]!;
  // Reads the present value at each pull, so pulling twice brings the sensor back.
  const trigger = (device: Device) => device.report({ [own]: device.properties.get(own) === 1 ? 0 : 1 });
  return {
    name,
    model: `SE-${globalProductId}`,
    productKey: `a1Sensor${globalProductId}`,
    globalProductId,
    bundle: "Sensor",
    netType: "mesh",
    isLowPower: "BatteryPercent" in properties,
    elements: [own],
    properties,
    pictures: still(picture),
    describe,
    levers: own in NEWS ? [{ name: "Trigger", pull: trigger }] : [],
  };
}

/** Stops its noise for good: the simulated air is clean again. */
const silence = (property: string) => ({
  // Reports 0 for the measured property itself, so the log gets its line about the return to
  // normal.
  VocalRemove: (device: Device) => device.report({ [property]: 0 }),
});

export const gasSensor: Product = {
  ...sensor("燃气报警器", "sensor-gas", "61", { GasStatus: 0 }),
  services: silence("GasStatus"),
};
/**
 * Has no battery property, so it doesn't count as low power. Its lever flips SoundLightSwitch
 * only.
 */
export const siren = sensor("声光报警器", "siren", "62", { SoundLightSwitch: 0, VolumeLevel: 3, DismantleStatus: 0 });
export const waterSensor = sensor("水浸传感器", "sensor-water", "63", { WatervolumeStatus: 0, BatteryPercent: 91 });
export const smokeSensor: Product = {
  ...sensor("烟雾报警器", "sensor-smoke", "64", { SmokeStatus: 0, DismantleStatus: 0, BatteryPercent: 80 }),
  services: silence("SmokeStatus"),
};
/** A press is an event, not a property. */
export const sosButton: Product = {
  ...sensor("SOS按钮", "sensor-sos", "65", { BatteryPercent: 15 }),
  elements: ["SOS"],
  levers: [{ name: "Press", pull: (device) => device.raise("SOS", { StatusCode: 1 }) }],
};
export const motionSensor = sensor("人体传感器", "sensor-motion", "66", { HumanActivity: 0, BatteryPercent: 67 });
/**
 * Temperature has no entry in `NEWS`, so this sensor gets no Trigger lever.
 */
export const climateSensor = sensor("温湿度传感器", "sensor-climate", "67", {
  Temperature: 24.6,
  Humidity: 52,
  BatteryPercent: 74,
});
/**
 * The lever opens and closes the door; DismantleStatus has a log text but no lever.
 */
export const doorSensor = sensor("门磁传感器", "sensor-door", "68", {
  DoorStatus: 0,
  DismantleStatus: 0,
  BatteryPercent: 88,
});
