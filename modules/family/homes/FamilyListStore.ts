import { action, observable, observableRef } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { showMessage } from "../../base/dialog/askName";
import { UserStore } from "../../base/store/UserStore";
import { Visit } from "../../base/store/Visit";
import { type Family, getFamilies, selectFamily } from "../../kit/family/cloud";
import { showRefusal } from "../../kit/family/family";

/** The user's homes. Two pages list them, and what changes one of them loads the list anew under both. */
class UserFamiliesStore {
  @observableRef accessor familyList: readonly Family[] = [];
  /** Until the first answer; a list that is loaded again stays on screen. */
  @observable accessor isLoading = true;
  private visit = new Visit();
  private user?: string;

  async getFamilies(): Promise<void> {
    const { mobileNo } = UserStore.userInfo;
    // the list of the last visit stands until the answer, but not for the next user of the phone
    if (this.user !== mobileNo) this.clearData();
    this.user = mobileNo;
    const { visit } = this;
    const reply = await getFamilies().catch(showMessage);
    if (visit.over) return;
    if (reply) this.setFamilyList(reply.result ?? []);
    this.setLoading(false);
  }

  /** Makes it the home in which the user acts. */
  async selectFamily(familyId: Id): Promise<void> {
    const { visit } = this;
    try {
      await selectFamily(familyId);
    } catch (failure) {
      return showRefusal(failure as ApiFailure);
    }
    if (!visit.over) await this.getFamilies();
  }

  @action setFamilyList(families: readonly Family[]): void {
    this.familyList = families;
  }

  @action setLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.familyList = [];
    this.isLoading = true;
  }
}

export const FamilyListStore = new UserFamiliesStore();
