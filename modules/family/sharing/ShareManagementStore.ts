import { action, observable, observableRef } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { showMessage } from "../../base/dialog/askName";
import { Visit } from "../../base/store/Visit";
import { cancelFamilyShare, getShareList, type ShareEntry, type ShareList } from "../cloud";

interface ShareSection {
  title: string;
  subTitle: string;
  data: ShareEntry[];
}

const MEMBERS = { title: "家庭成员", subTitle: "可配置、控制场景和设备" };
const VISITORS = { title: "访客", subTitle: "可控制场景和设备" };

/** With whom a home is shared. */
class FamilySharesStore {
  @observableRef accessor familyShareUserList: readonly ShareSection[] = [];
  /** A press on a line asks to cancel that share. */
  @observable accessor showShareCheck = false;
  @observable accessor isLoading = true;
  @observable accessor familyId: Id = "";
  private visit = new Visit();

  /** Those of `familyId`, or of the home that was last asked for. */
  async getFamilyShareList(familyId?: Id): Promise<void> {
    if (familyId) this.setFamilyId(familyId);
    const { visit } = this;
    const reply = await getShareList({ familyId: String(this.familyId) }).catch(() => undefined);
    if (visit.over) return;
    this.setFamilyShareUserList(reply?.result);
    this.setIsLoading(false);
  }

  async delFamilyShareUser({ userPhoneNo }: ShareEntry, onSuccess?: () => void, onFail?: () => void): Promise<void> {
    const { visit, familyId } = this;
    if (!familyId) return onFail?.();
    try {
      await cancelFamilyShare({ familyId, mobileNoList: [userPhoneNo] });
    } catch (failure) {
      onFail?.();
      return showMessage(failure as ApiFailure);
    }
    onSuccess?.();
    if (!visit.over) await this.getFamilyShareList();
  }

  @action setFamilyShareUserList(shares?: ShareList | null): void {
    const sections = [
      { ...MEMBERS, data: shares?.MEMBERS_FAMILY_ROLE ?? [] },
      { ...VISITORS, data: shares?.VISITOR_ROLE ?? [] },
    ];
    this.familyShareUserList = sections.filter(({ data }) => data.length > 0);
  }

  @action setShowShareCheck(isShown = !this.showShareCheck): void {
    this.showShareCheck = isShown;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action setFamilyId(familyId: Id): void {
    this.familyId = familyId;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.familyShareUserList = [];
    this.showShareCheck = false;
    this.isLoading = true;
    this.familyId = "";
  }
}

export const ShareManagementStore = new FamilySharesStore();
