/*
 * Draws a paged list in which the rows of one day look like a single card. PagedListView tells
 * each row whether it is the first or the last of its group, and CardSlice and the styles shape
 * the slice to match. Only a first row carries the day's title, made from the list's optional
 * dayOf, with heads below it. The caller's renderRow supplies the rest.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import type { PagedList } from "../../base/store/PagedList";
import { PagedListView } from "../../base/widget/list/PagedListView";
import { CardSlice } from "../../base/widget/row/CardSlice";
import { colors, dimens, scale } from "../resource";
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
    showsRefresh
    hidesIdleFooter
    threshold={0.1}
    renderItem={({ item, isFirst, isLast }) => (
      <CardSlice
        isFirst={isFirst}
        isLast={isLast}
        viewStyle={[styles.slice, isFirst && styles.first, isLast && styles.last]}
      >
        {isFirst && (
          <Text accessibilityRole="header" style={styles.day}>
            {dealDate(list.dayOf?.(item))}
          </Text>
        )}
        {isFirst && heads}
        {renderRow(item)}
      </CardSlice>
    )}
  />
);

/**
 * The margin belongs to a day's first slice alone; on the others it would split the card.
 */
const styles = StyleSheet.create({
  slice: { width: scale(343), paddingHorizontal: dimens.innerEdgeDistance },
  first: { marginTop: dimens.upAndDownSpacing },
  last: { paddingBottom: scale(8) },
  day: {
    paddingTop: scale(16),
    paddingBottom: scale(6),
    fontSize: dimens.fontSize16,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
});
