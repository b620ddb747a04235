/*
 * Simulates a controller whose track lights hang on numbered loops. Properties carry a suffix for
 * the whole or for one loop, and a value for the whole is copied to every loop. A command first
 * turns light modes into brightness and warmth and then spreads them; the reaction derives the
 * whole's switch from its loops. The services hand the work on individual lights to the device's
 * bus and wrap the outcome in a status code.
 */
import type { ThingPropertyMap } from "../../../modules/base/host/types";
import { color_perToDevice, controlColorToPer, light_perToDevice } from "../../../modules/kit/light/scales";
import { KELVIN_RANGE } from "../../../modules/kit/trackLight/loops";
import { type BusLight, busOf, LOOP_NUMBERS, loopsOf } from "../Bus";
import type { Device } from "../Device";
import { onOff, type Product, showItself } from "../Product";
import { modesOf } from "./lamp";

/** Suffix 1 is the whole controller, loop n has suffix n + 1. */
const SUFFIXES = [1, ...LOOP_NUMBERS.map((loopNum) => loopNum + 1)];
/**
 * Repeated for each suffix, as in BrightValue_1 or BrightValue_2.
 */
const LIGHT = { PowerSwitch: 1, TestMode: 0, BrightValue: 700, ColorTemperature: 400, Lighting: 0 };
/**
 * Exist once for the controller, without a suffix, and are what a recovery puts back.
 */
const SETTINGS = { OnRampTime: 2000, OffRampTime: 2000, PowerDownSave: 1, PowerSwitchSave: 1, RecoveryMode: 0 };

/**
 * Success is 0 and failure 1, the reverse of the boolean.
 */
const status = (isDone: boolean) => ({ StatusCode: isDone ? 0 : 1 });

/** A controller of track lights on ten loops. */
export const trackLight: Product = {
  name: "磁吸轨道灯",
  model: "TL-48V",
  productKey: "a1TrackLight",
  globalProductId: "181",
  bundle: "QvKelvo",
  netType: "mesh",
  part: "lamp",
  elements: ["PowerSwitch_1"],
  properties: {
    ...Object.fromEntries(
      SUFFIXES.flatMap((suffix) => Object.entries(LIGHT).map(([name, value]) => [`${name}_${suffix}`, value])),
    ),
    ...SETTINGS,
    // how many lights hang on each loop; the first entry stands for none
    TrackLightLoopNum: [0, 3, 0, 2, 0, 0, 0, 0, 0, 0, 0],
  },
  record: { properties: { cctLowerLimit: KELVIN_RANGE.lower, cctUpperLimit: KELVIN_RANGE.upper } },
  // Modes are resolved before the spreading, so Lighting_1 yields BrightValue_1 and
  // ColorTemperature_1, which then reach all loops. Values from a mode replace a brightness or
  // warmth written for the same suffix.
  command: (device, written) => toEveryLoop({ ...written, ...lightOfModes(device, written) }),
  react(device, written) {
    showItself(device, toEveryLoop(written));
    // the whole is on while any loop is
    const switches = loopsOf(device);
    // Reads the device's values after `showItself`, not just the written ones: switching one loop
    // off leaves PowerSwitch_1 at 1 while another loop is on.
    if (switches.some((name) => name in written))
      device.report({ PowerSwitch_1: switches.some((name) => device.properties.get(name) === 1) ? 1 : 0 });
    if (written.RecoveryMode !== 4) return;
    device.home.world.meshGroups.forget(device);
    // Resets only the general settings, including RecoveryMode to 0. The light values and the
    // number of lights on each loop stay.
    device.report(SETTINGS);
  },
  onClean(device) {
    device.savedLights.clear();
    // The saved lights are cleared in either case, but the recovery is written only when the cloud
    // can reach the controller. 4 is the value that `react` answers by leaving the mesh groups.
    if (device.canBeReachedByCloud) device.write({ RecoveryMode: 4 });
  },
  services: {
    TrackLightLoopNumReq: (device) => ({ ...status(true), LightNumInfo: busOf(device).counts }),
    TrackLightLoopInfo: (device, { LoopIndex }: { LoopIndex: number }) => busOf(device).recordOf(LoopIndex),
    TrackLightSearch: (device, light: BusLight) => status(busOf(device).search(light)),
    // The loop index is split off, so the bus receives just the light. The move must be awaited,
    // since a pending promise would count as true and report success.
    TrackLightLoopModify: async (device, { LoopIndex, ...light }: BusLight & { LoopIndex: number }) =>
      status(await busOf(device).move(light, LoopIndex)),
  },
  // The loop's record has no status of its own, so it is put under the service's name beside a
  // status of 0. The other services already include one.
  cloudOutput: (service, output) =>
    service === "TrackLightLoopInfo" ? { ...status(true), [service]: output } : output,
  pictures: onOff("track"),
};

/** What is meant for the whole goes to each loop too. */
const toEveryLoop = (values: ThingPropertyMap): ThingPropertyMap =>
  Object.fromEntries(
    Object.entries(values).flatMap(([identifier, value]) =>
      identifier.endsWith("_1")
        ? SUFFIXES.map((suffix) => [identifier.replace(/1$/, `${suffix}`), value])
        : [[identifier, value]],
    ),
  );

/** Brightness and warmth of the light modes among the written values. */
function lightOfModes(device: Device, written: ThingPropertyMap): ThingPropertyMap {
  const light: ThingPropertyMap = {};
  for (const suffix of SUFFIXES) {
    // Compared with undefined, so that a written 0 is looked up as a mode as well.
    const id = written[`Lighting_${suffix}`];
    if (id === undefined) continue;
    const mode = modesOf(KELVIN_RANGE).find(({ lightModeId }) => lightModeId === id);
    // Thrown while the command is still being worked out, so one unknown mode stops the whole
    // command, even if other suffixes were valid.
    if (!mode) throw new Error(`${device.nickName} has no light mode ${JSON.stringify(id)}`);
    const { BrightValue, ColorTemperature } = mode.details;
    light[`BrightValue_${suffix}`] = light_perToDevice(BrightValue.value);
    // The mode's kelvin is placed within the track light's range before it goes to the device's
    // scale; brightness is already a share and needs one step only.
    light[`ColorTemperature_${suffix}`] = color_perToDevice(controlColorToPer(ColorTemperature.value, KELVIN_RANGE));
  }
  return light;
}
