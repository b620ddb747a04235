import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { BigButton } from "./BigButton";

interface FootButtonProps {
  title: string;
  onPress: () => void;
  /** It stands on a white bar. */
  isOnWhite?: boolean;
}

/** The button that stays at the lower end of a page. */
export const FootButton = ({ title, onPress, isOnWhite }: FootButtonProps) => (
  <BigButton title={title} onPressEvent={onPress} viewStyle={[styles.foot, isOnWhite && styles.white]} />
);

const styles = StyleSheet.create({
  foot: { paddingTop: dimens.upAndDownSpacing, paddingBottom: scale(16) },
  white: { backgroundColor: colors.white },
});
