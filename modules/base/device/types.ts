/** What device work asks the user for. Some of these are several permissions to the system, asked for at once. */
export type PermissionSet = "location" | "bluetooth" | "photos" | "microphone" | "camera";

/** "denied" can still be asked for, "blocked" only be lifted in the system's settings. */
export type PermissionStatus = "granted" | "limited" | "denied" | "blocked" | "unavailable";

/** By the system's own names. */
type PermissionAnswers = Record<string, PermissionStatus>;

/** What the phone offers beside the host's own modules. */
export interface Device {
  /** Looks without asking the user. */
  checkPermissions(set: PermissionSet): Promise<PermissionAnswers>;
  requestPermissions(set: PermissionSet): Promise<PermissionAnswers>;
  /** The system's release, such as 12, and the API level that comes with it. */
  androidVersion(): { release: number; apiLevel: number };
  /** Tells when the phone changes its network, and on some phones once at the start. Returns what ends it. */
  onNetworkChange(listener: () => void): () => void;
  copy(text: string): void;
  /** Hands an address to the app that serves it: a browser, a store, the system's settings. */
  openAddress(address: string): void;
}
