import type { Device, PermissionSet, PermissionStatus } from "./types";

/** Stands in for the phone in the browser and in tests, which read and set it. */
export const simulated = {
  permissions: {
    location: "granted",
    bluetooth: "granted",
    photos: "granted",
    microphone: "granted",
    camera: "granted",
  } as Record<PermissionSet, PermissionStatus>,
  android: { release: 14, apiLevel: 34 },
  clipboard: "",
  /** The addresses handed to other apps; none is followed. */
  opened: [] as string[],
};

export const device: Device = {
  checkPermissions: (set) => Promise.resolve({ [set]: simulated.permissions[set] }),
  /** The user says yes, unless the permission is blocked. */
  requestPermissions(set) {
    if (simulated.permissions[set] === "denied") simulated.permissions[set] = "granted";
    return device.checkPermissions(set);
  },
  androidVersion: () => simulated.android,
  copy: (text) => {
    simulated.clipboard = text;
  },
  openAddress: (address) => {
    simulated.opened.push(address);
  },
};
