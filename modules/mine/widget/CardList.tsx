/*
 * Draws rows of any kind as slices of one card in a lazy list. Each row learns its place, which
 * shapes its slice and is passed on to `renderRow`. The pull-down spinner is told that nothing is
 * refreshing, so progress has to be shown elsewhere.
 */
import type * as React from "react";
import type { Id } from "../../base/cloud/records";
import { PageList } from "../../base/widget/layout/PageScroll";
import { MOST_ROWS_AT_ONCE } from "../../base/widget/list/PagedListView";
import { Refresh } from "../../base/widget/list/Refresh";
import { CardSlice, type RowPlace } from "../../base/widget/row/CardSlice";

interface CardListProps<Row> {
  rows: readonly Row[];
  /**
   * A null or undefined id falls back to the position, such as “at 3”; an id of 0 is kept.
   */
  keyOf: (row: Row) => Id;
  renderRow: (row: Row, place: RowPlace) => React.ReactNode;
  /** With it the list can be pulled down. */
  onRefresh?: () => void;
  empty?: React.ReactElement;
}

/** A list that has no pages and may be long, as one card. */
export function CardList<Row>({ rows, keyOf, renderRow, onRefresh, empty }: CardListProps<Row>) {
  return (
    <PageList
      data={rows}
      keyExtractor={(row, position) => String(keyOf(row) ?? `at ${position}`)}
      renderItem={({ item, index }) => {
        // A single row is both first and last.
        const place = { isFirst: index === 0, isLast: index === rows.length - 1 };
        return <CardSlice {...place}>{renderRow(item, place)}</CardSlice>;
      }}
      initialNumToRender={MOST_ROWS_AT_ONCE}
      refreshControl={onRefresh && <Refresh refreshing={false} onRefresh={onRefresh} />}
      ListEmptyComponent={empty}
    />
  );
}
