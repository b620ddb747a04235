/*
 * Draws a row of tappable titles in which the position of a title is the number of its page. It
 * keeps no state: a tap only reports the position through onChoose, and the bold title moves once
 * the owner passes the new number back as page.
 */
import * as React from "react";
import { StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors, dimens, scale } from "../resource";

/** By page. */
const titles = ["玩法", "自定义"];

interface PageTitlesProps {
  /**
   * Counts from zero, so 1 marks the second title; a number beyond the two titles would leave both
   * small.
   */
  page: number;
  onChoose: (page: number) => void;
}

/** The pages of the tab, the one in view written large. */
export const PageTitles = ({ page, onChoose }: PageTitlesProps) => (
  <View accessibilityRole="tablist" style={styles.row}>
    {titles.map((title, i) => (
      <TouchableOpacity
        key={title}
        accessibilityRole="tab"
        aria-selected={i === page}
        onPress={() => onChoose(i)}
        style={styles.reach}
      >
        <Text style={[styles.title, i === page && styles.chosen]}>{title}</Text>
      </TouchableOpacity>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // all stand on one line of writing
  row: { flexDirection: "row", alignItems: "baseline", paddingLeft: scale(4) },
  reach: { paddingVertical: scale(6), paddingHorizontal: scale(12) },
  title: { fontSize: dimens.fontSize16, lineHeight: dimens.setSpText(32), color: colors.colorFontSubMain },
  chosen: { fontSize: dimens.fontSize22, fontWeight: "bold", color: colors.colorFontMain },
});
