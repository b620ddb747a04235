import type * as React from "react";
import { Keyboard, StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Util } from "../../base/util/nameRules";
import { once } from "../../base/util/once";
import { AreaPhoneInput } from "../../base/widget/input/AreaPhoneInput";
import { BigButton } from "../../base/widget/button/BigButton";
import { Caption } from "../../base/widget/row/Caption";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import type { Invitation } from "../cloud";
import { dimens, strings } from "../resource";
import type { Stores } from "../stores";
import { RoleItem } from "./RoleItem";

const texts = strings.Family.mobileNumShare;
const userType = "用户类型";

/** Invites somebody by phone number to the home whose page lies below. */
export class FamilyMobileNumShare extends BasePage<Pick<Stores, "FamilyDetailStore" | "ShareManagementStore">> {
  override navigationOptions(): NavigationBarProps {
    return { title: texts.pageTitle };
  }

  override onOpen(): void {
    this.props.FamilyDetailStore.setInputTextValue("");
  }

  private readonly send = async () => {
    Keyboard.dismiss();
    const { FamilyDetailStore: store } = this.props;
    if (Util.isNull(store.inputTextValue)) return CommonModal.showShort(texts.shareFamily.nullNum);
    const { invitation } = store;
    const finish = () => this.finish(invitation);
    if (await store.canShare(invitation))
      await store.shareFamily(finish, () => this.offerTextMessage(invitation, finish), invitation);
  };

  private offerTextMessage(invitation: Invitation, finish: () => void): void {
    CommonModal.showAlert(texts.unregistered, "", [
      { text: strings.cancelTxt, onPress: () => this.goBackOnce() },
      {
        text: texts.FootBtnName,
        onPress: () => this.props.FamilyDetailStore.familyShareSendMsg(finish, undefined, invitation),
      },
    ]);
  }

  private finish({ familyId }: Invitation): void {
    CommonModal.showShort(texts.sendSuccess);
    this.goBackOnce();
    const { ShareManagementStore: shares } = this.props;
    // by now the user may look at another home's
    if (!shares.familyId || shares.familyId === familyId) void shares.getFamilyShareList(familyId);
  }

  override renderContent(): React.ReactNode {
    const { FamilyDetailStore: store } = this.props;
    return (
      <PageScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AreaPhoneInput
          isCard
          defaultValue={store.inputTextValue}
          onChangeAreaText={(areaCode) => store.setAreaCodeNum(areaCode)}
          onChangeTelPhoneText={(phone) => store.setInputTextValue(phone)}
        />
        <Caption text={userType} />
        {store.roleList.map((role, position) => (
          <RoleItem key={role.roleType} {...role} onPressEvent={() => store.setRoleCheck(position)} />
        ))}
        <BigButton title={texts.sendInvite} viewStyle={styles.send} onPressEvent={() => once("invite", this.send)} />
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", paddingTop: dimens.upAndDownSpacing },
  send: { marginTop: dimens.scale(32) },
});
