import * as React from "react";
import { StyleSheet } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { colors, dimens, images } from "../resource";

interface CardButtonProps {
  title: string;
  /** It adds something: a plus stands before its title. */
  adds?: boolean;
  /** It takes something away for ever. */
  deletes?: boolean;
  onPress: () => unknown;
}

/** A white button, as wide as the cards above it. */
export const CardButton = ({ title, adds, deletes, onPress }: CardButtonProps) => (
  <BigButton
    title={title}
    imageSrc={adds ? images.add_circle_icon() : undefined}
    imageStyle={styles.icon}
    viewStyle={deletes ? styles.apart : styles.space}
    buttonStyle={styles.button}
    titleStyle={{ color: deletes ? colors.red : colors.colorFontMain }}
    onPressEvent={onPress}
  />
);

const { scale } = dimens;
const styles = StyleSheet.create({
  space: { marginTop: dimens.upAndDownSpacing },
  apart: { marginTop: scale(32) },
  button: { width: scale(343), borderRadius: dimens.borderRadius, backgroundColor: colors.white },
  icon: { width: scale(20), height: scale(20) },
});
