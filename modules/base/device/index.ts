/*
 * Implements `Device` on a real phone through React Native libraries. One table lists what each
 * permission set means on either system, and both the check and the request read it through
 * `names`; only the request may add to that list.
 */
import Clipboard from "@react-native-clipboard/clipboard";
import NetInfo from "@react-native-community/netinfo";
import { Linking, Platform } from "react-native";
import { checkMultiple, type Permission, PERMISSIONS, requestMultiple } from "react-native-permissions";
import type { Device, PermissionSet } from "./types";

const { ANDROID, IOS } = PERMISSIONS;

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
/**
 * Every system but iOS gets the Android list.
 */
const names = (set: PermissionSet) => permissions[set][Platform.OS === "ios" ? "ios" : "android"];

/** Since Android 12 the user isn't asked for the exact place unless the app asks for the rough one too. */
const asked = (set: PermissionSet) =>
  names(set).flatMap((name) =>
    name === ANDROID.ACCESS_FINE_LOCATION ? [name, ANDROID.ACCESS_COARSE_LOCATION] : [name],
  );

export const device: Device = {
  checkPermissions: (set) => checkMultiple(names(set)),
  // On Android the answers for `location` have two entries, so the rough place can be granted
  // while the exact one is denied.
  requestPermissions: (set) => requestMultiple(asked(set)),
  // A release such as "8.1.0" is cut to 8; on iOS, or when no number can be read, `release` is 10.
  androidVersion: () => ({
    release: (Platform.OS === "android" && parseInt(Platform.constants.Release, 10)) || 10,
    apiLevel: Number(Platform.Version),
  }),
  onNetworkChange: (listener) => NetInfo.addEventListener(() => listener()),
  copy: (text) => Clipboard.setString(text),
  // it fails where no app serves such addresses
  openAddress: (address) => void Linking.openURL(address).catch(() => {}),
};
