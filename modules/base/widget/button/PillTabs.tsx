/*
 * Lays the titles out as tabs in a row and reports the index of a pressed one. It keeps no
 * selection of its own: the highlight moves only when the owner passes a new selected index. Each
 * tab is a separate debounced touchable, so a press on one doesn't hold back a press on another.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { DebounceTouchableOpacity } from "./DebounceTouchableOpacity";

interface PillTabsProps {
  /**
   * Each title is also the key of its tab, so no two may be equal.
   */
  titles: readonly string[];
  /**
   * Index into titles, counted from 0; with one outside the list, such as -1, no tab is
   * highlighted.
   */
  selected: number;
  /** Also for the tab that is selected already; once per second for each. */
  onSelect: (index: number) => void;
  /** The selected tab has the theme's colour, not white. */
  isFilled?: boolean;
}

/** A few tabs of equal width on a rounded track. */
export const PillTabs = ({ titles, selected, onSelect, isFilled }: PillTabsProps) => (
  <View role="tablist" style={styles.track}>
    {titles.map((title, i) => (
      <DebounceTouchableOpacity
        key={title}
        accessibilityRole="tab"
        aria-selected={i === selected}
        onPress={() => onSelect(i)}
        style={[styles.tab, i === selected && (isFilled ? styles.filled : styles.white)]}
      >
        <Text numberOfLines={1} style={[styles.title, i === selected && (isFilled ? styles.onFilled : styles.onWhite)]}>
          {title}
        </Text>
      </DebounceTouchableOpacity>
    ))}
  </View>
);

/**
 * The radii follow from the heights: a tab is 40 high with a radius of 20, the track adds 2 above
 * and below, which gives 44 and a radius of 22. Whoever changes one must change the others to keep
 * the ends round.
 */
const styles = StyleSheet.create({
  track: {
    flexDirection: "row",
    alignSelf: "stretch",
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance,
    padding: scale(2),
    borderRadius: scale(22),
    backgroundColor: colors.order.changeInvoiceTypeBg,
  },
  tab: { flex: 1, height: scale(40), alignItems: "center", justifyContent: "center", borderRadius: scale(20) },
  white: { backgroundColor: colors.white },
  filled: { backgroundColor: colors.colorTheme },
  title: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  onWhite: { color: colors.colorFontMain },
  onFilled: { color: colors.white },
});
