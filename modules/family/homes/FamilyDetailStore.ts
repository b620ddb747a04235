import { action, computed, observable, observableRef } from "mobx";
import { checkMobile } from "../../base/cloud/Api";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { AREACODENORMAL, fullNumber } from "../../base/constant/account";
import { showMessage } from "../../base/dialog/askName";
import { hasCode } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Visit } from "../../base/store/Visit";
import { confirmFamilyShare, type Family } from "../../kit/family/cloud";
import { isShared, showRefusal } from "../../kit/family/family";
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

const NO_ACCOUNT = 10100002;
const MYSELF = 10100003;
const INVITED = 10100004;

const { familyDetail: detailTexts, mobileNumShare: inviteTexts } = strings.Family;

/** The home that is looked at, and the invitation to it that the user fills in. */
class ShownFamilyStore {
  @observableRef accessor familyDetail: Partial<Family> = {};
  /** What the user is there. */
  @observable accessor currentFamilyRolyType = OWNER;

  /** What the user may make of others; the ticked one is `roleType`. */
  @observableRef accessor roleList: readonly Role[] = ROLELIST;
  @observable accessor roleType = -1;
  /** The phone number as it was typed. */
  @observable accessor inputTextValue = "";
  @observable accessor areaCodeNum = AREACODENORMAL;

  private visit = new Visit();

  @action setFamilyDetail(family: Partial<Family>): void {
    this.familyDetail = family;
    this.currentFamilyRolyType = Number(family.roleType ?? OWNER);
    this.setRoleList(rolesToGive(this.currentFamilyRolyType));
    if (this.roleList.length > 0) this.setRoleCheck(0);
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

  @action clearData(): void {
    this.visit = this.visit.next();
    this.familyDetail = {};
    this.currentFamilyRolyType = OWNER;
    this.roleList = ROLELIST;
    this.roleType = -1;
    this.inputTextValue = "";
    this.areaCodeNum = AREACODENORMAL;
  }

  // The home

  async updateFamily(familyName: string, onSuccess?: () => void, onFail?: () => void): Promise<void> {
    const { visit, familyDetail } = this;
    try {
      await updateFamily(familyDetail.familyId ?? "", { familyName });
    } catch (failure) {
      showMessage(failure as ApiFailure);
      return onFail?.();
    }
    if (!visit.over) this.setFamilyDetail({ ...familyDetail, familyName });
    onSuccess?.();
  }

  /** `onPass` runs when the home may be shared now. */
  checkFamilyShare(familyId: Id, onPass: () => void): Promise<void> {
    return validateFamilyShare({ familyId }).then(onPass, showMessage);
  }

  /** Deletes the user's own home, or leaves somebody else's. */
  async deleteFamily(onSuccess?: () => void, onFail?: () => void): Promise<void> {
    const { familyId = "", type } = this.familyDetail;
    const isOwn = type === 2;
    if (!isOwn && !isShared({ type })) return;
    try {
      await (isOwn ? deleteFamily(familyId) : confirmFamilyShare({ familyId, agree: 0 }));
    } catch (failure) {
      showRefusal(failure as ApiFailure);
      return onFail?.();
    }
    onSuccess?.();
    CommonModal.showShort(isOwn ? detailTexts.deleteFamilySuccessfully : detailTexts.removeFamilySuccessfully);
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
  async canShare({ mobileNo } = this.invitation): Promise<boolean> {
    const reply = await checkMobile({ mobileNo }).catch(() => undefined);
    if (!reply?.result) return true;
    CommonModal.showShareTip(reply.message, reply.result);
    return false;
  }

  async shareFamily(onSuccess: () => void, onNoAccount: () => void, invitation = this.invitation): Promise<void> {
    try {
      await familyShare(invitation);
    } catch (failure) {
      const { shareMy, isShare } = inviteTexts.shareFamily;
      if (hasCode(failure as ApiFailure, NO_ACCOUNT)) return onNoAccount();
      if (hasCode(failure as ApiFailure, MYSELF)) return CommonModal.showShort(shareMy);
      if (hasCode(failure as ApiFailure, INVITED)) return CommonModal.showShort(isShare);
      return showSendFailure(failure as ApiFailure);
    }
    onSuccess();
  }

  /** Invites by text message somebody who has no account yet. */
  async familyShareSendMsg(onSuccess: () => void, onFail?: () => void, invitation = this.invitation): Promise<void> {
    try {
      await familyShareSendMsg(invitation);
    } catch (failure) {
      showSendFailure(failure as ApiFailure);
      return onFail?.();
    }
    onSuccess();
  }
}

const showSendFailure = ({ message }: ApiFailure) => CommonModal.showShort(message || inviteTexts.sendFail);

export const FamilyDetailStore = new ShownFamilyStore();
