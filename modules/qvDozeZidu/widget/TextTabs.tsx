/*
 * Draws a row of tabs and reports the index of the tapped one. It keeps no selection of its own,
 * so the mark moves only when the owner passes a new index. The flag isCentred decides on the
 * touchable, the dividers, the widths and the underline together.
 */
import * as React from "react";
import { StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { colors, dimens, scale } from "../resource";

interface TextTabsProps {
  /**
   * The titles are also the React keys, so no two in a row may be the same.
   */
  titles: readonly string[];
  /**
   * An index outside the titles marks no tab.
   */
  selected: number;
  onSelect: (index: number) => void;
  /** Close together, the selected one underlined, each taking one tap a second. Else they share the width. */
  isCentred?: boolean;
}

/** The titles above a pager. */
export function TextTabs({ titles, selected, onSelect, isCentred }: TextTabsProps) {
  const Tab = isCentred ? DebounceTouchableOpacity : TouchableOpacity;
  return (
    <View role="tablist" style={styles.tabs}>
      {titles.map((title, i) => (
        <React.Fragment key={title}>
          {i > 0 && !isCentred && <View style={styles.divider} />}
          <Tab
            accessibilityRole="tab"
            aria-selected={i === selected}
            onPress={() => onSelect(i)}
            style={[styles.tab, !isCentred && styles.share]}
          >
            <Text style={[styles.title, i === selected && styles.selected]}>{title}</Text>
            {isCentred && i === selected && <View style={styles.underline} />}
          </Tab>
        </React.Fragment>
      ))}
    </View>
  );
}

/**
 * The underline is placed absolutely, so a tab keeps its height and its title stays put when the
 * selection changes.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  tab: { height: scale(44), paddingHorizontal: scale(18), alignItems: "center", justifyContent: "center" },
  share: { flex: 1 },
  divider: { width: 1, height: scale(14), backgroundColor: colors.colorBorder },
  title: { fontSize: dimens.fontSize16, color: colors.colorFontRemark },
  selected: { fontWeight: "bold", color: colors.colorFontMain },
  underline: {
    position: "absolute",
    bottom: scale(3),
    width: scale(18),
    height: scale(3),
    borderRadius: scale(2),
    backgroundColor: colors.colorTheme,
  },
});
