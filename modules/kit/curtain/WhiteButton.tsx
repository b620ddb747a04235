import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { BigCardButton } from "../../base/widget/button/BigCardButton";

interface WhiteButtonProps {
  title: string;
  onPress: () => void;
  /** It deletes something. */
  isRed?: boolean;
}

/** A button in the shape of a card, below a page's cards. */
export const WhiteButton = ({ title, onPress, isRed }: WhiteButtonProps) => (
  <BigCardButton title={title} onPressEvent={onPress} viewStyle={styles.place} titleStyle={isRed && styles.red} />
);

const styles = StyleSheet.create({
  place: { marginTop: scale(24), marginBottom: dimens.upAndDownSpacing },
  red: { color: colors.red },
});
