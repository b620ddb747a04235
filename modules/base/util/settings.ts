/** What a build may set through its environment. Expo writes the values into the bundle, so each is read by its full name. */

/** Silences the log. */
export const IS_RELEASE = process.env.EXPO_PUBLIC_RELEASE === "true";

/** Scheme and host of the server with agreement, help and guide pages. */
export const H5_SERVER = process.env.EXPO_PUBLIC_H5_SERVER ?? "https://h5.example.com";

/** The server of the product's pictures, with its closing slash. In a browser the simulator stands in for it. */
export const IMAGE_SERVER =
  process.env.EXPO_PUBLIC_IMAGE_SERVER ?? (process.env.EXPO_OS === "web" ? "/pictures/" : "https://img.example.com/");

/** Where the newest app can be had. */
export const ANDROID_APP_URL = process.env.EXPO_PUBLIC_ANDROID_APP_URL ?? "https://app.example.com/latest.apk";
export const IOS_APP_URL = process.env.EXPO_PUBLIC_IOS_APP_URL ?? "https://apps.apple.com/";

/** The support line, a hyphen after the area code. */
export const SUPPORT_PHONE = process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? "010-00000000";
