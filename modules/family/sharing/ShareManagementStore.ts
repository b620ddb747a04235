/*
 * Loads the invitations of a home, sorts them into sections for the page, and cancels single ones.
 * The id of the home last asked for is kept, and later changes are compared with it: only a change
 * to that home reloads the list. Both a cancelled share and a newly sent invitation end in
 * `handleChange`, so the list always comes from the cloud and is never patched here.
 */
import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { runAction, showFailure } from "../../base/dialog/runAction";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { cancelFamilyShare, getShareList, type ShareEntry } from "../cloud";
import { strings } from "../resource";

/**
 * One group of the list: a heading, what its people may do, and their invitations.
 */
export interface ShareSection {
  title: string;
  subTitle: string;
  data: ShareEntry[];
}

const MEMBERS = { title: "家庭成员", subTitle: "可配置、控制场景和设备" };
const VISITORS = { title: "访客", subTitle: "可控制场景和设备" };

const texts = strings.Family.familyShare;

/** With whom a home is shared. */
class FamilySharesStore extends Store {
  readonly familyShareUserList = new Loadable<ShareSection[]>([]);
  /** A press on a line asks to cancel that share. */
  @observable accessor showShareCheck = false;
  private familyId: Id = "";

  getFamilyShareList(familyId: Id) {
    // Set before the loading starts, so a change reported meanwhile already finds the right home.
    this.familyId = familyId;
    const read = async () => {
      const { result } = await getShareList({ familyId: String(familyId) });
      const sections = [
        { ...MEMBERS, data: listOf(result?.MEMBERS_FAMILY_ROLE) },
        { ...VISITORS, data: listOf(result?.VISITOR_ROLE) },
      ];
      // With visitors only, a single section is left. With nobody at all the list is empty, which
      // lets the page show its empty view.
      return sections.filter(({ data }) => data.length > 0);
    };
    return this.familyShareUserList.load(read, { forgetsOnFailure: true });
  }

  /** The shares of a home have changed. By now the user may look at another home's, or at none. */
  handleChange(familyId: Id): void {
    if (this.familyId === familyId) void this.familyShareUserList.reload();
  }

  /**
   * The cloud takes a list of numbers, but one call cancels just one.
   */
  async delFamilyShareUser(familyId: Id, { userPhoneNo }: ShareEntry): Promise<void> {
    const { ok, failure } = await runAction(
      {
        key: `cancelShare ${familyId} ${userPhoneNo}`,
        success: texts.delShareSuccess,
        failure: () => texts.delShareFail,
      },
      () => cancelFamilyShare({ familyId, mobileNoList: [userPhoneNo] }),
    );
    if (ok) this.handleChange(familyId);
    // the cloud's reason follows our own toast
    else showFailure(failure);
  }

  /**
   * Without an argument the mode flips, as for the button in the bar; with `false` it ends for
   * certain.
   */
  @action setShowShareCheck(isShown = !this.showShareCheck): void {
    this.showShareCheck = isShown;
  }
}

export const ShareManagementStore = createStore(FamilySharesStore);
