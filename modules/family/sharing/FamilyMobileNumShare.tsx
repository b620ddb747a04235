/*
 * Takes a phone number, an area code and a role, and sends the invitation made of them. The inputs
 * write straight into `FamilyDetailStore`, which also supplies the finished `invitation`, so the
 * page keeps no state of its own. Sending may take a second round by text message if the number
 * has no account. After a success the page closes first, and then the list of shares is told to
 * reload.
 */
import type * as React from "react";
import { Keyboard, StyleSheet } from "react-native";
import { confirm } from "../../base/dialog/confirm";
import { hasCode } from "../../base/host/reply";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Util } from "../../base/util/nameRules";
import { AreaPhoneInput } from "../../base/widget/input/AreaPhoneInput";
import { BigButton } from "../../base/widget/button/BigButton";
import { Caption } from "../../base/widget/row/Caption";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { NO_ACCOUNT } from "../homes/FamilyDetailStore";
import { dimens, scale, strings } from "../resource";
import type { Stores } from "../stores";
import { RoleItem } from "./RoleItem";

const texts = strings.Family.mobileNumShare;
const userType = "用户类型";

/** Invites somebody by phone number to the home whose page lies below. */
export class FamilyMobileNumShare extends BasePage<Pick<Stores, "FamilyDetailStore" | "ShareManagementStore">> {
  protected override readonly pageTitle = texts.pageTitle;

  override onOpen(): void {
    // The number lives in the store and not in the page, so one from an earlier visit could
    // otherwise still be there.
    this.props.FamilyDetailStore.setInputTextValue("");
  }

  private readonly send = async () => {
    Keyboard.dismiss();
    const { FamilyDetailStore: store } = this.props;
    // An empty number ends here with a toast, before any request.
    if (Util.isNull(store.inputTextValue)) return CommonModal.showShort(texts.shareFamily.nullNum);
    // Read once before the waiting begins: the request, the text message and the reload at the end
    // all use this same value.
    const { invitation } = store;
    let outcome = await store.shareFamily(invitation);
    if (hasCode(outcome.failure, NO_ACCOUNT)) {
      // Declining closes the page without a message and without a reload, since nothing was sent.
      if (!(await confirm({ title: texts.unregistered, sure: texts.FootBtnName }))) return this.goBackOnce();
      outcome = await store.familyShareSendMsg(invitation);
    }
    // Covers both ways of sending. After a failure the page stays open with the number in place,
    // to be corrected or sent again.
    if (!outcome.ok) return;
    this.goBackOnce();
    // The store reloads only if it last loaded this very home.
    this.props.ShareManagementStore.handleChange(invitation.familyId);
  };

  /**
   * A role is chosen by its position in the list and not by its `roleType`: in `ROLELIST`, 访客 has
   * type 2 but position 1.
   */
  override renderContent(): React.ReactNode {
    const { FamilyDetailStore: store } = this.props;
    return (
      <PageScroll contentContainerStyle={styles.content}>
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
        <BigButton title={texts.sendInvite} viewStyle={styles.send} onPressEvent={this.send} />
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", paddingTop: dimens.upAndDownSpacing },
  send: { marginTop: scale(32) },
});
