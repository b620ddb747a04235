import { runInAction } from "mobx";
import { setTimeout } from "../timers";
import type { Device } from "./Device";

/** What becomes of a device's next upgrade: one that is silent never tells anything again. */
export const UPGRADE_COURSES = ["succeeds", "fails", "silent"] as const;
export type UpgradeCourse = (typeof UPGRADE_COURSES)[number];

const STEP_MS = 300;
const STEP = 10;
const BREAKS_AT = 60;

/**
 * New firmware on its way to a device, by either transport. Tells each percentage, and in the end whether the device has it.
 * Returns what calls it off.
 */
export function upgrade(
  device: Device,
  version: string,
  isReached: () => boolean,
  report: (percent: number, isDone?: boolean) => void,
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const set = (percent: number | undefined) => runInAction(() => (device.upgradePercent = percent));
  const step = (percent: number) => {
    if (device.whenUpgraded === "silent") return;
    const breaks = !isReached() || (device.whenUpgraded === "fails" && percent >= BREAKS_AT);
    if (breaks || percent > 100) {
      set(undefined);
      if (!breaks && !device.home.world.firmware.isForSideModule(device, version)) device.takeFirmware(version);
      return report(Math.min(percent, 100), !breaks);
    }
    set(percent);
    report(percent);
    timer = setTimeout(() => step(percent + STEP), STEP_MS);
  };
  set(0);
  timer = setTimeout(() => step(0), STEP_MS);
  return () => {
    clearTimeout(timer);
    set(undefined);
  };
}
