/*
 * Draws one touchable control, either a bare icon or an icon on a coloured disc, with its label
 * below. The colour chooses between the two forms, and `isOnDark` adapts the label and drops the
 * disc's white rim.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors, dimens, scale } from "../resource";

interface RoundButtonProps {
  label: string;
  icon: ImageSourcePropType;
  /**
   * May be async: the promise is dropped, so a handler must deal with its own failures.
   */
  onPress: () => unknown;
  /** Of the disc. Without it the picture stands alone. */
  color?: string;
  /** It lies on the video. */
  isOnDark?: boolean;
  /** For a button that switches something. */
  isOn?: boolean;
}

/** A control of the stream: a picture above its name. */
export const RoundButton = ({ label, icon, onPress, color, isOnDark, isOn }: RoundButtonProps) => (
  <TouchableOpacity
    accessibilityRole={isOn === undefined ? "button" : "switch"}
    accessibilityLabel={label}
    aria-checked={isOn}
    onPress={() => void onPress()}
    style={styles.button}
  >
    <View style={!!color && [styles.disc, { backgroundColor: color }, !isOnDark && styles.raised]}>
      <Image source={icon} style={color ? styles.onDisc : styles.alone} />
    </View>
    <Text style={[styles.label, isOnDark && styles.onDark]}>{label}</Text>
  </TouchableOpacity>
);

const square = (side: number) => ({ width: scale(side), height: scale(side) });
/**
 * The radius of 34 is half the disc's 68, which makes a circle. The rim of 5 lies inside that
 * size, and the negative margin of 2 halves the label's distance of 4.
 */
const styles = StyleSheet.create({
  button: { minWidth: scale(64), alignItems: "center" },
  disc: { ...square(68), borderRadius: scale(34), alignItems: "center", justifyContent: "center" },
  raised: { marginBottom: -scale(2), borderWidth: scale(5), borderColor: colors.white },
  onDisc: square(30),
  alone: square(26),
  label: { marginTop: scale(4), fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  onDark: { marginTop: scale(8), fontSize: dimens.fontSize14, color: colors.white },
});
