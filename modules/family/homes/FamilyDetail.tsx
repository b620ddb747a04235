/*
 * Shows one home and lets the user rename it, reach its rooms and shares, invite somebody, and
 * delete or leave it. The home arrives as the route's parameters and is put into
 * `FamilyDetailStore` on opening; the page then draws from the store, so a new name shows without
 * a new route. The user's role decides which rows and buttons appear. A successful change of the
 * home also reloads `FamilyListStore`, whose list the pages below show.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { askPlainName } from "../../base/dialog/askName";
import { confirm } from "../../base/dialog/confirm";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import type { Family } from "../../kit/family/cloud";
import { scale, strings } from "../resource";
import { OWNER, VISITOR } from "../sharing/roles";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";

const texts = strings.Family.familyDetail;

/** One home: its name, the ways to its rooms and people, and the way out of it. */
export class FamilyDetail extends BasePage<Pick<Stores, "FamilyListStore" | "FamilyDetailStore">, Family> {
  protected override readonly pageTitle = strings.Family.selectFamily.familyManagement;

  /**
   * Filling the store also sets the user's role and the roles they may give, so the invitation
   * form starts out from this home.
   */
  override onOpen(): void {
    const { FamilyDetailStore: store, route } = this.props;
    this.holdStore(store, () => store.setFamilyDetail(route.params));
  }

  /**
   * The store changes the name on this page itself once the cloud has accepted it; the list has
   * its own copy of the home and must be loaded anew.
   */
  private readonly rename = () => {
    const { FamilyDetailStore: store, FamilyListStore: list } = this.props;
    askPlainName(store.familyDetail.familyName ?? "", texts.updateFamilyPlaceholder, async (name) => {
      if ((await store.updateFamily(name)).ok) await list.getFamilies();
    });
  };

  /**
   * Returns the handler instead of navigating, so it can be called while rendering.
   */
  private readonly open = (page: "RoomManagementPage" | "ShareManagementPage") => () => {
    const { navigation, route } = this.props;
    navigation.navigate(page, { familyId: route.params.familyId });
  };

  /**
   * Asks the cloud first whether the home can be shared now. The form gets no parameters, because
   * the store builds the invitation from its own `familyDetail`.
   */
  private readonly invite = async () => {
    const { FamilyDetailStore: store, navigation, route } = this.props;
    const { ok } = await store.checkFamilyShare(route.params.familyId);
    // the invitation is to the home whose page lies below
    if (ok && navigation.isFocused()) navigation.navigate("FamilyMobileNumShare");
  };

  /** Deletes the home or leaves it, if the user is sure. */
  private async giveUp(question: string, failed?: string): Promise<void> {
    const { FamilyDetailStore: store, FamilyListStore: list, navigation } = this.props;
    // Kept from before the question: by the time the cloud answers, the store may hold another
    // home, and the comparison below needs the one that was given up.
    const family = store.familyDetail;
    // A home of type 1 can't be given up, so the user is told at once and nothing is asked or
    // sent.
    if (family.type === 1) return CommonModal.showShort(texts.defaultFamilyDelTip);
    if (!(await confirm({ title: texts.confirmTxt, message: question }))) return;
    const { ok, isDropped } = await store.deleteFamily(family);
    // Only leaving passes `failed`, so that text follows whatever the store has already told. A
    // dropped action, such as the store's answer for a home that is neither of type 2 nor shared,
    // stays silent.
    if (!ok) return failed && !isDropped ? CommonModal.showShort(failed) : undefined;
    // Not awaited, so the page closes without waiting for the list.
    void list.getFamilies();
    // also from a page that was opened over this one meanwhile, but not from one below it
    if (store.familyDetail.familyId === family.familyId) navigation.navigate("FamilyManagementPage");
  }

  /**
   * A visitor sees the name and the device count and can only leave. A member can also rename,
   * manage and invite; the owner gets the button to delete in place of the one to leave.
   */
  override renderContent(): React.ReactNode {
    const { familyDetail: family, currentFamilyRolyType: role } = this.props.FamilyDetailStore;
    const isVisitor = role === VISITOR;
    return (
      <PageScroll>
        <CardGroup>
          <CardText
            leftTitle={texts.familyName}
            title={family.familyName}
            titleStyle={styles.name}
            hiddenRightRowIcon={isVisitor}
            onPressEvent={isVisitor ? undefined : this.rename}
          />
          <CardText
            leftTitle={texts.allDeviceNum}
            title={texts.deviceNum(family.deviceCount ?? 0)}
            hiddenRightRowIcon
          />
          {!isVisitor && <CardText leftTitle={texts.roomManagement} onPressEvent={this.open("RoomManagementPage")} />}
          {!isVisitor && (
            <CardText leftTitle={texts.shareMemberMangement} onPressEvent={this.open("ShareManagementPage")} />
          )}
        </CardGroup>
        {!isVisitor && <CardButton title={texts.shareMember} adds onPress={this.invite} />}
        {role === OWNER ? (
          <CardButton title={texts.delFamily} deletes onPress={() => this.giveUp(texts.delFamilyTitle)} />
        ) : (
          <CardButton
            title={texts.delFamilyByUser}
            deletes
            onPress={() => this.giveUp(texts.delFamilyByUserTitle, texts.deleteFamilyFailed)}
          />
        )}
      </PageScroll>
    );
  }
}

// a long name leaves the words before it whole
const styles = StyleSheet.create({ name: { maxWidth: scale(210) } });
