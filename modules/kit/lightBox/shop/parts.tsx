import * as React from "react";
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from "react-native";
import type { LightBoxScheme } from "../../../base/cloud/api/lightBox";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { SHADE } from "../BackOnPicture";

interface SchemeCardProps {
  scheme: LightBoxScheme;
  onOpen: (scheme: LightBoxScheme) => void;
  style: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

/** What takes the tap on a scheme, in every layout. */
export const SchemeCard = ({ scheme, onOpen, ...card }: SchemeCardProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={scheme.name}
    activeOpacity={0.8}
    onPress={() => onOpen(scheme)}
    {...card}
  />
);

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
export const onPicture: TextStyle = { color: colors.white, backgroundColor: SHADE };

const styles = StyleSheet.create({
  cover: { backgroundColor: colors.colorBackground },
  pill: {
    overflow: "hidden",
    paddingHorizontal: scale(8),
    borderRadius: scale(9),
    fontSize: dimens.fontSize10,
    lineHeight: dimens.setSpText(18),
    color: colors.colorFontSubMain,
    backgroundColor: colors.colorBackground,
  },
});
