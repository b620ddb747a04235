import { action } from "mobx";
import { setTimeout } from "../timers";
import type { Device } from "./Device";

const AWAKE_MS = 60_000;

const timers = new WeakMap<Device, ReturnType<typeof setTimeout>>();

/** A person wakes a battery device, or a command keeps it awake: it falls asleep again a minute after the last of them. */
export const keepAwake = action((device: Device): void => {
  device.awake = true;
  clearTimeout(timers.get(device));
  const fallAsleep = action(() => void (device.awake = false));
  timers.set(device, setTimeout(fallAsleep, AWAKE_MS));
});

export const WAKE_LEVER = { name: "Wake it", pull: keepAwake };
