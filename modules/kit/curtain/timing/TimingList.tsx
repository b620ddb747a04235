/*
 * Lists a curtain's clock schedules, switches them on and off, and leads to the editor for adding
 * or changing one. Data comes from the list store, which loads on opening; a row's words are put
 * together here from the first job of its schedule. The editor works on a store of its own, which
 * reports changes back to this list's store.
 */
import * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { images as base } from "../../../base/resource/images";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import type { DeviceSchedule } from "../../schedule/record";
import { ScheduleList } from "../../schedule/ScheduleList";
import { ScheduleRow } from "../../schedule/ScheduleRow";
import { PROPERTY_NAME } from "../properties";
import { images } from "../resource/images";
import { strings } from "../resource/strings";
import type { CurtainStores } from "../stores";
import { actionOf, showTimingAction, showTimingDay } from "./action";

const { timing, addTiming, noTiming, numHasReachedLimit } = strings.curtainTiming;

/** "定时": the clock schedules of a curtain. */
export class TimingList extends BasePage<CurtainStores> {
  private readonly store = this.props.bundleModal.TimingListStore;

  /** Without the list nobody knows whether there is room for another. */
  override navigationOptions() {
    const canAdd = this.store.timeList.isLoaded;
    // Spreading `false` adds nothing, so until the list is loaded the title bar gets neither the
    // picture nor its label.
    return { title: timing, ...(canAdd && { rightImageSrc: base.addIcon(), rightLabel: addTiming }) };
  }

  override onOpen(): void {
    const { iotId } = this.props.bundleModal.DeviceDetailStore;
    // The schedules are asked for under the position property, the one by which a curtain's timers
    // are filed.
    this.holdStore(this.store, () => this.store.initData({ iotId, elementId: PROPERTY_NAME.CURTAIN_POSITION }));
  }

  override onRightPress(): void {
    // A full list is answered with a hint before the editor opens, so nobody fills in a schedule
    // for which there is no room.
    if (this.store.isFull) CommonModal.showShort(numHasReachedLimit);
    else this.props.navigation.navigate("TimingAction");
  }

  private renderRow(schedule: DeviceSchedule) {
    const { definition } = this.props.bundleModal.DeviceDetailStore;
    // A schedule without a job still gets its row: time, days and action are then undefined, and
    // the helpers have to cope with that.
    const { triggerTime, days, jobParam } = schedule.jobList?.[0] ?? {};
    // Days come first, then the action, with the definition's `beforeAction` between them: "A" and
    // "B" become "A", `beforeAction`, "B". Each curtain definition can thus join them in its own
    // way.
    const words = [showTimingDay(days, definition), showTimingAction(actionOf(jobParam), definition)];
    return (
      <ScheduleRow
        key={schedule.scheduleId}
        time={triggerTime}
        remark={words.join(definition.timing.beforeAction)}
        status={schedule.status}
        onPress={() => this.props.navigation.navigate("TimingAction", { edit: true, timingObj: schedule })}
        onSwitch={() => void this.store.switchTiming(schedule)}
      />
    );
  }

  /**
   * The rows are taken from `store.rows` and not from the value that `ScheduleList` loads, so the
   * store decides what is shown and in which order.
   */
  override renderContent() {
    const { store } = this;
    return (
      <ScheduleList
        of={store.timeList}
        emptyText={noTiming}
        emptyPicture={images.curtainNoTiming()}
        onCreate={this.onRightPress}
      >
        {() => <CardGroup>{store.rows.map((schedule) => this.renderRow(schedule))}</CardGroup>}
      </ScheduleList>
    );
  }
}
