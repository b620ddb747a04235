/** What device work asks the user for. Some of these are several permissions to the system, asked for at once. */
export type PermissionSet = "location" | "bluetooth" | "photos" | "microphone" | "camera";

/** "denied" can still be asked for, "blocked" only be lifted in the system's settings. */
export type PermissionStatus = "granted" | "limited" | "denied" | "blocked" | "unavailable";

/** By the system's own names. */
type PermissionAnswers = Record<string, PermissionStatus>;

export type PictureSource = "album" | "camera";

export interface PickerOptions {
  /** Of the cropped picture, in pixels. */
  width: number;
  height: number;
  cropping: boolean;
  includeBase64: boolean;
  /** 0 to 1. */
  compressImageQuality: number;
  cropperChooseText: string;
  cropperCancelText: string;
}

export interface PickedPicture {
  /** The file's address on the phone: an `Image` can show it. */
  path: string;
  mime: string;
  /** Base64. */
  data: string;
  filename?: string;
}

/** What the phone offers beside the host's own modules. */
export interface Phone {
  /** Looks without asking the user. */
  checkPermissions(set: PermissionSet): Promise<PermissionAnswers>;
  requestPermissions(set: PermissionSet): Promise<PermissionAnswers>;
  /** The system's release, such as 12, and the API level that comes with it. */
  androidVersion(): { release: number; apiLevel: number };
  /** The phone is connected, and by Wi-Fi. Fails where the system won't say. */
  isOnWifi(): Promise<boolean>;
  /** Tells whether the phone has a network: at once, and when that or the network changes. Returns what ends it. */
  onNetworkChange(listener: (isConnected: boolean) => void): () => void;
  /**
   * Asks the system for its permission itself. Fails with a `code`: "E_PICKER_NO_CAMERA_PERMISSION" or
   * "E_PERMISSION_MISSING" when that is refused, any other when the user cancels or no picture comes.
   */
  pickPicture(source: PictureSource, options: PickerOptions): Promise<PickedPicture>;
  /** Downloads a picture or video into a file of that name, puts it into the phone's album, and deletes the file. */
  saveToAlbum(address: string, fileName: string): Promise<void>;
  /** The address under which an `Image` finds a file of the phone. */
  fileAddress(path: string): string;
  copy(text: string): void;
  /** Hands an address to the app that serves it: a browser, a store, the system's settings. False if none does. */
  openAddress(address: string): Promise<boolean>;
}
