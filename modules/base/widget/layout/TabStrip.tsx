import * as React from "react";
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

interface TabStripProps {
  titles: readonly string[];
  tab: number;
  onTab: (tab: number) => void;
  /** Only words; white pills on a rounded bar; or the same with the current title in the theme's colour. */
  look?: "words" | "plain" | "theme";
}

/** A row of titles that scrolls, and keeps the current one in the middle. */
export class TabStrip extends React.Component<TabStripProps> {
  private readonly scroll = React.createRef<ScrollView>();
  private readonly row = React.createRef<View>();
  private readonly current = React.createRef<View>();

  override componentDidUpdate(last: TabStripProps): void {
    const { tab, look = "words" } = this.props;
    if (last.tab === tab || !this.row.current) return;
    const visible = dimens.screenWidth - (look === "words" ? 0 : 2 * dimens.outEdgeDistance);
    // measured only now: places that every title reports make the browser lay the page out again and again
    this.current.current?.measureLayout(this.row.current, (x, _, width) =>
      this.scroll.current?.scrollTo({ x: Math.max(0, x + (width - visible) / 2) }),
    );
  }

  override render() {
    const { titles, tab, onTab, look = "words" } = this.props;
    const shape = look === "words" ? words : pills;
    return (
      <ScrollView
        ref={this.scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        // a lone title as wide as the bar would look like a button
        style={[styles.strip, shape.strip, titles.length === 1 && styles.narrow]}
        contentContainerStyle={titles.length > 1 && styles.grow}
      >
        <View ref={this.row} role="tablist" style={[styles.titles, shape.titles]}>
          {titles.map((title, i) => (
            <TouchableOpacity
              key={i}
              ref={i === tab ? this.current : undefined}
              accessibilityRole="tab"
              aria-selected={i === tab}
              onPress={() => onTab(i)}
              // React Native measures titles that stick to the top as if they had scrolled on: a finger that moves by a
              // point would count as below them (its issues 51763 and 51290)
              pressRetentionOffset={{ bottom: 1e5 }}
              style={[styles.tab, shape.tab, i === tab && shape.current]}
            >
              <Text
                numberOfLines={1}
                style={[styles.title, i === tab && [styles.current, look === "theme" && styles.themed]]}
              >
                {title}
              </Text>
            </TouchableOpacity>
          ))}
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  narrow: { alignSelf: "flex-start" },
  grow: { flexGrow: 1 },
  titles: { flexGrow: 1, flexDirection: "row" },
  tab: { alignItems: "center", justifyContent: "center" },
  title: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  current: { fontWeight: "bold", color: colors.colorFontMain },
  themed: { color: colors.colorTheme },
});
const words = StyleSheet.create({
  strip: {},
  titles: { paddingHorizontal: scale(6) },
  tab: { height: scale(44), paddingHorizontal: scale(10) },
  current: {},
});
const pills = StyleSheet.create({
  strip: {
    marginHorizontal: dimens.outEdgeDistance,
    marginVertical: scale(10),
    borderRadius: scale(21),
    backgroundColor: "rgba(118, 118, 128, 0.1)",
  },
  titles: { padding: scale(3) },
  tab: { flexGrow: 1, height: scale(36), paddingHorizontal: scale(20), borderRadius: scale(18) },
  current: { backgroundColor: colors.white },
});
