import { type CommandTarget, callService } from "../base/store/command";
import { refuse } from "../base/util/Outcome";

// What the controller understands. Brightness and colour temperature go from 0 to 1000, fades count milliseconds.

/** Properties that each loop has. Their identifiers end in its suffix. */
export type LoopProperty = "PowerSwitch" | "BrightValue" | "ColorTemperature" | "Lighting";

/** Properties of the controller as a whole. Both memories are on at 1. */
export const SETTINGS = ["OnRampTime", "OffRampTime", "PowerDownSave", "PowerSwitchSave"] as const;
export type Setting = (typeof SETTINGS)[number];

/** Suffix 1 is the whole controller, so loop n has suffix n + 1. */
export const loopSuffix = (loopNum: number): number => loopNum + 1;
export const identifierOf = (property: LoopProperty, suffix: number): string => `${property}_${suffix}`;
/** Under it the cloud keeps the light modes of a loop. */
export const elementOf = (suffix: number): string => identifierOf("PowerSwitch", suffix);

export const TrackLightLoopEvent = "TrackLightLoopEvent";
export const LOOP_EVENT = { changed: [0, 1], tooManyLights: 2 };

interface Output {
  /** 0 when done. */
  StatusCode?: number | string;
}

/** An answer without readable output counts as done. Over the mesh an output need not carry a status at all. */
export function isServiceOk(output: Output | undefined, isLinked = false): boolean {
  if (!output || (isLinked && output.StatusCode === undefined)) return true;
  return parseInt(String(output.StatusCode), 10) === 0;
}

/** Calls a service, and throws unless it was done. Nothing is sent to a controller that neither transport reaches. */
export async function askController<Fields extends object>(
  device: CommandTarget & { isOnline: boolean },
  service: "TrackLightLoopInfo" | "TrackLightSearch" | "TrackLightLoopModify",
  args: Record<string, number>,
): Promise<Fields | undefined> {
  if (!device.isLinked && !device.isOnline) refuse();
  const { ok, value } = await callService<Fields & Output>(device, service, args);
  return ok && isServiceOk(value, device.isLinked) ? value : refuse();
}
