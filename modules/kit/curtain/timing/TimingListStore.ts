import { action, observable, runInAction } from "mobx";
import { runAction } from "../../../base/dialog/runAction";
import type { Device } from "../../../base/store/command";
import { editTime, getElementSchedules, getSchedules } from "../../schedule/Api";
import type { DeviceSchedule } from "../../schedule/record";
import { ScheduleListStore, type ScheduleOwner } from "../../schedule/ScheduleListStore";
import type { CurtainStore } from "../CurtainStore";
import { strings } from "../resource/strings";
import { hasEnabled } from "./TimerFlags";

const MOST_SCHEDULES = 10;

/** The clock schedules of a curtain. */
export class TimingListSource extends ScheduleListStore {
  /** By schedule, the newest position of its switch that the cloud hasn't answered yet. */
  private readonly wishes = observable.map<string, { status: number }>([], { deep: false });

  constructor(private readonly curtain: CurtainStore) {
    super();
  }

  /** Those without a row count too. */
  get isFull(): boolean {
    return this.timeList.value.length >= MOST_SCHEDULES;
  }

  /** The schedules that get a row, each as its switch stands. */
  get rows(): DeviceSchedule[] {
    return this.timeList.value
      .filter(({ jobList }) => jobList?.length === 1)
      .map((schedule) => ({ ...schedule, ...this.wishes.get(schedule.scheduleId) }));
  }

  protected override ask({ iotId, elementId }: ScheduleOwner) {
    return this.curtain.definition.timing.asksByElement ? getElementSchedules(iotId, elementId) : getSchedules(iotId);
  }

  protected override get loadOptions() {
    return { failure: strings.fetchFail, onLoaded: () => this.tellCurtain() };
  }

  /** A schedule of `device` was changed. The user may have left the list, or the curtain, by now. */
  afterChange(device: Device): void {
    if (device.visit.over) return;
    if (this.owner) void this.getTimeList();
    else if (this.curtain.definition.tellsTimers) this.curtain.timers.load(device);
  }

  /** The switch moves at once, and back when that is refused. Every press counts. */
  @action async switchTiming({ scheduleId, scheduleType, status: before }: DeviceSchedule): Promise<void> {
    const { visit } = this;
    const { device } = this.curtain;
    const wish = { status: before ? 0 : 1 };
    this.wishes.set(scheduleId, wish);
    const { ok } = await runAction({ failure: strings.modifyFail, visit: device.visit }, () =>
      editTime(device.iotId, scheduleId, { ...wish, scheduleType }),
    );
    if (visit.over) return ok ? this.afterChange(device) : undefined;
    runInAction(() => {
      if (this.wishes.get(scheduleId) === wish) this.wishes.delete(scheduleId);
      if (ok) this.takeStatus(scheduleId, wish.status);
    });
  }

  private takeStatus(scheduleId: string, status: number): void {
    const { timeList } = this;
    timeList.set(timeList.value.map((one) => (one.scheduleId === scheduleId ? { ...one, status } : one)));
    if (timeList.isLoaded) this.tellCurtain();
  }

  private tellCurtain(): void {
    if (this.owner?.iotId === this.curtain.iotId) this.curtain.timers.hasTiming.set(hasEnabled(this.timeList.value));
  }
}
