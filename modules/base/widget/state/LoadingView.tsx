/*
 * Draws a spinner with a line of text below it, centred in the space that the parent gives, inside
 * a `FadeIn`. It keeps no state: the owner decides when it is on screen.
 */
import * as React from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { strings } from "../../resource/strings";
import { FadeIn } from "../layout/FadeIn";

export interface LoadingViewProps {
  viewStyle?: StyleProp<ViewStyle>;
  size?: "large" | "small";
  loadColor?: string;
  /**
   * An empty string counts as left out, because `||` falls back on the standard text. The same
   * goes for `loadColor`, which falls back on the theme colour.
   */
  loadStr?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** Stands in for a page's content while its store loads. */
export function LoadingView({ viewStyle, size = "large", loadColor, loadStr, titleStyle }: LoadingViewProps) {
  return (
    <FadeIn after={200} style={[styles.box, viewStyle]}>
      <ActivityIndicator size={size} color={loadColor || colors.colorTheme} />
      <Text aria-live="polite" style={[styles.text, titleStyle]}>
        {loadStr || strings.loading_text}
      </Text>
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: "center", justifyContent: "center" },
  text: {
    marginTop: scale(10),
    textAlign: "center",
    fontSize: dimens.fontSize14,
    color: colors.colorFontRemark,
  },
});
