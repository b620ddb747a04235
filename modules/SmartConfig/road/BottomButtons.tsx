import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/DebounceTouchableOpacity";
import { colors, dimens } from "../resource";

interface BottomButton {
  text: string;
  onPress: () => void;
  /** What most people want next. */
  isMain?: boolean;
}

/** What a page leads to: one or two buttons side by side, pinned to its bottom. */
export const BottomButtons = ({ buttons }: { buttons: BottomButton[] }) => (
  <View style={styles.row}>
    {buttons.map(({ text, onPress, isMain }) => (
      <DebounceTouchableOpacity key={text} onPress={onPress} style={[styles.button, isMain && styles.main]}>
        <Text style={[styles.text, isMain && styles.mainText]}>{text}</Text>
      </DebounceTouchableOpacity>
    ))}
  </View>
);

const { scale } = dimens;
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
    height: scale(52),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(26),
    backgroundColor: colors.colorBackground,
  },
  main: { backgroundColor: colors.colorTheme },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  mainText: { color: colors.white },
});
