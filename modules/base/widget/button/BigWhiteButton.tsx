/*
 * Gives WideButton a white ground over the full screen width and dims the whole box while it is
 * off.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { WideButton, type WideButtonProps } from "./WideButton";

/** As wide as the screen; at half opacity while it can't be pressed. */
export function BigWhiteButton(props: Omit<WideButtonProps, "activeOpacity">) {
  const { isCanClick = true, viewStyle, buttonStyle, titleStyle } = props;
  // The props are spread first, so the three merged styles replace the caller's raw ones, which
  // they already contain. viewStyle stands after the dimming and can override its opacity.
  return (
    <WideButton
      {...props}
      viewStyle={[!isCanClick && styles.off, viewStyle]}
      buttonStyle={[styles.button, buttonStyle]}
      titleStyle={[styles.title, titleStyle]}
    />
  );
}

const styles = StyleSheet.create({
  off: { opacity: 0.5 },
  button: { width: dimens.screenWidth, backgroundColor: colors.white },
  title: { color: colors.colorTheme },
});
