/*
 * Draws a one-line text button in white or in the theme's colour, with or without a limit on how
 * often it can be pressed. Both variants share the same markup, and the caller's styles come last,
 * so they also win over the filled look.
 */
import * as React from "react";
import {
  type Insets,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { DebounceTouchableOpacity } from "./DebounceTouchableOpacity";

interface PillButtonProps {
  title: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** How far the finger may miss it. */
  reach?: Insets;
  /** Takes one press per second. */
  isDebounced?: boolean;
  /** White on the theme's colour. */
  isFilled?: boolean;
}

/** The small rounded button at the end of a device's line. */
export function PillButton(props: PillButtonProps) {
  const { title, onPress, style, textStyle, reach = upAndDown, isDebounced, isFilled } = props;
  // Both components take the same props here, so only the type is chosen. If isDebounced changes
  // while the button is shown, React mounts a new touchable, and the old one's wait is lost with
  // it.
  const Touchable = isDebounced ? DebounceTouchableOpacity : TouchableOpacity;
  return (
    <Touchable
      accessibilityRole="button"
      hitSlop={reach}
      onPress={onPress}
      style={[styles.pill, isFilled && styles.filled, style]}
    >
      <Text numberOfLines={1} style={[styles.title, isFilled && styles.onFilled, textStyle]}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * Widens the touch area up and down only, in unscaled units; a reach from the caller replaces it
 * as a whole, and sides left out then get nothing.
 */
const upAndDown = { top: 8, bottom: 8 };
const styles = StyleSheet.create({
  pill: {
    height: scale(30),
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: scale(15),
    backgroundColor: colors.white,
  },
  title: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  filled: { backgroundColor: colors.colorTheme },
  onFilled: { color: colors.white },
});
