import { action, observable } from "mobx";
import * as Api from "../cloud/Api";
import type { DeviceLogRecord } from "../cloud/records";
import { PagedList } from "./PagedList";

/** A device's log, newest first. */
class DailyRecordSource extends PagedList<DeviceLogRecord> {
  @observable accessor iotId = "";

  protected override async loadPage(page: number, size: number): Promise<readonly DeviceLogRecord[] | undefined> {
    const { result } = await Api.getDeviceLogActionList(this.iotId, page, size);
    return result ? (result.data ?? []) : undefined;
  }

  @action getDailyRecordList(iotId: string): Promise<void> {
    this.iotId = iotId;
    return this.refresh();
  }

  /** Whether the row belongs to the day of the row before it. */
  getCurDataIsHas(position: number): boolean {
    return position > 0 && this.mList[position]?.dateStr === this.mList[position - 1]?.dateStr;
  }

  @action override cleanData(): void {
    super.cleanData();
    this.iotId = "";
  }
}

export const DailyRecordStore = new DailyRecordSource();
