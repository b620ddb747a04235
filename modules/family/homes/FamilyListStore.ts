import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { type Family, getFamilies, selectFamily } from "../../kit/family/cloud";
import { showRefusal } from "../../kit/family/family";

/** The user's homes. Two pages list them, and what changes one of them loads the list anew under both. */
class UserFamiliesStore extends Store {
  readonly familyList = new Loadable<Family[]>([]);
  /** The phone number of the user whose list it is. */
  private user?: string;

  @action getFamilies() {
    const { mobileNo } = UserStore.userInfo;
    // the list of the last visit stands until the answer, but not for the next user of the phone
    if (this.user !== mobileNo) this.clearData();
    this.user = mobileNo;
    // nothing can be done with a home without an id
    const read = async () => listOf((await getFamilies()).result).filter(({ familyId }) => familyId != null);
    return this.familyList.load(read, { failure: "" });
  }

  /** Makes it the home in which the user acts. */
  async selectFamily(familyId: Id): Promise<void> {
    const options = { key: `selectFamily ${familyId}`, failure: showRefusal, visit: this.visit };
    const { ok } = await runAction(options, () => selectFamily(familyId));
    if (ok) await this.getFamilies();
  }
}

export const FamilyListStore = createStore(UserFamiliesStore);
