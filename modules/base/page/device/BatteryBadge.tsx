/*
 * Draws a battery's charge as a small outlined cell with its pole, followed by the percentage in
 * words.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

/**
 * Exclusive: 19 is drawn in red, 20 in the ordinary colour.
 */
const LOW_PERCENT = 20;
/**
 * Serves both as the visible text and as the accessibility label, so the two can't differ.
 */
const text = (percent: number) => `电量 ${percent}%`;

/**
 * The fill's flex is the share of the cell: 50 gives 0.5, and a lone child whose flex is below 1
 * takes just that part of the width.
 */
export function BatteryBadge({ percent }: { percent: number }): React.ReactNode {
  const color = percent < LOW_PERCENT ? colors.red : colors.colorFontSubMain;
  return (
    <View style={styles.badge} accessible accessibilityLabel={text(percent)}>
      <View style={[styles.outline, { borderColor: color }]}>
        <View style={{ flex: percent / 100, backgroundColor: color, borderRadius: 1 }} />
      </View>
      <View style={[styles.pole, { backgroundColor: color }]} />
      <Text style={[styles.text, { color }]}>{text(percent)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { flexDirection: "row", alignItems: "center", height: scale(28) },
  outline: {
    flexDirection: "row",
    width: scale(22),
    height: scale(11),
    padding: 1.5,
    borderWidth: 1,
    borderRadius: 3,
  },
  pole: { width: 2, height: scale(5), marginLeft: 1, borderTopRightRadius: 1, borderBottomRightRadius: 1 },
  text: { marginLeft: scale(6), fontSize: dimens.fontSize12 },
});
