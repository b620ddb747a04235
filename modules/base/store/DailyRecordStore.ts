import { action, observable } from "mobx";
import * as Api from "../cloud/Api";
import type { DeviceLogRecord } from "../cloud/records";
import { refuse } from "../util/Outcome";
import { PagedList } from "./PagedList";
import { createStore } from "./Store";

/** A line may lack its day or its time. */
const withTexts = (line: DeviceLogRecord | null) =>
  line && { ...line, dateStr: String(line.dateStr ?? ""), timeStr: String(line.timeStr ?? "") };

/** A device's log, newest first. */
class DailyRecordSource extends PagedList<DeviceLogRecord> {
  @observable accessor iotId = "";
  protected override readonly endsAtFailure = true;

  protected override async loadPage(page: number, size: number): Promise<(DeviceLogRecord | null)[] | undefined> {
    const { result } = await Api.getDeviceLogActionList(this.iotId, page, size);
    const rows = result?.data ?? [];
    if (!Array.isArray(rows)) refuse();
    return result ? rows.map(withTexts) : undefined;
  }

  @action getDailyRecordList(iotId: string): Promise<void> {
    this.iotId = iotId;
    return this.refresh();
  }

  /** Whether the row belongs to the day of the row before it. */
  getCurDataIsHas(position: number): boolean {
    return position > 0 && this.mList[position]?.dateStr === this.mList[position - 1]?.dateStr;
  }

  cleanData(): void {
    this.clearData();
  }
}

export const DailyRecordStore = createStore(DailyRecordSource);
