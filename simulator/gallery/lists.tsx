/*
 * Shows the list widgets: rows that swipe, rows that can be reordered, a list loaded page by page,
 * and the states of a loading view. The paged sample has a real store behind it, `Messages`, which
 * is refreshed on mount and cleared on unmount. The loading view gets fixed states instead, so
 * each of them stays on screen.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { PagedList } from "../../modules/base/store/PagedList";
import { createStore } from "../../modules/base/store/Store";
import { PagedListView } from "../../modules/base/widget/list/PagedListView";
import { ReorderList } from "../../modules/base/widget/list/ReorderList";
import { CardGroup } from "../../modules/base/widget/row/CardGroup";
import { CardSlice } from "../../modules/base/widget/row/CardSlice";
import { CardText } from "../../modules/base/widget/row/CardText";
import { SwipeRow } from "../../modules/base/widget/row/SwipeRow";
import { LoadView } from "../../modules/base/widget/state/LoadView";
import { Sample } from "./Sample";

/**
 * The names serve as keys in the reorder list and in the loaded content, so they must differ from
 * each other.
 */
const rooms = ["客厅", "餐厅", "厨房", "主卧", "书房", "阳台", "玄关"];

/** Twenty-five rows, four a day, in pages that take a moment. */
class Messages extends PagedList<number> {
  override readonly pageSize = 10;

  /**
   * Pages count from 1, so page 1 is `slice(0, 10)`. Page 3 asks for rows 20 to 29 and gets the 5
   * that exist, and a later page comes back empty, without an error.
   */
  protected override async loadPage(page: number, size: number): Promise<number[]> {
    await new Promise((resolve) => setTimeout(resolve, 600));
    return Array.from({ length: 25 }, (_, i) => i).slice((page - 1) * size, page * size);
  }

  /**
   * Rows 0 to 3 fall on the 15th and rows 4 to 7 on the 14th; the last row, 24, falls on the 9th.
   * Higher rows are older, so the days run backwards down the list.
   */
  override dayOf(row: number): string {
    return `1月${15 - Math.floor(row / 4)}日`;
  }
}

function Paged() {
  // The initialiser function keeps one store across renders; calling `createStore` directly in the
  // body would make a new one each time.
  const [list] = React.useState(() => createStore(Messages));
  // Nothing is loaded until this first refresh. The cleanup clears the store when the sample goes
  // away.
  React.useEffect(() => {
    void list.refresh();
    return () => list.clearData();
  }, [list]);
  return (
    <PagedListView
      list={list}
      onRefresh={() => void list.refresh()}
      renderItem={({ item, isFirst, isLast }) => (
        <CardSlice isFirst={isFirst} isLast={isLast}>
          <CardText leftTitle={`消息 ${item + 1}`} title={list.dayOf(item)} hiddenRightRowIcon />
        </CardSlice>
      )}
    />
  );
}

/**
 * `failed` and `empty` both hold an empty list and differ only in `hasFailed`. The keys also
 * become part of the sample names, and "empty" is compared by name below.
 */
const loads = {
  loading: { value: [], isLoading: true, hasFailed: false },
  failed: { value: [], isLoading: false, hasFailed: true },
  empty: { value: [], isLoading: false, hasFailed: false },
  content: { value: rooms.slice(0, 2), isLoading: false, hasFailed: false },
};

/**
 * Only the "empty" state gets the fixed frame; for the others the style is `false`, which React
 * Native ignores. `reload` is added to each state here because it needs the sample's `say`.
 */
export const Lists = () => (
  <>
    <Sample name="SwipeRow">
      {({ say }) => (
        <CardGroup>
          {["07:00", "22:30"].map((time) => (
            <SwipeRow key={time} onDelete={say("onDelete")}>
              <CardText leftTitle={time} onPressEvent={say("onPressEvent")} />
            </SwipeRow>
          ))}
        </CardGroup>
      )}
    </Sample>
    <Sample name="ReorderList" start={rooms}>
      {({ value, set }) => (
        <View style={styles.frame}>
          <ReorderList
            data={value}
            keyOf={String}
            nameOf={String}
            rowHeight={60}
            renderItem={(room) => <CardText leftTitle={room} hiddenRightRowIcon viewStyle={styles.row} />}
            onReorder={set}
          />
        </View>
      )}
    </Sample>
    <Sample name="PagedListView, CardSlice">
      {() => (
        <View style={[styles.frame, styles.clipped]}>
          <Paged />
        </View>
      )}
    </Sample>
    {Object.entries(loads).map(([state, load]) => (
      <Sample key={state} name={`LoadView, compact, ${state}`}>
        {({ say }) => (
          <View style={state === "empty" && styles.frame}>
            <LoadView<string[]> compact of={{ ...load, reload: say("reload") }}>
              {(names) => (
                <CardGroup>
                  {names.map((name) => (
                    <CardText key={name} leftTitle={name} />
                  ))}
                </CardGroup>
              )}
            </LoadView>
          </View>
        )}
      </Sample>
    ))}
  </>
);

/**
 * Seven rows of 60 come to 420, more than the frame's 300, so the reorder list has more rows than
 * fit at once.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: "stretch", height: 300 },
  clipped: { overflow: "hidden" },
  row: { alignSelf: "center" },
});
