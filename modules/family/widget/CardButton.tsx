import * as React from "react";
import { StyleSheet } from "react-native";
import { BigCardButton } from "../../base/widget/button/BigCardButton";
import { colors, dimens, images, scale } from "../resource";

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
  <BigCardButton
    title={title}
    imageSrc={adds ? images.add_circle_icon() : undefined}
    imageStyle={styles.icon}
    viewStyle={deletes ? styles.apart : styles.space}
    titleStyle={{ color: deletes ? colors.red : colors.colorFontMain }}
    onPressEvent={onPress}
  />
);

const styles = StyleSheet.create({
  space: { marginTop: dimens.upAndDownSpacing },
  apart: { marginTop: scale(32) },
  icon: { width: scale(20), height: scale(20) },
});
