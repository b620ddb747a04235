import { observer } from "mobx-react";
import * as React from "react";
import { ActivityIndicator, type NativeScrollEvent, StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import type { PagedList } from "../../store/PagedList";
import { LoadFailed } from "../state/Blank";
import { LoadingView } from "../state/LoadingView";
import { NoDataWidget } from "../state/NoDataWidget";
import { PageList } from "../layout/PageScroll";
import { Refresh } from "./Refresh";

const texts = { end: "已加载完全部数据", more: "正在加载..." };

export interface PagedRow<Item> {
  item: Item;
  index: number;
  /** Of the list, or in a list by days of its day. */
  isFirst: boolean;
  isLast: boolean;
}

interface PagedListViewProps<Item> {
  list: PagedList<Item>;
  /** It follows no observable: a row that reads one is an `observer`, which also spares it needless drawing. */
  renderItem: (row: PagedRow<Item>) => React.ReactElement | null;
  /** With it the list can be pulled down. */
  onRefresh?: () => void;
  /** The indicator of the pull turns while the list loads anew; "always": the first time too, in place of the loading view. */
  showsRefresh?: boolean | "always";
  /** "正在加载..." stands below the rows only while a next page is under way, not wherever more may follow. */
  hidesIdleFooter?: boolean;
  /** "暂无数据", if not told otherwise. */
  empty?: React.ReactElement;
  /** How near the end the next page is asked for, in visible lengths. */
  threshold?: number;
}

/** A list that grows while it is scrolled, in its four states. */
export const PagedListView = observer(function PagedListView<Item>(props: PagedListViewProps<Item>) {
  const { list, renderItem, onRefresh, showsRefresh, empty = <NoDataWidget />, threshold = 0.5 } = props;
  if (list.isLoading && showsRefresh !== "always") return <LoadingView />;

  const rows = list.mList;
  const loadMore = () => void list.uploadingDataList();
  // a short list never leaves its end, and so wouldn't ask again for a page that has failed
  const loadMoreAtEnd = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    if (contentOffset.y + layoutMeasurement.height * (1 + threshold) >= contentSize.height) loadMore();
  };
  const isApart = (item: Item, other?: Item) => other === undefined || list.dayOf?.(item) !== list.dayOf?.(other);
  const failure = <LoadFailed onRetry={onRefresh ?? (() => void list.refresh())} />;
  return (
    <PageList
      data={rows}
      renderItem={({ item, index }) =>
        renderItem({ item, index, isFirst: isApart(item, rows[index - 1]), isLast: isApart(item, rows[index + 1]) })
      }
      keyExtractor={(item, position) => String(list.idOf?.(item) ?? `at ${position}`)}
      initialNumToRender={MOST_ROWS_AT_ONCE}
      refreshControl={onRefresh && <Refresh refreshing={!!showsRefresh && list.isRefreshing} onRefresh={onRefresh} />}
      onEndReached={loadMore}
      onEndReachedThreshold={threshold}
      onScrollEndDrag={({ nativeEvent }) => loadMoreAtEnd(nativeEvent)}
      ListEmptyComponent={list.isLoading ? null : list.hasFailed ? failure : empty}
      ListFooterComponent={rows.length > 0 ? <Footer list={list} hidesIdle={props.hidesIdleFooter} /> : null}
    />
  );
});

/** Those beyond are drawn when they come near the screen. */
export const MOST_ROWS_AT_ONCE = 100;

interface FooterProps {
  list: Pick<PagedList<unknown>, "isNoMoreData" | "isUpLoading">;
  hidesIdle?: boolean;
}

const Footer = observer(({ list: { isNoMoreData, isUpLoading }, hidesIdle }: FooterProps) => {
  const isWaiting = !isNoMoreData && (isUpLoading || !hidesIdle);
  // as high without a text: a list that shrinks at its end asks for the next page again
  return (
    <View style={styles.footer}>
      {isWaiting && <ActivityIndicator size="small" color={colors.colorFontRemark} style={styles.spinner} />}
      <Text style={styles.text}>{isNoMoreData ? texts.end : isWaiting && texts.more}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  footer: { flexDirection: "row", alignItems: "center", justifyContent: "center", height: scaleHeight(48) },
  spinner: { marginRight: scale(8) },
  text: { fontSize: dimens.fontSize12, color: colors.colorFontRemark },
});
