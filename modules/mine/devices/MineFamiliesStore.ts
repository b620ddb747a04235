import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { type Family, getFamilies } from "../../kit/family/cloud";

/** The user's homes. They outlive the page, which shows the last known name until they are loaded anew. */
class MineFamiliesSource extends Store {
  readonly familyList = new Loadable<readonly Family[]>([]);
  @observable accessor selectFamilyId: Id | undefined = undefined;

  get current(): Family | undefined {
    return this.familyList.value.find(({ familyId }) => String(familyId) === String(this.selectFamilyId));
  }

  async getFamilies(): Promise<void> {
    // the home may have been switched in another bundle, and this load may fail
    const { familyId } = UserStore.UserExtrasInfo;
    if (this.current && familyId) this.setSelectFamilyId(familyId);
    await this.familyList.load(async () => listOf((await getFamilies()).result), {
      onLoaded: (families) => {
        const marked = families.filter(({ selected }) => selected).pop();
        if (marked) this.setSelectFamilyId(marked.familyId);
      },
    });
  }

  @action setSelectFamilyId(familyId: Id): void {
    this.selectFamilyId = familyId;
  }
}

export const MineFamiliesStore = createStore(MineFamiliesSource);
