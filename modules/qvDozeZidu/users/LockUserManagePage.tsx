/*
 * Draws the lock's administrator, its other users and the count of unassigned keys from the
 * store's portal, which one call of getMemberList fills. That call is made at the start, on a
 * later focus and on a pull, so the lists catch up with what other pages have changed. LoadView
 * hands the loaded value to the body, and taps lead on to the pages for one user, for a new user
 * or for the unassigned keys. The synchronisation button goes through getDataSync on the same
 * store.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { CommonModal } from "../../base/plugin/CommonModal";
import { WideButton } from "../../base/widget/button/WideButton";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { Refresh } from "../../base/widget/list/Refresh";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { VirtualUser } from "../cloud/records";
import { ManagePage } from "../core/ManagePage";
import { colors, dimens, scale } from "../resource";
import type { DozeZiduUserManagerSource } from "./DozeZiduUserManagerStore";
import { PAGETYPE } from "./DozeZiduUserNameStore";
import { headOf, images } from "./images";
import { strings } from "./strings";

/** "用户管理": the administrator, the other users, and the keys that belong to nobody. */
export class LockUserManagePage extends ManagePage<{ DozeZiduUserManagerStore: DozeZiduUserManagerSource }> {
  protected readonly store = this.props.DozeZiduStore.DozeZiduUserManagerStore;

  protected override begin(): void {
    void this.store.getMemberList();
  }

  /**
   * Coming back from a page that adds, renames or deletes a user has to load the list again, since
   * this page keeps no copy of its own.
   */
  override onFocus(): void {
    const { store } = this;
    // the first load is under way already
    if (this.holds(store) && !store.portal.isLoading) void store.getMemberList();
  }

  override navigationOptions(): NavigationBarProps {
    // Until the page is ready there is no icon to press, and onRightPress checks isReady again
    // before it navigates.
    const rightImageSrc = this.isReady ? images.lock_add_user_icon() : undefined;
    return { title: strings.lock_user_manager, rightImageSrc, rightLabel: strings.addUser };
  }

  override onRightPress(): void {
    if (this.isReady) this.props.navigation.navigate("DozeZiduUserNamePage", { pageType: PAGETYPE.ADDUSER });
  }

  private readonly openUnassigned = () => {
    const { noBindTotal, virtualUserInfos } = this.store.portal.value;
    // The order of the checks decides the message: 0 keys gives the first one even when there are
    // no users, 3 keys without other users gives the second, and 3 keys with 2 users opens the key
    // list. The administrator doesn't count as a user here.
    if (noBindTotal < 1) CommonModal.showShort(strings.user_manager_un_group);
    else if (virtualUserInfos.length === 0) CommonModal.showShort(strings.needsUser);
    else this.props.navigation.navigate("LockKeyListPage");
  };

  /**
   * An arrow property, so that map can call it without losing `this`. The remark is left out
   * unless openLockType is text.
   */
  private readonly renderUser = ({ virtualUserId, virtualUserNickname, avatar, openLockType }: VirtualUser) => (
    <CardText
      key={virtualUserId}
      size="big"
      leftIcon={headOf(avatar)}
      leftIconStyle={styles.head}
      leftTitle={virtualUserNickname}
      leftRemarkText={typeof openLockType === "string" ? openLockType : undefined}
      leftRemarkTextStyle={styles.remark}
      onPressEvent={() => this.props.navigation.navigate("DozeZiduUserDetailPage", { userId: virtualUserId })}
    />
  );

  protected renderBody(): React.ReactNode {
    const { store } = this;
    // The administrator's card needs a nickname; `!!` turns an empty one into false, which React
    // draws as nothing. The red point shows as soon as noBindTotal isn't 0.
    return (
      <LoadView of={store.portal}>
        {({ adminInfo, virtualUserInfos, noBindTotal }) => (
          <PageScroll
            refreshControl={
              <Refresh refreshing={store.portal.isUnderWay} onRefresh={() => void store.getMemberList()} />
            }
          >
            <CardGroup>{!!adminInfo?.virtualUserNickname && this.renderUser(adminInfo)}</CardGroup>
            {virtualUserInfos.length > 0 && <Caption text={strings.otherUsers} />}
            <CardGroup>{virtualUserInfos.map(this.renderUser)}</CardGroup>
            <CardGroup>
              <CardText
                size="big"
                leftIcon={images.lock_ungroup_icon()}
                leftIconStyle={styles.head}
                leftTitle={strings.group_title}
                leftRemarkText={strings.count(noBindTotal)}
                leftRemarkTextStyle={styles.remark}
                showRedPoint={noBindTotal !== 0}
                onPressEvent={this.openUnassigned}
              />
            </CardGroup>
            <WideButton
              title={strings.user_manager_datasync}
              imageSrc={images.user_manager_dianji_icon()}
              titleStyle={styles.sync}
              viewStyle={styles.below}
              onPressEvent={() => void store.getDataSync()}
            />
          </PageScroll>
        )}
      </LoadView>
    );
  }
}

/**
 * The radius of 22 is half of the side of 44, which makes the head round.
 */
const styles = StyleSheet.create({
  head: { width: scale(44), height: scale(44), marginRight: scale(12), borderRadius: scale(22) },
  remark: { marginTop: scale(4) },
  below: { marginTop: dimens.upAndDownSpacing },
  sync: { fontSize: dimens.fontSize14, color: colors.colorTheme },
});
