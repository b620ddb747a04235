import * as React from "react";
import { StyleSheet, View } from "react-native";
import { dimens } from "../../resource/dimens";
import { Pager } from "./Pager";
import { TabStrip } from "./TabStrip";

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

const styles = StyleSheet.create({ fill: { flex: 1 } });
