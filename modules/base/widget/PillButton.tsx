/*
 * Draws one line of text in a pill of fixed height and passes each press straight to the owner;
 * styles from the caller come after the built-in ones and so win over them.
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
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";

interface PillButtonProps {
  title: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** How far the finger may miss it. */
  reach?: Insets;
}

/** The small rounded button at the end of a device's line. */
export function PillButton({ title, onPress, style, textStyle, reach = upAndDown }: PillButtonProps) {
  return (
    <TouchableOpacity accessibilityRole="button" hitSlop={reach} onPress={onPress} style={[styles.pill, style]}>
      <Text numberOfLines={1} style={[styles.title, textStyle]}>
        {title}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * Only upwards and downwards, so that the touch area doesn't reach over a neighbour on the same
 * line. Unlike the height it isn't scaled: where scale leaves 30 as it is, the finger has 8 + 30 +
 * 8 = 46 units.
 */
const upAndDown = { top: 8, bottom: 8 };
const { scale } = dimens;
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
});
