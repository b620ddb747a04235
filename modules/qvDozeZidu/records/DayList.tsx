import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { PagedList } from "../../base/store/PagedList";
import { PagedListView } from "../../base/widget/list/PagedListView";
import { colors, dimens } from "../resource";
import { dealDate } from "../util/values";

interface DayListProps<Item> {
  list: PagedList<Item>;
  /** A memo: a long list is drawn again at each new page. */
  renderRow: (item: Item) => React.ReactNode;
  /** Stands below each day's title. */
  heads?: React.ReactNode;
}

/** A list in which each day is one card. */
export const DayList = <Item,>({ list, renderRow, heads }: DayListProps<Item>) => (
  <PagedListView
    list={list}
    onRefresh={() => void list.refresh()}
    threshold={0.1}
    renderItem={({ item, isFirst, isLast }) => (
      <View style={[styles.slice, isFirst && styles.first, isLast && styles.last]}>
        {isFirst && (
          <Text accessibilityRole="header" style={styles.day}>
            {dealDate(list.dayOf?.(item))}
          </Text>
        )}
        {isFirst && heads}
        {renderRow(item)}
      </View>
    )}
  />
);

const { scale, borderRadius: radius } = dimens;
const styles = StyleSheet.create({
  slice: { marginHorizontal: scale(12), paddingHorizontal: dimens.innerEdgeDistance, backgroundColor: colors.white },
  first: { marginTop: scale(8), borderTopLeftRadius: radius, borderTopRightRadius: radius },
  last: { paddingBottom: scale(8), borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  day: {
    paddingTop: scale(16),
    paddingBottom: scale(6),
    fontSize: dimens.fontSize16,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
});
