/*
 * Draws an outlined button with a fixed text and tells its owner of a press; it clears nothing
 * itself.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

interface ClearBtnProps {
  onClick?: () => void;
  viewStyle?: StyleProp<ViewStyle>;
}

/** Leads to `ClearModal`. */
export function ClearBtn({ onClick, viewStyle }: ClearBtnProps) {
  // The arrow keeps the press event from onClick and lets a press without a handler do nothing.
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onClick?.()} style={[styles.button, viewStyle]}>
      <Text style={styles.text}>清除配置数据</Text>
    </TouchableOpacity>
  );
}

/**
 * The radius of 50 is more than half the height of 50, so the ends become half circles.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    width: scale(220),
    height: scale(50),
    borderWidth: scale(1),
    borderRadius: scale(50),
    borderColor: colors.colorTheme,
  },
  text: { color: colors.colorTheme, fontSize: dimens.fontSize14 },
});
