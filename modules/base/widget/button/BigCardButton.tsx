/*
 * Gives WideButton a white ground and a title in the theme's colour, and leaves presses and the
 * disabled state to it.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { WideButton, type WideButtonProps } from "./WideButton";

/** A white button in the shape of the cards above it. */
export const BigCardButton = ({ buttonStyle, titleStyle, ...rest }: WideButtonProps) => (
  <WideButton {...rest} buttonStyle={[styles.button, buttonStyle]} titleStyle={[styles.title, titleStyle]} />
);

/**
 * Only width, corners and colours: the height comes from WideButton unless the caller's
 * buttonStyle sets one.
 */
const styles = StyleSheet.create({
  button: { width: scale(343), borderRadius: dimens.borderRadius, backgroundColor: colors.white },
  title: { color: colors.colorTheme },
});
