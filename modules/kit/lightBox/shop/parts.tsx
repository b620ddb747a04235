import * as React from "react";
import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";

/** A scheme's picture, or the usual one of scenes. */
export const Cover = ({ uri, style }: { uri?: string; style: StyleProp<ImageStyle> }) => (
  <Image
    source={uri ? { uri, cache: "force-cache" } : images.scene()}
    resizeMode="cover"
    style={[styles.cover, style]}
  />
);

/** The names of rooms as pills, for a row that wraps. */
export const SpacePills = ({ spaces = [], style }: { spaces?: string[]; style?: StyleProp<TextStyle> }) =>
  spaces.map((space, i) => (
    <Text key={i} numberOfLines={1} style={[styles.pill, style]}>
      {space}
    </Text>
  ));

/** Of a pill that lies on a picture. */
export const onPicture: TextStyle = { color: colors.white, backgroundColor: "rgba(0, 0, 0, 0.35)" };

const { scale } = dimens;
const styles = StyleSheet.create({
  cover: { backgroundColor: colors.colorBackground },
  pill: {
    overflow: "hidden",
    paddingHorizontal: scale(8),
    borderRadius: scale(9),
    fontSize: dimens.fontSize10,
    lineHeight: scale(18),
    color: colors.colorFontSubMain,
    backgroundColor: colors.colorBackground,
  },
});
