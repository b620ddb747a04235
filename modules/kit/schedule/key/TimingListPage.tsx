/*
 * Lists the timers of one key and leads to their editor. Opening the page has the store load the
 * list for the key in the route. A row's switch and its swipe go to the store, while a tap opens
 * the editor with the row's values. Adding first raises the on/off sheet, and its answer travels
 * to the editor as the new timer's action.
 */
import * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { images } from "../../../base/resource/images";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { SwipeRow } from "../../../base/widget/row/SwipeRow";
import { BottomSheetModal } from "../ChoiceSheet";
import { transformDay } from "../../../base/util/days";
import type { DeviceSchedule } from "../record";
import { strings } from "../resource/strings";
import { ScheduleList } from "../ScheduleList";
import { ScheduleRow } from "../ScheduleRow";
import { keyOf, type KeyParams } from "./keyOf";
import type { KeyTimer, KeyTimerStores } from "./stores";

/** "定时列表": the timers of a key. A new one begins with the choice of its action. */
export class TimingListPage extends BasePage<KeyTimerStores, KeyParams, { switchModal: boolean }> {
  override state = { switchModal: false };

  private readonly store = this.props.keyTimers.TimerStore;

  override navigationOptions() {
    return { title: strings.timerList, rightImageSrc: images.addIcon(), rightLabel: strings.addTimer };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(keyOf(this.props.route.params)));
  }

  /**
   * The button of an empty list comes here as well, so both ways of adding begin with the sheet.
   */
  override onRightPress(): void {
    this.setState({ switchModal: true });
  }

  /**
   * The lack of a `scheduleId` is what marks a new timer: `{ onOff: 1 }` from the sheet gives
   * `isEdit` false, a row's values give true.
   */
  private goCreateTime(timer: KeyTimer): void {
    const { navigation, route } = this.props;
    navigation.navigate("TimingDetailPage", { ...keyOf(route.params), ...timer, isEdit: !!timer.scheduleId });
  }

  private renderRow(schedule: DeviceSchedule) {
    const { store } = this;
    const { scheduleId, status, jobList } = schedule;
    // Only the first job is shown and handed to the editor. Without one the row still appears,
    // with no time and with its action read as off.
    const { triggerTime, days, jobParam } = jobList?.[0] ?? {};
    // The space belongs to the action, so that hiding the action leaves none behind the days.
    const action = store.options.hidesAction ? "" : ` ${jobParam?.onoff ? strings.on : strings.off}`;
    return (
      <SwipeRow key={scheduleId} onDelete={() => void store.deleteTime(schedule)}>
        <ScheduleRow
          time={triggerTime}
          remark={transformDay(days, store.options) + action}
          status={status}
          onPress={() => this.goCreateTime({ scheduleId, triggerTime, days, onOff: jobParam?.onoff })}
          onSwitch={() => void store.changeTimeStatus(schedule)}
        />
      </SwipeRow>
    );
  }

  override renderContent() {
    return (
      <ScheduleList of={this.store.timeList} onCreate={this.onRightPress}>
        {(schedules) => <CardGroup>{schedules.map((schedule) => this.renderRow(schedule))}</CardGroup>}
      </ScheduleList>
    );
  }

  override onCustomizeView() {
    const close = () => this.setState({ switchModal: false });
    return (
      <BottomSheetModal
        visible={this.state.switchModal}
        onCancel={close}
        onSelect={(onOff) => {
          // This page keeps its state under the editor, so a sheet left open would still be there
          // on the way back.
          close();
          this.goCreateTime({ onOff });
        }}
      />
    );
  }
}
