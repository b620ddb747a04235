/*
 * Carries out the `Phone` contract on a real phone by passing each call to a native library.
 * Permission calls start from one table that turns the app's sets into the system's names:
 * checking takes the names as they stand, requesting first widens them. Failures of the picker and
 * of a download reach the caller as rejections, while an address that can't be opened comes back
 * as false.
 */
import { CameraRoll } from "@react-native-camera-roll/camera-roll";
import Clipboard from "@react-native-clipboard/clipboard";
import { Linking, Platform } from "react-native";
import BlobUtil from "react-native-blob-util";
import ImagePicker from "react-native-image-crop-picker";
import { checkMultiple, type Permission, PERMISSIONS, requestMultiple } from "react-native-permissions";
import { isOnWifi, onNetworkChange } from "./connection";
import type { PermissionSet, Phone, PickedPicture, PickerOptions, PictureSource } from "./types";

const { ANDROID, IOS } = PERMISSIONS;

/**
 * The type demands names for both systems, so a new `PermissionSet` doesn't compile until it's
 * entered here.
 */
const permissions: Record<PermissionSet, { ios: Permission[]; android: Permission[] }> = {
  location: { ios: [IOS.LOCATION_WHEN_IN_USE], android: [ANDROID.ACCESS_FINE_LOCATION] },
  bluetooth: {
    ios: [IOS.BLUETOOTH],
    android: [ANDROID.BLUETOOTH_CONNECT, ANDROID.BLUETOOTH_SCAN, ANDROID.BLUETOOTH_ADVERTISE],
  },
  photos: {
    ios: [IOS.PHOTO_LIBRARY],
    android: [ANDROID.WRITE_EXTERNAL_STORAGE, ANDROID.READ_EXTERNAL_STORAGE],
  },
  microphone: { ios: [IOS.MICROPHONE], android: [ANDROID.RECORD_AUDIO] },
  camera: { ios: [IOS.CAMERA], android: [ANDROID.CAMERA] },
};
const names = (set: PermissionSet) => permissions[set][Platform.OS === "ios" ? "ios" : "android"];

/** Since Android 12 the user isn't asked for the exact place unless the app asks for the rough one too. */
const asked = (set: PermissionSet) =>
  names(set).flatMap((name) =>
    name === ANDROID.ACCESS_FINE_LOCATION ? [name, ANDROID.ACCESS_COARSE_LOCATION] : [name],
  );

/** The picker has its own codes for a refused permission. */
const REFUSALS: Record<string, string> = {
  E_NO_CAMERA_PERMISSION: "E_PICKER_NO_CAMERA_PERMISSION",
  E_NO_LIBRARY_PERMISSION: "E_PERMISSION_MISSING",
};

async function pickPicture(source: PictureSource, options: PickerOptions): Promise<PickedPicture> {
  // Spread first, so that `mediaType` holds whatever the options contain.
  const photo = { ...options, mediaType: "photo" } as const;
  const picking = source === "camera" ? ImagePicker.openCamera(photo) : ImagePicker.openPicker(photo);
  // The same error object goes on, only its code is replaced: `E_NO_LIBRARY_PERMISSION` leaves as
  // `E_PERMISSION_MISSING`, while a code without an entry, such as that of a cancelled picker,
  // stays as it was.
  const { path, mime, data, filename } = await picking.catch((error: Error & { code: string }) => {
    throw Object.assign(error, { code: REFUSALS[error.code] ?? error.code });
  });
  // The picker fills `data` only when `includeBase64` is set, so a call without it ends here.
  if (!data) throw new Error("The picker gave no data");
  return { path, mime, data, filename };
}

async function saveToAlbum(address: string, fileName: string): Promise<void> {
  const { DocumentDir, PictureDir } = BlobUtil.fs.dirs;
  const path = `${Platform.OS === "ios" ? DocumentDir : PictureDir}/${fileName}`;
  try {
    // a server's page of error arrives as a file too
    const { status } = (await BlobUtil.config({ path }).fetch("GET", address)).info();
    // Thrown inside the `try`, so the file with the error page is deleted as well and never gets
    // to the album.
    if (status !== 200) throw new Error(`The download ended with ${status}`);
    await CameraRoll.saveAsset(`file://${path}`, { type: "auto" });
  } finally {
    // Runs after success and failure alike. Nobody waits for it, and its own failure is swallowed:
    // after a broken download there may be no file, and that mustn't hide the first error.
    void BlobUtil.fs.unlink(path).catch(() => {});
  }
}

export const phone: Phone = {
  checkPermissions: (set) => checkMultiple(names(set)),
  // For `location` on Android the answers name two permissions, the exact and the rough place,
  // where `checkPermissions` names only the exact one.
  requestPermissions: (set) => requestMultiple(asked(set)),
  // Only the leading number of the release counts: "8.1.0" gives 8. On iOS, or when no number can
  // be read, it's 10.
  androidVersion: () => ({
    release: (Platform.OS === "android" && parseInt(Platform.constants.Release, 10)) || 10,
    apiLevel: Number(Platform.Version),
  }),
  isOnWifi,
  onNetworkChange,
  pickPicture,
  saveToAlbum,
  fileAddress: (path) => `file:///${path}`,
  copy: (text) => Clipboard.setString(text),
  // its error quotes the address, which may hold a secret
  openAddress: (address) =>
    Linking.openURL(address).then(
      () => true,
      () => false,
    ),
};
