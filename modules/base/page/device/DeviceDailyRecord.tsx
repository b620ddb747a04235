/*
 * Shows a device's log as a paged list, with the store itself serving as the list's source.
 * Opening and pulling to refresh run the same load, while catching up uses the store's quiet
 * refresh.
 */
import type * as React from "react";
import { strings } from "../../resource/strings";
import type { DailyRecordStore } from "../../store/DailyRecordStore";
import { PagedListView } from "../../widget/list/PagedListView";
import { BasePage } from "../BasePage";
import type { FromLaunch } from "../routes";
import { DailyRecordSingleItem } from "./DailyRecordSingleItem";

interface Stores {
  common: { DailyRecordStore: typeof DailyRecordStore };
}

/** "日志" of a device. */
export class DeviceDailyRecord extends BasePage<Stores, FromLaunch<{ iotId: string }>> {
  protected override readonly pageTitle = strings.daily_record;

  override onOpen(): void {
    this.holdStore(this.props.common.DailyRecordStore, this.load);
  }

  /**
   * An arrow field, so that it keeps its page when passed as a bare function to holdStore and to
   * the list.
   */
  private readonly load = () => {
    void this.props.common.DailyRecordStore.getDailyRecordList(this.props.route.params.iotId);
  };

  override onCatchUp(): void {
    void this.props.common.DailyRecordStore.refreshQuietly();
  }

  /**
   * getCurDataIsHas is wrapped in an arrow so that it is called on the store and keeps its this.
   */
  override renderContent(): React.ReactNode {
    const { DailyRecordStore: records } = this.props.common;
    return (
      <PagedListView
        list={records}
        onRefresh={this.load}
        renderItem={({ index, item }) => (
          <DailyRecordSingleItem indexKey={index} allData={item} getCurDataIsHas={(i) => records.getCurDataIsHas(i)} />
        )}
      />
    );
  }
}
