/*
 * Shows the gateway's network checks and starts or stops a run. The store holds the list, the
 * results and the state of the run; this page draws them and passes the button's press on. Opening
 * loads the list, a press asks the gateway to begin, and the rows then fill one by one as reports
 * reach the store.
 */
import type * as React from "react";
import { ActivityIndicator, Image, StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images as base } from "../../base/resource/images";
import { BigButton } from "../../base/widget/button/BigButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { LoadView } from "../../base/widget/state/LoadView";
import type { NetworkCheckItem } from "../Api";
import { images } from "../resource/images";
import { strings } from "../resource/strings";
import type { PacketLossRateStore } from "./PacketLossRateStore";

const texts = strings.check;

/** "丢包率". Leaving it doesn't stop the gateway's run. */
export class PacketLossRatePage extends BasePage<
  { PacketLossRateStore: typeof PacketLossRateStore },
  FromLaunch<{ iotId: string }>
> {
  protected override readonly pageTitle = texts.title;

  private readonly store = this.props.PacketLossRateStore;

  override onOpen(): void {
    // This load also gives the store its `iotId`, which the start and stop requests need, so it
    // has to come before a press of the button.
    this.holdStore(this.store, () => this.store.getNetworkQualityListAPi(this.props.route.params.iotId));
  }

  /**
   * A row has one mark at a time: a tick with a result, a spinner while one is awaited, otherwise
   * an empty circle. They can't overlap, because the store doesn't await an item that has a
   * result. With the text "A", the value "12" and the unit "ms" the row reads "A 12ms"; without a
   * value the unit is left out too.
   */
  private readonly renderCheck = ({ checkItem, describeText, unit }: NetworkCheckItem) => {
    // Undefined alone means no result; an empty reported text still earns the tick.
    const value = this.store.results.get(checkItem);
    const isAwaited = this.store.isAwaited(checkItem);
    return (
      <View key={checkItem} accessible aria-busy={isAwaited} accessibilityLiveRegion="polite" style={styles.check}>
        {value !== undefined && <Image source={base.icon_success()} style={styles.mark} />}
        {isAwaited && <ActivityIndicator color={colors.colorTheme} style={styles.mark} />}
        {value === undefined && !isAwaited && <View style={[styles.mark, styles.circle]} />}
        <Text style={styles.text}>{`${describeText ?? ""} ${value === undefined ? "" : value + (unit ?? "")}`}</Text>
      </View>
    );
  };

  override renderContent(): React.ReactNode {
    // While the list loads, a run can't be started, but one in progress can still be stopped. The
    // button's title and the status line both follow `isChecking`.
    const { checkList, isChecking } = this.store;
    return (
      <PageScroll>
        <Image source={images.picSearch()} style={styles.picture} />
        <Text accessibilityLiveRegion="polite" style={styles.status}>
          {isChecking ? texts.running : ""}
        </Text>
        <View style={styles.checks}>
          <LoadView of={checkList} compact empty={null}>
            {(checks) => <CardGroup>{checks.map(this.renderCheck)}</CardGroup>}
          </LoadView>
        </View>
        <BigButton
          title={isChecking ? texts.stop : texts.start}
          isCanClick={!checkList.isLoading || isChecking}
          onPressEvent={() => void this.store.setCheckAction()}
        />
      </PageScroll>
    );
  }
}

/**
 * The status keeps its least height while its text is empty, so the rows below don't jump when a
 * run starts. The circle's radius is half the mark's width, 10 of 20, which makes it round.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: "center", width: scale(160), height: scale(160), marginTop: scale(24) },
  status: { minHeight: scale(24), textAlign: "center", fontSize: dimens.fontSize16, color: colors.colorFontMain },
  checks: { flexGrow: 1, marginBottom: scale(24) },
  check: {
    width: scale(343),
    minHeight: scale(50),
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: dimens.innerEdgeDistance,
  },
  mark: { width: scale(20), height: scale(20), marginRight: scale(12) },
  circle: { borderRadius: scale(10), borderWidth: 1.5, borderColor: colors.colorBorder },
  text: { flex: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
