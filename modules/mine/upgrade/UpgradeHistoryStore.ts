import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { PagedList } from "../../base/store/PagedList";
import { createStore } from "../../base/store/Store";
import { getUpgradeHistory, type UpgradeRecord } from "./cloud";

/** What was upgraded in a home. */
class UpgradeHistory extends PagedList<UpgradeRecord> {
  private familyId: Id = "";

  getUpgradeHistory(familyId: Id): Promise<void> {
    this.familyId = familyId;
    return this.refresh();
  }

  protected async loadPage(page: number, size: number): Promise<UpgradeRecord[]> {
    return this.familyId ? listOf((await getUpgradeHistory(this.familyId, size, page)).result?.tasks) : [];
  }
}

export const UpgradeHistoryStore = createStore(UpgradeHistory);
