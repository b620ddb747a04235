/*
 * Draws a picture with a line of text in place of missing content. Whether `onPressed` is given
 * decides the rest: with it the card is a button and the text goes on with a comma and the call to
 * create something, without it the card is disabled and has no role.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity } from "react-native";
import { colors, dimens, images, scale, strings } from "../resource";

interface CardHomeNoDataProps {
  title: string;
  /**
   * The general picture for missing data stands in if none is given.
   */
  picture?: ImageSourcePropType;
  /** Leads to where the user can create what is missing. */
  onPressed?: () => void;
}

/** Stands where a list has nothing to show. */
export const CardHomeNoData = ({ title, picture = images.homeNoData(), onPressed }: CardHomeNoDataProps) => (
  <TouchableOpacity
    accessibilityRole={onPressed ? "button" : undefined}
    disabled={!onPressed}
    onPress={onPressed}
    style={styles.card}
  >
    <Image source={picture} style={styles.picture} />
    <Text style={styles.text}>
      {title}
      {onPressed && (
        <>
          {"，"}
          <Text style={styles.action}>{strings.familyMain.goToCreate}</Text>
        </>
      )}
    </Text>
  </TouchableOpacity>
);

/**
 * The call to create is a text within the text, so it stays in the same line and changes its
 * colour alone.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    height: scale(180),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  picture: { width: scale(96), height: scale(96), marginBottom: scale(12) },
  text: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  action: { color: colors.colorFontMain },
});
