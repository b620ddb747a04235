import type * as React from "react";
import { StyleSheet } from "react-native";
import { askPlainName } from "../../base/dialog/askName";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { once } from "../../base/util/once";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import type { Family } from "../../kit/family/cloud";
import { dimens, strings } from "../resource";
import { OWNER, VISITOR } from "../sharing/roles";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";

const texts = strings.Family.familyDetail;

/** One home: its name, the ways to its rooms and people, and the way out of it. */
export class FamilyDetail extends BasePage<Pick<Stores, "FamilyListStore" | "FamilyDetailStore">, Family> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.Family.selectFamily.familyManagement };
  }

  override onOpen(): void {
    this.props.FamilyDetailStore.setFamilyDetail(this.props.route.params);
  }

  override onClose(): void {
    this.props.FamilyDetailStore.clearData();
  }

  private readonly reloadList = () => void this.props.FamilyListStore.getFamilies();

  private readonly rename = () => {
    const { FamilyDetailStore: store } = this.props;
    const { familyName = "" } = store.familyDetail;
    askPlainName(familyName, texts.updateFamilyPlaceholder, (name) => store.updateFamily(name, this.reloadList));
  };

  private readonly open = (page: string) => () => {
    const { FamilyDetailStore: store, navigation } = this.props;
    navigation.navigate(page, { familyId: store.familyDetail.familyId });
  };

  private readonly invite = () => {
    const { FamilyDetailStore: store, navigation } = this.props;
    void store.checkFamilyShare(store.familyDetail.familyId ?? "", () => {
      // the invitation is to the home whose page lies below
      if (navigation.isFocused()) navigation.navigate("FamilyMobileNumShare");
    });
  };

  /** Deletes the home or leaves it, if the user is sure. */
  private readonly giveUp = (question: string, onSuccess?: () => void, onFail?: () => void) => () => {
    const { FamilyDetailStore: store, navigation } = this.props;
    const { familyId, type } = store.familyDetail;
    if (type === 1) return CommonModal.showShort(texts.defaultFamilyDelTip);
    const finish = () => {
      this.reloadList();
      // also from a page that was opened over this one meanwhile, but not from one below it
      if (store.familyDetail.familyId === familyId) navigation.navigate("FamilyManagementPage");
      onSuccess?.();
    };
    CommonModal.showAlert(texts.confirmTxt, question, [
      { text: texts.cancelTxt },
      {
        text: strings.sure_string,
        onPress: () => once(`give up ${familyId}`, () => store.deleteFamily(finish, onFail)),
      },
    ]);
  };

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
          <CardButton title={texts.delFamily} deletes onPress={this.giveUp(texts.delFamilyTitle)} />
        ) : (
          <CardButton
            title={texts.delFamilyByUser}
            deletes
            onPress={this.giveUp(
              texts.delFamilyByUserTitle,
              () => CommonModal.showShort(texts.deleteFamilySuccessfully),
              () => CommonModal.showShort(texts.deleteFamilyFailed),
            )}
          />
        )}
      </PageScroll>
    );
  }
}

// a long name leaves the words before it whole
const styles = StyleSheet.create({ name: { maxWidth: dimens.scale(210) } });
