import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { clearAtSignOut } from "../../base/store/clearAtSignOut";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { type Family, getFamilies, selectFamily } from "../../kit/family/cloud";
import { reloadUserInNewHome, showRefusal } from "../../kit/family/family";

/** The user's homes. Two pages list them, and what changes one of them loads the list anew under both. */
class UserFamiliesStore extends Store {
  readonly familyList = new Loadable<Family[]>([]);

  getFamilies() {
    // nothing can be done with a home without an id
    const read = async () => listOf((await getFamilies()).result).filter(({ familyId }) => familyId != null);
    return this.familyList.load(read, { failure: "" });
  }

  /** Makes it the home in which the user acts. */
  async selectFamily(familyId: Id): Promise<void> {
    const options = { key: `selectFamily ${familyId}`, failure: showRefusal, visit: this.visit };
    const { ok } = await runAction(options, async () => {
      await selectFamily(familyId);
      // also when the user is back at the tabs by now, which have loaded the last home again
      void reloadUserInNewHome();
    });
    if (ok) await this.getFamilies();
  }
}

export const FamilyListStore = createStore(UserFamiliesStore);

clearAtSignOut(FamilyListStore);
