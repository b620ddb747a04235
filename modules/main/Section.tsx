import * as React from "react";
import { type DimensionValue, Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors, dimens, images, scale, scaleHeight } from "./resource";

export interface SectionProps {
  title: string;
  subtitle?: string;
  /** The title then has an arrow, and leads somewhere. */
  onPressed?: () => void;
  children?: React.ReactNode;
}

/** A part of a tab: a title over its cards. A title without cards is drawn as a card itself. */
export const Section = ({ title, subtitle, onPressed, children }: SectionProps) => (
  <View>
    <TouchableOpacity
      accessibilityRole={onPressed ? "button" : "header"}
      disabled={!onPressed}
      onPress={onPressed}
      style={[styles.titleRow, !children && styles.alone]}
    >
      <Text style={styles.title}>{title}</Text>
      {onPressed && <Image source={images.iconHomeIlluminationRight()} style={styles.arrow} />}
    </TouchableOpacity>
    {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    {children && <Cards>{children}</Cards>}
  </View>
);

/** Side by side, in as many lines as it takes. */
export const Cards = ({ children }: { children: React.ReactNode }) => <View style={styles.cards}>{children}</View>;

/** The width of a card of which two stand in a line. */
export const HALF_LINE = "48.4%";

export const LINE_GAP = scale(11);

export interface PlaceholdersProps {
  height: number;
  /** Half a line if not told otherwise. */
  width?: DimensionValue;
  count?: number;
}

/** Stand where cards will be, while it isn't known which. */
export const Placeholders = ({ height, width = HALF_LINE, count = 4 }: PlaceholdersProps) =>
  Array.from({ length: count }, (_, i) => (
    <View key={i} style={[styles.placeholder, { width, height: scaleHeight(height) }]} />
  ));

const styles = StyleSheet.create({
  titleRow: { height: scale(44), flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  alone: {
    marginVertical: scale(4),
    paddingHorizontal: scale(16),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  title: { fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  subtitle: {
    marginTop: -scale(6),
    marginBottom: scale(12),
    fontSize: dimens.fontSize12,
    lineHeight: dimens.setSpText(16),
    color: colors.colorFontSubMain,
  },
  // the drawing has some air around it
  arrow: { width: scale(16), height: scale(16), marginRight: -scale(4) },
  cards: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: LINE_GAP },
  placeholder: { borderRadius: dimens.borderRadius, backgroundColor: colors.white, opacity: 0.5 },
});
