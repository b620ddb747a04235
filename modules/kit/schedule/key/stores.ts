import { action, observable } from "mobx";
import { runAction } from "../../../base/dialog/runAction";
import { createStore, Store } from "../../../base/store/Store";
import { deleting, toasts } from "../actions";
import { deleteTime, getElementSchedules, getSchedules, saveTime } from "../Api";
import { type DeviceSchedule, SCHEDULE_KIND } from "../record";
import { RepeatChoice } from "../RepeatChoice";
import { strings } from "../resource/strings";
import { ScheduleListStore, type ScheduleOwner } from "../ScheduleListStore";
import { clockText, DEFAULT_TIME, type HourAndMinute, SplitTime } from "../times";

/** Where the timer pages of a bundle differ from the wall switch's. */
export interface KeyTimerOptions {
  /** The list is asked for with the element as query, not inside the path. */
  asksByQuery?: boolean;
  /** A row doesn't say whether it switches on or off. */
  hidesAction?: boolean;
  /** Seven days read as their seven names, not as "每天". */
  spellsWeek?: boolean;
  /** No change shows an indicator; the list shows its loading view at every reload. */
  hasNoIndicators?: boolean;
}

/** The timers of one key. */
class TimerSource extends ScheduleListStore {
  constructor(readonly options: KeyTimerOptions) {
    super();
  }

  protected override ask({ iotId, elementId }: ScheduleOwner) {
    return this.options.asksByQuery
      ? getSchedules(iotId, { elementIdentifier: elementId })
      : getElementSchedules(iotId, elementId);
  }

  protected override get showsLoadingView(): boolean {
    return !!this.options.hasNoIndicators;
  }

  deleteTime({ scheduleId }: DeviceSchedule): Promise<void> {
    return this.change(deleting(scheduleId), ({ iotId }) => deleteTime(iotId, scheduleId));
  }
}

/** What the editor starts with. */
export interface KeyTimer {
  /** Of the timer that is edited. */
  scheduleId?: string;
  triggerTime?: string;
  days?: readonly number[];
  onOff?: number;
}

/** The one timer that is added or edited. */
class TimerDetailSource extends Store {
  readonly repeat = new RepeatChoice();
  /** 1 switches on, 0 off. */
  @observable accessor onOff = 1;
  private time = DEFAULT_TIME;
  private owner: ScheduleOwner | undefined = undefined;
  private scheduleId: string | undefined = undefined;

  constructor(private readonly list: TimerSource) {
    super();
  }

  @action initData(owner: ScheduleOwner, { scheduleId, triggerTime, days, onOff }: KeyTimer): void {
    this.owner = owner;
    this.scheduleId = scheduleId;
    this.time = SplitTime(triggerTime);
    this.onOff = onOff ?? 1;
    this.repeat.start(days);
  }

  setTriggerTime(time: HourAndMinute): void {
    this.time = time;
  }

  @action setTimeAction(onOff: number): void {
    this.onOff = onOff;
  }

  /** True once the cloud has taken the timer and the list has been loaded again. */
  async save(): Promise<boolean> {
    const { owner, scheduleId, list, visit } = this;
    if (!owner) return false;
    const options = {
      key: `saveKeyTimer ${owner.iotId} ${owner.elementId}`,
      loading: list.options.hasNoIndicators ? undefined : strings.saving,
      visit,
      ...toasts(strings.added, strings.addFailed),
    };
    const { ok } = await runAction(options, async () => {
      const job = {
        triggerTime: clockText(this.time),
        days: this.repeat.daysToSave(),
        jobParam: { element: owner.elementId, onoff: this.onOff },
      };
      const body = { scheduleType: SCHEDULE_KIND.key, scheduleName: "", jobList: [job] };
      const reply = await saveTime(owner.iotId, scheduleId, body);
      await list.getTimeList();
      return reply;
    });
    return ok;
  }
}

/** What a bundle that routes `keyTimerPages` offers them under "keyTimers". */
export function keyTimerStores(options: KeyTimerOptions = {}) {
  const TimerStore = createStore(TimerSource, options);
  return { TimerStore, TimerDetailStore: createStore(TimerDetailSource, TimerStore) };
}

export interface KeyTimerStores {
  keyTimers: ReturnType<typeof keyTimerStores>;
}
