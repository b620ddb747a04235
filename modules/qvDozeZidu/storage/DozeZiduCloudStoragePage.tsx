/*
 * Shows how long a lock's videos are kept and lets the user buy the chosen plan. On opening, it
 * hands the store the lock's id and two callbacks, so that the store can ask whether the page is
 * in sight and open the result page without knowing the navigation. A tap on the button goes
 * through the store to its Purchase, and a modal counts the seconds while that waits for the
 * cloud. A return to the page brings up a result that is still due.
 */
import { Observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { platform } from "../../base/phone/platform";
import { throttle } from "../../base/util/throttle";
import { WideButton } from "../../base/widget/button/WideButton";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadFailed } from "../../base/widget/state/Blank";
import { LoadView } from "../../base/widget/state/LoadView";
import type { CloudStorageStatus } from "../cloud/records";
import { LockPage } from "../core/LockPage";
import { colors, dimens, scale } from "../resource";
import { cameraImages } from "../resource/cameraImages";
import { wholeNumber } from "../util/values";
import { LoadingModal, RightView, StatusCard } from "./cards";
import type { DozeZiduCloudStorageSource } from "./DozeZiduCloudStorageStore";
import { StorageList } from "./StorageList";
import { strings } from "./strings";

/**
 * The status serves as the index: 0 gives the text with the end time, 1 and 2 the texts after it,
 * and a number beyond these gives undefined.
 */
function statusText({ status, endTime }: Partial<CloudStorageStatus>): string | undefined {
  const texts = [strings.validStorageStatusTip(endTime), strings.invalidStorageStatusTip, strings.noStorageStatusTip];
  return texts[wholeNumber(status)];
}

/** "云存储": how long the videos are kept, and the plans to buy. */
export class DozeZiduCloudStoragePage extends LockPage<{ DozeZiduCloudStorageStore: DozeZiduCloudStorageSource }> {
  private readonly store = this.props.DozeZiduStore.DozeZiduCloudStorageStore;
  /**
   * The throttle covers quick double taps. An order that takes longer than a second is left to the
   * keyed action in Purchase.createOrder.
   */
  private readonly buy = throttle(() => void this.store.buy(), 1000);

  override navigationOptions(): NavigationBarProps {
    return { title: strings.title, rightImageSrc: cameraImages.sdCard(), rightLabel: strings.orders };
  }

  override onRightPress(): void {
    // without an id the list would hold the orders of all devices
    if (this.iotId) this.props.navigation.navigate("OrderList", { iotId: this.iotId });
  }

  override onOpen(): void {
    // `isShown` is passed as a function because the answer is needed later, when the result
    // arrives, and not as it is now.
    const showResult = () => this.props.navigation.navigate("DozeZiduPayResultPage");
    this.holdStore(this.store, () => this.store.initData(this.iotId, { isShown: () => this.isShown, showResult }));
  }

  override onShow(): void {
    // not from within the change of the page in sight
    void Promise.resolve().then(() => this.store.showDueResult());
  }

  /**
   * On an iPhone the answer from Alipay doesn't start the wait, so the return to the app does.
   * Without a payment under way, checkResult ignores the call.
   */
  override onAppActive(): void {
    if (platform === "ios") this.store.purchase.checkResult();
  }

  override renderContent(): React.ReactNode {
    return <LoadView of={this.props.DozeZiduStore.LockDetailStore.record}>{() => this.renderOffer()}</LoadView>;
  }

  private renderOffer(): React.ReactNode {
    const { storageStatus, selectedCombo } = this.store;
    // Tested against null and undefined alone, so an id of 0 would still count as a plan that can
    // be bought.
    const canBuy = selectedCombo?.id != null;
    return (
      <PageScroll>
        {storageStatus.hasFailed ? (
          <LoadFailed compact onRetry={() => void storageStatus.reload()} />
        ) : (
          <StatusCard remark={strings.openStorageTip}>{statusText(storageStatus.value)}</StatusCard>
        )}
        <StorageList store={this.store} />
        <WideButton
          title={strings.startBuy}
          isCanClick={canBuy}
          onPressEvent={this.buy}
          buttonStyle={[styles.buy, !canBuy && styles.disableWhite]}
          titleStyle={[styles.buyTitle, !canBuy && styles.disableBlack]}
        />
        <Text style={styles.tip}>{strings.buyTip1}</Text>
        <Text style={styles.tip}>{strings.buyTip2}</Text>
        <RightView />
      </PageScroll>
    );
  }

  override onCustomizeView(): React.ReactNode {
    // Drawn inside an Observer, so that the countdown redraws this small part each second and not
    // the whole page. A Modal would lie over other pages too, hence the test for being shown.
    const renderWait = () => {
      const left = this.store.purchase.payResultLeftTime;
      return left !== undefined && this.isShown ? <LoadingModal title={strings.countdown(left)} /> : null;
    };
    return <Observer>{renderWait}</Observer>;
  }
}

/**
 * The two `disable` styles come last in their arrays above, so their colours win over those of
 * `buy` and `buyTitle`.
 */
const styles = StyleSheet.create({
  buy: {
    width: dimens.screenWidth - 2 * dimens.outEdgeDistance,
    marginTop: scale(20),
    marginBottom: scale(12),
    borderRadius: scale(25),
    backgroundColor: colors.white,
  },
  buyTitle: { fontWeight: "bold", color: colors.colorFontMain },
  disableWhite: { backgroundColor: "rgba(255, 255, 255, 0.6)" },
  disableBlack: { fontWeight: "normal", color: "rgba(23, 28, 38, 0.6)" },
  tip: {
    textAlign: "center",
    lineHeight: dimens.setSpText(20),
    fontSize: dimens.fontSize12,
    color: colors.colorFontRemark,
  },
});
