/*
 * Shows the firmware upgrades already made in a home, newest request first from page 1. Opening
 * the page takes hold of the store and asks it for a fresh list; the list view then reads the
 * store itself, gives Row one record with its place in the list, and calls the store's refresh
 * again when a refresh is wanted.
 */
import dayjs from "dayjs";
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { PagedListView, type PagedRow } from "../../base/widget/list/PagedListView";
import { colors, dimens, scale } from "../resource";
import { CardSlice } from "../../base/widget/row/CardSlice";
import type { UpgradeRecord } from "./cloud";
import { ProductPicture } from "./pieces";
import { texts } from "./strings";
import type { UpgradeHistoryStore } from "./UpgradeHistoryStore";

export class UpgradeHistoryPage extends BasePage<{ UpgradeHistoryStore: typeof UpgradeHistoryStore }> {
  protected override readonly pageTitle = texts.history;

  override onOpen(): void {
    const { UpgradeHistoryStore: store } = this.props;
    this.holdStore(store, () => store.refresh());
  }

  override renderContent(): React.ReactNode {
    const { UpgradeHistoryStore: store } = this.props;
    // The row's fields are spread into props, so memo compares them one by one; a new wrapper
    // object around an unchanged record causes no redraw.
    return <PagedListView list={store} renderItem={(row) => <Row {...row} />} onRefresh={() => void store.refresh()} />;
  }
}

/**
 * The line is drawn above a row unless it is the first, so three records get two lines. A record
 * without upgradeTime shows no date, and a missing version or module name enters the summary as an
 * empty string.
 */
const Row = React.memo(({ item, isFirst, isLast }: PagedRow<UpgradeRecord>) => (
  <CardSlice isFirst={isFirst} isLast={isLast}>
    <View style={styles.row}>
      <ProductPicture address={item.productImage} />
      <View style={[styles.texts, !isFirst && styles.lineAbove]}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.name}>
            {item.deviceNickName}
          </Text>
          {!!item.upgradeTime && <Text style={styles.date}>{dayjs(item.upgradeTime).format("YYYY年MM月DD日")}</Text>}
        </View>
        <Text style={styles.summary}>{texts.upgradeSummary(item.destVersion ?? "", item.moduleNickName ?? "")}</Text>
      </View>
    </View>
  </CardSlice>
));

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: dimens.innerEdgeDistance,
    columnGap: scale(12),
  },
  texts: { flex: 1, paddingVertical: scale(14), paddingRight: dimens.innerEdgeDistance, rowGap: scale(6) },
  lineAbove: { borderTopWidth: dimens.hairlineWidth, borderColor: colors.colorBorder },
  head: { flexDirection: "row", alignItems: "center", columnGap: scale(8) },
  name: { flex: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  date: { fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  summary: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
});
