import type { LivePlayerEvent } from "../host/livePlayer";
import type { PermissionSet, PermissionStatus, Phone } from "./types";

/** Who answers for the system's permissions. */
interface Permissions {
  status(set: PermissionSet): PermissionStatus;
  /** Lets the user decide. */
  ask(set: PermissionSet): Promise<void>;
}

/** Who stands in for one mounted video view of the host. */
export interface SimulatedVideo {
  /** What it shows now; observable. */
  readonly frame?: { picture: string; caption: string };
  /** A command, or a question with its answer. */
  run(name: string, values: unknown[]): unknown;
  remove(): void;
}

/** Stands in for the phone in the browser and in tests. The simulated phone brings its own permissions. */
export const simulated = {
  permissions: { status: () => "granted", ask: () => Promise.resolve() } as Permissions,
  android: { release: 14, apiLevel: 34 },
  isConnected: (): boolean => true,
  isOnWifi: (): boolean => true,
  networkListeners: new Set<() => void>(),
  pickPicture: (() => Promise.reject(new Error("No phone, no pictures"))) as Phone["pickPicture"],
  saveToAlbum: (() => Promise.reject(new Error("No phone, no album"))) as Phone["saveToAlbum"],
  mountVideo: (_tell: (event: LivePlayerEvent) => void): SimulatedVideo | undefined => undefined,
  clipboard: "",
  /** The addresses handed to other apps. */
  opened: [] as string[],
  /** False: there is no app for them. */
  servesAddresses: true,
  /** Stands in for those apps. */
  followAddress: (_address: string) => {},
};

export const phone: Phone = {
  checkPermissions: (set) => Promise.resolve({ [set]: simulated.permissions.status(set) }),
  async requestPermissions(set) {
    await simulated.permissions.ask(set);
    return phone.checkPermissions(set);
  },
  androidVersion: () => simulated.android,
  isOnWifi: async () => simulated.isOnWifi(),
  onNetworkChange: (listener) => {
    const report = () => listener(simulated.isConnected());
    simulated.networkListeners.add(report);
    report();
    return () => void simulated.networkListeners.delete(report);
  },
  pickPicture: (source, options) => simulated.pickPicture(source, options),
  saveToAlbum: (address, fileName) => simulated.saveToAlbum(address, fileName),
  // the simulated phone's files are pictures that its page serves
  fileAddress: (path) => path,
  copy: (text) => {
    simulated.clipboard = text;
  },
  async openAddress(address) {
    if (!simulated.servesAddresses) return false;
    simulated.opened.push(address);
    simulated.followAddress(address);
    return true;
  },
};
