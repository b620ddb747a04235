/*
 * Lists the socket's timers of the kind named by the route and leads to CreateTimePage, either
 * empty or filled with the tapped timer. Opening the page loads the list through TimeListStore;
 * switching a timer goes to the same store, which may first ask about a conflict. The editor
 * receives plain route params, not the schedule itself, so edit must unpack the jobs into them.
 */
import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { images } from "../../base/resource/images";
import { throttle } from "../../base/util/throttle";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import type { DeviceSchedule } from "../../kit/schedule/record";
import { ScheduleList } from "../../kit/schedule/ScheduleList";
import { strings } from "../resource";
import type { SocketStores } from "../stores";
import { describe, startAndEnd, TIMETITLE, TIMETYPE } from "./kinds";

/** The socket's timers of one kind. */
export class TimingListPage extends BasePage<SocketStores, { timeType: number }> {
  private readonly store = this.props.MeshSocket.TimeListStore;

  private get timeType(): number {
    return this.props.route.params.timeType ?? TIMETYPE.NORMAL;
  }

  override navigationOptions() {
    return { title: TIMETITLE[this.timeType], rightImageSrc: images.addIcon(), rightLabel: strings.addTimer };
  }

  override onOpen(): void {
    const { iotId, elementId } = this.props.MeshSocket.MeshSocketDetailStore;
    this.holdStore(this.store, () => this.store.initData({ iotId, elementId, timeType: this.timeType }));
  }

  /**
   * One throttled function serves the header button and the empty list's button, so the two share
   * their pause.
   */
  private readonly add = throttle(() => {
    this.props.navigation.navigate("CreateTimePage", { timeType: this.timeType });
  }, 1000);

  override onRightPress(): void {
    this.add();
  }

  private edit(schedule: DeviceSchedule): void {
    const { scheduleType: timeType, scheduleName, scheduleId, jobList } = schedule;
    // The first job speaks for both: clockJobs and cycleJobs give the jobs of a timer the same
    // days or cycle count.
    const { days, cycleCount: cycleNum } = jobList?.[0] ?? {};
    // A lone job of 22:00 with onoff 0 gives [undefined, "22:00"], so the editor shows just an end
    // time.
    const [triggerStartTime, triggerEndTime] = startAndEnd(schedule);
    const timer = { timeType, scheduleName, scheduleId, days, cycleNum, triggerStartTime, triggerEndTime };
    this.props.navigation.navigate("CreateTimePage", { ...timer, isEdit: true });
  }

  override renderContent() {
    const { store } = this;
    return (
      <ScheduleList of={store.timeList} emptyText={strings.noTimers} onCreate={this.add}>
        {(schedules) =>
          schedules.map((schedule) => (
            <CardGroup key={schedule.scheduleId}>
              <CardSwitch
                size="big"
                leftTitle={schedule.scheduleName}
                leftRemarkText={describe(schedule)}
                onPressEvent={() => this.edit(schedule)}
                switchValue={schedule.status}
                switchOnPressEvent={() => void store.changeTimeStatus(schedule)}
              />
            </CardGroup>
          ))
        }
      </ScheduleList>
    );
  }
}
