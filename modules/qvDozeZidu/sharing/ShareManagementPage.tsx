import type * as React from "react";
import { StyleSheet } from "react-native";
import { BigCardButton } from "../../base/widget/button/BigCardButton";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { DeviceShareRecord } from "../cloud/sharing";
import { SHARE_STATUS } from "../constant/options";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { colors, dimens, images, scale } from "../resource";
import type { ShareManagementSource } from "./ShareManagementStore";
import { strings } from "./strings";

const texts = strings.ShareManagement;
const over = { text: texts.loseEfficacy, color: colors.colorFontRemark };

const STATES: Record<string, { text: string; color: string; isAlive?: boolean } | undefined> = {
  [SHARE_STATUS.waiting]: { text: texts.waitingToReceive, color: colors.colorTheme, isAlive: true },
  [SHARE_STATUS.accepted]: { text: texts.agree, color: colors.colorFontMain, isAlive: true },
  [SHARE_STATUS.cancelled]: over,
  [SHARE_STATUS.lost]: over,
};

/** "门锁共享管理" */
export class ShareManagementPage extends LockPage<{ ShareManagementStore: ShareManagementSource }> {
  private readonly store = this.props.DozeZiduStore.ShareManagementStore;

  override navigationOptions(): NavigationBarProps {
    const { shares, showShareCheck } = this.store;
    const mode = showShareCheck ? texts.finish : texts.management;
    return { title: texts.pageTitle, rightText: shares.value.length > 0 ? mode : undefined, leftRightWidth: scale(60) };
  }

  override onRightPress(): void {
    const { store } = this;
    if (store.shares.value.length > 0) store.setCheck(!store.showShareCheck);
  }

  override onOpen(): void {
    this.holdStore(this.store, () => {});
  }

  /** After a new share a second list lies above this one, and takes the store's rows with it when it closes. */
  override onShow(): void {
    void this.store.getShareList(this.iotId);
  }

  override renderContent(): React.ReactNode {
    return (
      <WithLock>
        {() => (
          <LoadView of={this.store.shares} isEmpty={() => false}>
            {(shares) => (
              <PageScroll>
                <CardGroup>{shares.map((share, i) => this.renderShare(share, i))}</CardGroup>
                <BigCardButton
                  title={texts.addShare}
                  viewStyle={styles.below}
                  onPressEvent={() => this.props.navigation.navigate("MobileSharePage")}
                />
              </PageScroll>
            )}
          </LoadView>
        )}
      </WithLock>
    );
  }

  private renderShare(share: DeviceShareRecord, position: number): React.ReactNode {
    const { store } = this;
    const state = STATES[share.statusCode];
    return (
      <CardText
        key={position}
        size="middle"
        hiddenRightRowIcon
        leftIcon={store.showShareCheck && state?.isAlive ? images.red_delete_icon() : undefined}
        leftIconStyle={styles.mark}
        leftTitle={share.userPhoneNo}
        leftRemarkText={share.dateTime ?? undefined}
        leftRemarkTextStyle={styles.date}
        title={state?.text}
        titleStyle={{ color: state?.color }}
        onPressEvent={store.showShareCheck ? () => void store.cancelShare(share) : undefined}
      />
    );
  }
}

const styles = StyleSheet.create({
  mark: { width: scale(24), height: scale(24), marginRight: scale(12) },
  date: { marginTop: scale(2) },
  below: { marginTop: dimens.upAndDownSpacing },
});
