/*
 * Gives WideButton the theme's colours, and muted ones while it can't be pressed.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { scale, scaleHeight } from "../../resource/dimens";
import { WideButton, type WideButtonProps } from "./WideButton";

/** The button that ends a page: confirm, save, next step, add. */
export function BigButton({ isCanClick = true, buttonStyle, titleStyle, ...rest }: WideButtonProps) {
  // The order matters: the rest is spread first so that it can't replace the merged styles.
  // isCanClick was taken out to choose the off styles, so it must be handed on. The caller's
  // styles come last and win in both states.
  return (
    <WideButton
      {...rest}
      isCanClick={isCanClick}
      buttonStyle={[styles.button, !isCanClick && styles.buttonOff, buttonStyle]}
      titleStyle={[styles.title, !isCanClick && styles.titleOff, titleStyle]}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: scale(298), borderRadius: scaleHeight(25), backgroundColor: colors.colorTheme },
  buttonOff: { backgroundColor: colors.colorBackground },
  title: { color: colors.white },
  titleOff: { color: colors.colorFontRemark },
});
