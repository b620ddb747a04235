import { observer } from "mobx-react";
import * as React from "react";
import { ActivityIndicator, FlatList, type ListRenderItem, StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import type { PagedList } from "../../store/PagedList";
import { LoadFailed } from "../state/Blank";
import { LoadingView } from "../state/LoadingView";
import { NoDataWidget } from "../state/NoDataWidget";
import { useFoot } from "../layout/PageScroll";
import { Refresh } from "./Refresh";

const texts = { end: "已加载完全部数据", more: "正在加载..." };

interface PagedListViewProps<Item> {
  list: PagedList<Item>;
  renderItem: ListRenderItem<Item>;
  onRefresh: () => void;
}

/** A list that grows while it is scrolled, and begins anew when it is pulled down. */
export const PagedListView = observer(function PagedListView<Item>({
  list,
  renderItem,
  onRefresh,
}: PagedListViewProps<Item>) {
  const foot = useFoot();
  if (list.isLoading) return <LoadingView />;
  const loadMore = () => {
    if (list.mList.length >= list.pageSize) void list.uploadingDataList();
  };
  return (
    <FlatList
      data={list.mList}
      renderItem={renderItem}
      keyExtractor={(_, position) => String(position)}
      initialNumToRender={list.pageSize}
      style={{ marginBottom: -foot }}
      contentContainerStyle={[styles.content, { paddingBottom: foot }]}
      refreshControl={<Refresh refreshing={false} onRefresh={onRefresh} />}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={list.hasFailed ? <LoadFailed onRetry={onRefresh} /> : <NoDataWidget />}
      ListFooterComponent={list.mList.length > 0 ? <Footer isEnd={list.isNoMoreData} /> : null}
    />
  );
});

const Footer = ({ isEnd }: { isEnd: boolean }) => (
  <View style={styles.footer}>
    {!isEnd && <ActivityIndicator size="small" color={colors.colorFontRemark} style={styles.spinner} />}
    <Text style={styles.text}>{isEnd ? texts.end : texts.more}</Text>
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  footer: { flexDirection: "row", alignItems: "center", justifyContent: "center", height: dimens.scaleHeight(48) },
  spinner: { marginRight: dimens.scale(8) },
  text: { fontSize: dimens.fontSize12, color: colors.colorFontRemark },
});
