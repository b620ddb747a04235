/*
 * Draws a label and, below it, the text of a `PropertyDisplay` with a swatch when that has a
 * colour. It keeps no state: what it shows comes from the props, and a press goes straight to
 * `onPress`. A `canEdit` of false only makes the text lighter and doesn't disable the press, so
 * the owner decides what a press on such a tile does.
 */
import * as React from "react";
import { StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import type { PropertyDisplay } from "./translate";

export interface ValueTileProps {
  /**
   * When missing it becomes an empty text, whose line still takes up its height. A screen reader
   * hears it followed by the value, if there is one.
   */
  label?: string;
  /** Without it the tile shows its label alone. */
  display?: PropertyDisplay;
  /** So many tiles fill a row. */
  columns: number;
  /** For values that are too long for the usual size. */
  isSmall: boolean;
  onPress: () => void;
}

/** One value of a slot, or one segment of its light effect. */
export const ValueTile = ({ label = "", display, columns, isSmall, onPress }: ValueTileProps) => (
  <View style={[styles.cell, { width: `${100 / columns}%` }]}>
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={display ? `${label} ${display.value}` : label}
      onPress={onPress}
      style={styles.tile}
    >
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      {display && (
        <View style={styles.value}>
          {!!display.bg && <View style={[styles.swatch, { backgroundColor: display.bg }]} />}
          <Text
            numberOfLines={2}
            style={[styles.text, isSmall && styles.small, display.canEdit === false && styles.fixed]}
          >
            {display.value}
          </Text>
        </View>
      )}
    </TouchableOpacity>
  </View>
);

/**
 * The padding lies inside the cell's percentage width, so four columns of 25% still fit in one
 * row; a margin would push the last tile onto the next. `small` and `fixed` come after `text` in
 * the style array and override its size, weight and colour.
 */
const styles = StyleSheet.create({
  cell: { padding: scale(4) },
  tile: {
    flexGrow: 1,
    minHeight: scale(56),
    alignItems: "center",
    justifyContent: "center",
    rowGap: scale(4),
    paddingVertical: scale(4),
    paddingHorizontal: scale(6),
    borderRadius: scale(10),
    backgroundColor: colors.colorBackground,
  },
  label: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  value: { maxWidth: "100%", flexDirection: "row", alignItems: "center", columnGap: scale(4) },
  swatch: {
    width: scale(12),
    height: scale(12),
    borderRadius: scale(6),
    borderWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
  text: {
    flexShrink: 1,
    textAlign: "center",
    lineHeight: dimens.setSpText(17),
    fontSize: dimens.fontSize12,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  small: { fontSize: dimens.fontSize10 },
  fixed: { fontWeight: "normal", color: colors.colorFontSubMain },
});
