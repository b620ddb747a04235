import { action, computed, observable, observableRef } from "mobx";
import { checkMobile } from "../../base/cloud/Api";
import type { Id } from "../../base/cloud/records";
import { AREACODENORMAL, fullNumber } from "../../base/constant/account";
import { runAction } from "../../base/dialog/runAction";
import { hasCode } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { createStore, Store } from "../../base/store/Store";
import { latestWins } from "../../base/util/latestWins";
import { attempt, DROPPED, type Failure, type Outcome, refuse } from "../../base/util/Outcome";
import { confirmFamilyShare, type Family } from "../../kit/family/cloud";
import { isPresentHome, isShared, reloadUserInNewHome, showRefusal } from "../../kit/family/family";
import {
  deleteFamily,
  familyShare,
  familyShareSendMsg,
  type Invitation,
  updateFamily,
  validateFamilyShare,
} from "../cloud";
import { strings } from "../resource";
import { OWNER, type Role, ROLELIST, rolesToGive } from "../sharing/roles";

/** The number has no account yet: it can be invited by text message. */
export const NO_ACCOUNT = 10100002;
const MYSELF = 10100003;
const INVITED = 10100004;
/** Our own code, for an invitation that `canShare` has stopped. */
const OLD_APP = "old app";

const { familyDetail: detailTexts, mobileNumShare: inviteTexts } = strings.Family;

/** The home that is looked at, and the invitation to it that the user fills in. */
class ShownFamilyStore extends Store {
  @observableRef accessor familyDetail: Partial<Family> = {};
  /** What the user is there. */
  @observable accessor currentFamilyRolyType = OWNER;

  /** What the user may make of others; the ticked one is `roleType`. */
  @observableRef accessor roleList: readonly Role[] = ROLELIST;
  @observable accessor roleType = -1;
  /** The phone number as it was typed. */
  @observable accessor inputTextValue = "";
  @observable accessor areaCodeNum = AREACODENORMAL;

  @action setFamilyDetail(family: Partial<Family>): void {
    this.familyDetail = family;
    this.currentFamilyRolyType = Number(family.roleType ?? OWNER);
    this.setRoleList(rolesToGive(this.currentFamilyRolyType));
    if (this.roleList.length > 0) this.setRoleCheck(0);
  }

  @action private setFamilyName(familyName: string): void {
    this.familyDetail = { ...this.familyDetail, familyName };
  }

  @action setRoleList(roles: readonly Role[] = []): void {
    this.roleList = roles;
  }

  @action setRoleCheck(position: number): void {
    this.roleType = this.roleList[position]?.roleType ?? this.roleType;
    this.roleList = this.roleList.map((role, i) => ({ ...role, isChecked: i === position }));
  }

  @action setInputTextValue(phone: string): void {
    this.inputTextValue = phone;
  }

  @action setAreaCodeNum(areaCode: string): void {
    this.areaCodeNum = areaCode;
  }

  // The home. The lists below the page tell of it too, so these actions have an outcome also after the page has closed.

  updateFamily(familyName: string): Promise<Outcome> {
    const { visit, familyDetail } = this;
    const { familyId = "" } = familyDetail;
    const send = () => updateFamily(familyId, { familyName });
    const show = () => visit.over || this.setFamilyName(familyName);
    return runAction({}, () => latestWins(`home ${familyId}`, send, show));
  }

  /** Succeeds when the home may be shared now. */
  checkFamilyShare(familyId: Id): Promise<Outcome> {
    const options = { key: `checkFamilyShare ${familyId}`, visit: this.visit };
    return runAction(options, () => validateFamilyShare({ familyId }));
  }

  /** Deletes the user's own home, or leaves somebody else's. */
  async deleteFamily({ familyId = "", type }: Partial<Family>): Promise<Outcome> {
    const isOwn = type === 2;
    if (!isOwn && !isShared({ type })) return DROPPED;
    const options = {
      key: `deleteFamily ${familyId}`,
      success: detailTexts.deleteFamilySuccessfully,
      failure: showRefusal,
    };
    const outcome = await runAction(options, () =>
      isOwn ? deleteFamily(familyId) : confirmFamilyShare({ familyId, agree: 0 }),
    );
    if (!outcome.ok) return outcome;
    if (!isOwn) CommonModal.showShort(detailTexts.removeFamilySuccessfully);
    // the cloud has chosen another in its place
    if (isPresentHome(familyId)) void reloadUserInNewHome();
    return outcome;
  }

  // Inviting. Its steps take the invitation as it was sent off: the form may have changed by the time the cloud answers.

  getMobileNumber(): string {
    return fullNumber(this.areaCodeNum, this.inputTextValue);
  }

  @computed get invitation(): Invitation {
    const { familyDetail, roleType } = this;
    return { familyId: familyDetail.familyId ?? "", mobileNo: this.getMobileNumber(), roleType };
  }

  /** Whether the invited person's app is new enough. A check that fails stops nobody. */
  async canShare({ mobileNo }: Invitation): Promise<boolean> {
    const { value: reply } = await attempt(() => checkMobile({ mobileNo }));
    if (!reply?.result) return true;
    CommonModal.showShareTip(reply.message, reply.result);
    return false;
  }

  shareFamily(invitation: Invitation): Promise<Outcome> {
    const { familyId, mobileNo } = invitation;
    const options = { key: `invite ${familyId} ${mobileNo}`, success: inviteTexts.sendSuccess, failure: whyNotInvited };
    return runAction(options, async () =>
      (await this.canShare(invitation)) ? familyShare(invitation) : refuse({ code: OLD_APP }),
    );
  }

  /** Invites by text message somebody who has no account yet. */
  familyShareSendMsg(invitation: Invitation): Promise<Outcome> {
    const options = { success: inviteTexts.sendSuccess, failure: inviteTexts.sendFail };
    return runAction(options, () => familyShareSendMsg(invitation));
  }
}

function whyNotInvited(failure: Failure): string | undefined {
  // a dialog tells of these two
  if (failure.code === OLD_APP || hasCode(failure, NO_ACCOUNT)) return undefined;
  if (hasCode(failure, MYSELF)) return inviteTexts.shareFamily.shareMy;
  return hasCode(failure, INVITED) ? inviteTexts.shareFamily.isShare : failure.message || inviteTexts.sendFail;
}

export const FamilyDetailStore = createStore(ShownFamilyStore);
