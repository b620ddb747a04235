import * as React from "react";
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { Pager } from "./Pager";

interface TabViewProps {
  titles: readonly string[];
  /** The tab to show. */
  tab: number;
  /** The user turns to this tab, by its title or with a swipe. */
  onTab: (tab: number) => void;
  /** Draws what a tab holds: that of the shown one, and of its neighbours, which a swipe uncovers. */
  children: (tab: number) => React.ReactNode;
}

/** Pages under a row of titles; the row scrolls, and keeps the current title in the middle. */
export function TabView({ titles, tab, onTab, children }: TabViewProps) {
  return (
    <View style={styles.fill}>
      <TabStrip titles={titles} tab={tab} onTab={onTab} />
      <Pager width={dimens.screenWidth} page={tab} onTurn={onTab} style={styles.fill}>
        {titles.map((_, i) => (
          <React.Fragment key={i}>{Math.abs(i - tab) <= 1 && children(i)}</React.Fragment>
        ))}
      </Pager>
    </View>
  );
}

class TabStrip extends React.Component<Omit<TabViewProps, "children">> {
  private readonly scroll = React.createRef<ScrollView>();
  private readonly row = React.createRef<View>();
  private readonly current = React.createRef<View>();

  override componentDidUpdate(last: { tab: number }): void {
    if (last.tab === this.props.tab || !this.row.current) return;
    // measured only now: places that every title reports make the browser lay the page out again and again
    this.current.current?.measureLayout(this.row.current, (x, _, width) =>
      this.scroll.current?.scrollTo({ x: Math.max(0, x + (width - dimens.screenWidth) / 2) }),
    );
  }

  override render() {
    const { titles, tab, onTab } = this.props;
    return (
      <ScrollView ref={this.scroll} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        <View ref={this.row} role="tablist" style={styles.titles}>
          {titles.map((title, i) => (
            <TouchableOpacity
              key={i}
              ref={i === tab ? this.current : undefined}
              accessibilityRole="tab"
              aria-selected={i === tab}
              onPress={() => onTab(i)}
              style={styles.tab}
            >
              <Text style={[styles.title, i === tab && styles.current]}>{title}</Text>
            </TouchableOpacity>
          ))}
        </View>
      </ScrollView>
    );
  }
}

const { scale } = dimens;
const styles = StyleSheet.create({
  fill: { flex: 1 },
  strip: { flexGrow: 0, flexShrink: 0 },
  titles: { flexDirection: "row", paddingHorizontal: scale(6) },
  tab: { height: scale(44), justifyContent: "center", paddingHorizontal: scale(10) },
  title: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  current: { fontWeight: "bold", color: colors.colorFontMain },
});
