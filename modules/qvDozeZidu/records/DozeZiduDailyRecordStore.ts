/*
 * Loads the log of one lock page by page and names each record's day, by which DayList groups the
 * rows. initData must come first, since loadPage refuses to ask without an id.
 */
import { PagedList } from "../../base/store/PagedList";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { LockLogRecord } from "../cloud/records";

/** The lock's log: who has opened the door, and its alarms. */
export class DozeZiduDailyRecordSource extends PagedList<LockLogRecord> {
  protected override readonly tellsFailure = false;
  private iotId = "";

  initData(iotId: string): void {
    this.iotId = iotId;
    void this.refresh();
  }

  override dayOf({ dateStr }: LockLogRecord): string {
    return dateStr;
  }

  /**
   * An answer without data counts as a failure, whereas an empty array is a valid page.
   */
  protected async loadPage(pageNum: number, pageSize: number): Promise<(LockLogRecord | null)[]> {
    const { result } = await Api.getDeviceNewActionList(this.iotId || refuse(), { pageNum, pageSize });
    return result?.data ?? refuse();
  }
}

export const DozeZiduDailyRecordStore = createStore(DozeZiduDailyRecordSource);
