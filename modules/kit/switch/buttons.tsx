/*
 * Draws a power button that keeps no state: the caller passes the state in and changes it in
 * `onPress`. Without `isOn` it is announced as a plain button instead of a switch, and only an
 * explicit false greys the sign, so an unknown state looks the same as on.
 */
import * as React from "react";
import { Image, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

interface SwitchButtonProps {
  /** Only where the app knows it. */
  isOn?: boolean;
  /**
   * Called without the touch event, so a handler with optional parameters can be passed as it is.
   */
  onPress: () => void;
  /**
   * Applied after the button's own style, so its values win, such as another background.
   */
  style?: StyleProp<ViewStyle>;
}

/** On and off, as wide as a card. */
export const SwitchButton = ({ isOn, onPress, style }: SwitchButtonProps) => (
  <TouchableOpacity
    accessibilityRole={isOn === undefined ? "button" : "switch"}
    accessibilityLabel={strings.power}
    aria-checked={isOn}
    onPress={() => onPress()}
    style={[styles.switch, style]}
  >
    <Image source={images.switch()} style={[styles.sign, isOn === false && styles.off]} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  switch: {
    width: scale(343),
    height: scale(52),
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    marginTop: dimens.upAndDownSpacing,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  sign: { width: scale(32), height: scale(32) },
  off: { tintColor: colors.colorFontRemark },
});
