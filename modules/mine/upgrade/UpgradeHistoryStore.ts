/*
 * Fetches the upgrade records of the user's home, one page at a time.
 */
import { PagedList } from "../../base/store/PagedList";
import { createStore } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { getUpgradeHistory, type UpgradeRecord } from "./cloud";

/** What was upgraded in a home. */
class UpgradeHistory extends PagedList<UpgradeRecord> {
  protected async loadPage(page: number, size: number): Promise<UpgradeRecord[]> {
    const { familyId } = await UserStore.home.need();
    // The request takes the size before the page number, the reverse of loadPage. Without a home
    // id nothing is asked, and the page is empty.
    return (familyId && (await getUpgradeHistory(familyId, size, page)).result?.tasks) || [];
  }
}

export const UpgradeHistoryStore = createStore(UpgradeHistory);
