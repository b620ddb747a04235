import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { colors, dimens, scale } from "../resource";

interface BottomButton {
  text: string;
  onPress: () => void;
  /** A page has one way on, which is filled with colour; of two ways, the recommended one is framed. */
  look?: "filled" | "framed";
  disabled?: boolean;
}

/** Where a page leads to, pinned to its bottom: large, for a hand that is busy with a lamp. */
export const BottomButtons = ({ buttons }: { buttons: BottomButton[] }) => (
  <View style={styles.row}>
    {buttons.map(({ text, onPress, look, disabled = false }) => (
      <DebounceTouchableOpacity
        key={text}
        disabled={disabled}
        onPress={onPress}
        style={[styles.button, look && !disabled && styles[look]]}
      >
        <Text style={[styles.text, look && styles[`${look}Text`], disabled && styles.disabledText]}>{text}</Text>
      </DebounceTouchableOpacity>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: scale(12),
    paddingHorizontal: scale(32),
    paddingTop: scale(12),
    paddingBottom: scale(32),
  },
  button: {
    flex: 1,
    height: scale(54),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(27),
    backgroundColor: colors.colorBackground,
  },
  filled: { backgroundColor: colors.colorTheme },
  framed: { backgroundColor: colors.white, borderWidth: scale(1.5), borderColor: colors.colorTheme },
  text: { fontSize: dimens.fontSize18, color: colors.colorFontMain },
  filledText: { color: colors.white },
  framedText: { fontWeight: "bold", color: colors.colorTheme },
  disabledText: { color: colors.colorFontRemark },
});
