/*
 * Draws a pill-shaped button with a centred title, which swaps its background and title colours
 * when it is disabled. It holds no state: the caller decides when it can be pressed.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scaleHeight } from "../../base/resource/dimens";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";

interface OrderButtonProps {
  title: string;
  /**
   * Goes to the touchable as well as to the styles, so look and behaviour change together; left
   * out, it counts as false.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** Ends the invoice pages. */
export const OrderButton = ({ title, disabled = false, onPress }: OrderButtonProps) => (
  <DebounceTouchableOpacity disabled={disabled} onPress={onPress} style={[styles.button, disabled && styles.buttonOff]}>
    <Text style={[styles.title, disabled && styles.titleOff]}>{title}</Text>
  </DebounceTouchableOpacity>
);

/**
 * Height and corner radius both come from this: a radius of half the height makes the ends half
 * circles.
 */
const HEIGHT = scaleHeight(50);
const styles = StyleSheet.create({
  button: {
    height: HEIGHT,
    alignItems: "center",
    justifyContent: "center",
    marginVertical: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.colorTheme,
  },
  buttonOff: { backgroundColor: colors.order.changeInvoiceTypeBg },
  title: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  titleOff: { color: colors.order.submitDisableText },
});
