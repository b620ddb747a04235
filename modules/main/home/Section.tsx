import * as React from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { colors, dimens, images } from "../resource";

interface SectionProps {
  title: string;
  /** The title then has an arrow, and leads somewhere. */
  onPressed?: () => void;
  children?: React.ReactNode;
}

/** A part of the Home tab: a title over its cards, which stand side by side as far as they fit; without any, the title is one. */
export const Section = ({ title, onPressed, children }: SectionProps) => (
  <View>
    <Pressable
      accessibilityRole={onPressed ? "button" : "header"}
      disabled={!onPressed}
      onPress={onPressed}
      style={[styles.titleRow, !children && styles.alone]}
    >
      <Text style={styles.title}>{title}</Text>
      {onPressed && <Image source={images.iconHomeIlluminationRight()} style={styles.arrow} />}
    </Pressable>
    {children && <View style={styles.cards}>{children}</View>}
  </View>
);

/** Four cards that aren't known yet. */
export const Placeholders = ({ height }: { height: number }) =>
  [1, 2, 3, 4].map((i) => <View key={i} style={[styles.placeholder, { height: dimens.scaleHeight(height) }]} />);

const { scale } = dimens;
const styles = StyleSheet.create({
  titleRow: { height: scale(44), flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  alone: {
    marginVertical: scale(4),
    paddingHorizontal: scale(16),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  title: { fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  // the drawing has some air around it
  arrow: { width: scale(16), height: scale(16), marginRight: -scale(4) },
  cards: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: scale(11) },
  placeholder: { width: scale(162), borderRadius: dimens.borderRadius, backgroundColor: colors.white, opacity: 0.5 },
});
