import { StyleSheet } from "react-native";
import { platform, readScreen } from "../phone/platform";

// Read once: turning the phone or enlarging its text later changes nothing here.
const { width, height, fontScale } = readScreen();
const isIOS = platform === "ios";

/** Design units of the 375 x 812 frame to screen units, by width: widths, spacing, icons, most heights. */
export const scale = (x: number) => (x * width) / 375;
/** For heights that follow the screen's height. */
export const scaleHeight = (x: number) => (x * height) / 812;
/** For text. The toolkit enlarges text by the user's font scale; dividing by it keeps the size of the design. */
const setSpText = (x: number) => (x * Math.min(height / 812, width / 375)) / fontScale;

export const dimens = {
  scale,
  scaleHeight,
  setSpText,
  isIOS,
  isAndroid: platform === "android",
  /** Tall iPhones with a notch: 2.16 to below 2.17 times as high as wide. */
  isIphoneX: isIOS && String(height / width).slice(0, 4) === "2.16",
  isIphone5: isIOS && height === 568 && width === 320,
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
  fontSize48: setSpText(48),
  fontSize36: setSpText(36),
  fontSize28: setSpText(28),
  fontSize24: setSpText(24),
  fontSize22: setSpText(22),
  fontSize20: setSpText(20),
  fontSize18: setSpText(18),
  fontSize16: setSpText(16),
  fontSize14: setSpText(14),
  fontSize12: setSpText(12),
  fontSize10: setSpText(10),
  outEdgeDistance: scale(16),
  innerEdgeDistance: scale(16),
  borderRadius: scale(16),
  upAndDownSpacing: scale(12),
  /** Default height of a bottom sheet. */
  modalDefaultHeight: scale(344),
  hairlineWidth: StyleSheet.hairlineWidth,
};
