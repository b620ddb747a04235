/*
 * Draws the lines of a summary as a right-aligned column, each cut to one row. The dot stands
 * before the first line only, so a summary without lines shows no dot even if it has a colour.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors, dimens, scale } from "../resource";
import type { Summary } from "./summary";

/** The values at the right end of a card. */
export const SummaryLines = ({ lines, dot }: Summary) => (
  <View style={styles.column}>
    {lines.map((line, i) => (
      <View key={i} style={styles.line}>
        {i === 0 && !!dot && <View style={[styles.dot, { backgroundColor: dot }]} />}
        <Text numberOfLines={1} style={styles.text}>
          {line}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * The dot is round because its radius is half its side, 7 of 14. Both column and text may shrink,
 * so a long line is truncated.
 */
const styles = StyleSheet.create({
  column: { flexShrink: 1, maxWidth: scale(200), gap: scale(2), marginLeft: scale(8), marginRight: scale(4) },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: scale(6) },
  dot: {
    width: scale(14),
    height: scale(14),
    borderRadius: scale(7),
    borderWidth: dimens.hairlineWidth,
    borderColor: colors.colorFontMain,
  },
  text: { flexShrink: 1, fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
