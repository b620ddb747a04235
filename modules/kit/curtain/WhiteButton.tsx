import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens } from "../../base/resource/dimens";
import { BigWhiteButton } from "../../base/widget/button/BigWhiteButton";

interface WhiteButtonProps {
  title: string;
  onPress: () => void;
  /** It deletes something. */
  isRed?: boolean;
}

/** A button in the shape of a card, below a page's cards. */
export const WhiteButton = ({ title, onPress, isRed }: WhiteButtonProps) => (
  <BigWhiteButton
    title={title}
    onPressEvent={onPress}
    viewStyle={styles.place}
    buttonStyle={styles.button}
    titleStyle={isRed && styles.red}
  />
);

const styles = StyleSheet.create({
  place: { marginTop: dimens.scale(24), marginBottom: dimens.upAndDownSpacing },
  button: { width: dimens.scale(343), borderRadius: dimens.borderRadius },
  red: { color: colors.red },
});
