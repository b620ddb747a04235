/*
 * Lays a scheme's segments on the groups of a template and plays them on the lamps over time.
 * playEffect sets a timer for each segment; when it fires, the player for that segment's function
 * name works on each lamp of the group, and queues its further steps through the function it is
 * handed. The timers are kept per home, which is how stopEffect can cancel what is still to come.
 */
import { clamp } from "es-toolkit/math/clamp";
import type { LightEffectFunction, VirtualDeviceAction } from "../../../modules/base/cloud/api/lightBox";
import { suffixOf } from "../../../modules/base/util/elements";
import { hsvTo16StringToInt, int10ToHsv } from "../../../modules/kit/light/hsv";
import { color_absToPer, color_perToDevice } from "../../../modules/kit/light/scales";
import { setTimeout } from "../../timers";
import type { Home } from "../Home";
import { templateOf } from "../LightTemplates";
import type { DeviceElement } from "../MeshGroups";
import { USUAL_WHITES } from "../products/lamp";
import type { Scheme } from "./schemes";
import { type SegmentKind, segmentsOf, type Values } from "./slots";

/** What a large screen plays: segments for each group of a template. */
export interface LightEffect {
  templateId: string;
  largeScreenIotId: string;
  slots: VirtualDeviceAction[];
}

/** A scheme's segments, laid on the groups of a template. */
export const effectSlots = (scheme: Scheme, home: Home, templateId: unknown): VirtualDeviceAction[] =>
  (templateOf(home, templateId) ?? []).map(({ id, name, type }) => ({
    virtualDeviceId: id,
    virtualDeviceName: name,
    virtualDeviceType: type,
    deviceFunctions: segmentsOf(scheme, type),
  }));

type Later = (seconds: number, work: () => void) => void;

/** A lamp takes what it knows; one that is out of reach misses it. */
function write({ device, elementId }: DeviceElement, values: Values): void {
  const own = Object.entries(values).map(([name, value]) => [name + suffixOf(elementId), value] as const);
  // Leaves out values that are undefined and properties that the device lacks, so one set of
  // values can go to lamps of different types.
  const known = own.filter(([name, value]) => value !== undefined && device.properties.has(name));
  if (device.canBeReachedByCloud && known.length > 0) device.write(Object.fromEntries(known));
}

const read = ({ device, elementId }: DeviceElement, name: string) =>
  Number(device.properties.get(name + suffixOf(elementId)) ?? 0);

/**
 * Undefined means white light, also for a lamp without a ColorMode, since read gives 0 for what is
 * missing.
 */
const colourOf = (lamp: DeviceElement) => (read(lamp, "ColorMode") ? int10ToHsv(read(lamp, "ColorHSV")) : undefined);

/** From 0 to 1000, also in colour. */
const brightnessOf = (lamp: DeviceElement) =>
  read(lamp, "PowerSwitch") * (colourOf(lamp) ? colourOf(lamp)!.v * 10 : read(lamp, "BrightValue"));

/**
 * In colour the brightness sits in v, from 0 to 100, so 640 becomes 64 while hue and saturation
 * stay. The mode is read again at each step of a fade.
 */
function dim(lamp: DeviceElement, BrightValue: number): void {
  const colour = colourOf(lamp);
  const v = Math.round(BrightValue / 10);
  write(lamp, colour ? { ColorHSV: hsvTo16StringToInt({ ...colour, v }) } : { BrightValue });
}

/** In steps of a second. */
function fade(lamp: DeviceElement, from: number, to: number, seconds: number, later: Later): void {
  // From 200 to 800 in 3 seconds this sets 200 at once, then 400, 600 and 800. With 0 seconds it
  // goes straight to the target and the loop doesn't run.
  dim(lamp, seconds > 0 ? from : to);
  for (let i = 1; i <= seconds; i++) later(i, () => dim(lamp, Math.round(from + ((to - from) * i) / seconds)));
}

/**
 * Limits missing from the product's record fall back to the usual ones, and a kelvin beyond the
 * range is held at its nearest end.
 */
function whiteOf({ device }: DeviceElement, kelvin: number): number {
  const { cctLowerLimit = USUAL_WHITES.lower, cctUpperLimit = USUAL_WHITES.upper } =
    device.product.record?.properties ?? {};
  const range = { lower: Number(cctLowerLimit), upper: Number(cctUpperLimit) };
  return color_perToDevice(clamp(color_absToPer(kelvin, range), 0, 1));
}

const PLAYERS: Record<SegmentKind, (lamp: DeviceElement, values: Values, later: Later) => void> = {
  setProperties: write,
  Curtain_On: write,
  GradientType_On(lamp, { BrightValue = 0, ColorTemperature = 0, Gradual = 0, Hue, Saturation: s = 0 }, later) {
    // Must be read before PowerSwitch is written: a lamp that is off counts as 0 and fades in from
    // dark, but once switched on it would count with its stored brightness.
    const from = brightnessOf(lamp);
    if (Hue !== undefined && lamp.device.properties.has("ColorHSV"))
      write(lamp, { PowerSwitch: 1, ColorHSV: hsvTo16StringToInt({ h: Hue, s, v: 0 }) });
    else write(lamp, { PowerSwitch: 1, ColorTemperature: whiteOf(lamp, ColorTemperature) });
    fade(lamp, from, BrightValue, Gradual, later);
  },
  GradientType_Off(lamp, { Gradual = 0 }, later) {
    // Fades to 10 and not to 0, so a lamp that is then switched off keeps a small brightness, in
    // colour v = 1.
    fade(lamp, brightnessOf(lamp), 10, Gradual, later);
    later(Gradual, () => write(lamp, { PowerSwitch: 0 }));
  },
  Breathing(lamp, _, later) {
    // Read once, so that the halves don't build on each other: 600 goes 300, 600, 300, 600 and
    // ends where it began.
    const full = brightnessOf(lamp);
    for (const second of [0, 1, 2, 3]) later(second, () => dim(lamp, second % 2 ? full : Math.round(full / 2)));
  },
};

/** A home plays one effect at a time. */
const playing = new WeakMap<Home, { effect: LightEffect; timers: ReturnType<typeof setTimeout>[] }>();

/**
 * Without an effect this stops whatever plays. With one it acts only if that very object is
 * playing, so a late stop for an earlier effect leaves its successor alone.
 */
export function stopEffect(home: Home, effect = playing.get(home)?.effect): void {
  const now = playing.get(home);
  if (now && now.effect === effect) now.timers.forEach(clearTimeout);
}

export function playEffect(home: Home, effect: LightEffect): void {
  stopEffect(home);
  const timers: ReturnType<typeof setTimeout>[] = [];
  playing.set(home, { effect, timers });
  // Steps that a player queues later also land in this array, so one stop catches them too.
  const after: Later = (seconds, work) => void timers.push(setTimeout(work, seconds * 1000));

  for (const { virtualDeviceId, deviceFunctions = [] } of effect.slots) {
    // a fade that is longer than its segment gives way to the next segment
    let current: LightEffectFunction;
    for (const segment of deviceFunctions)
      after(segment.startTime ?? 0, () => {
        current = segment;
        const values = Object.fromEntries((segment.deviceThingProperties ?? []).map((p) => [p.identifier, p.value]));
        // The comparison is made when the step fires, not when it is queued; by then another
        // segment of the same group may have taken over.
        const later: Later = (seconds, work) => after(seconds, () => current === segment && work());
        // Template and members are looked up anew as each segment starts, so a lamp that has
        // joined or left the group since the effect began is taken into account.
        for (const lamp of templateOf(home, effect.templateId)?.find(({ id }) => id === virtualDeviceId)?.members ?? [])
          PLAYERS[segment.functionName as SegmentKind](lamp, values, later);
      });
  }
}
