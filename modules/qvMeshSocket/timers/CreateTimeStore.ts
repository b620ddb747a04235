import { action, observable, observableRef } from "mobx";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import { CommonModal } from "../../base/plugin/CommonModal";
import { strings as baseStrings } from "../../base/resource/strings";
import { Store } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import { deleting, toasts } from "../../kit/schedule/actions";
import { deleteTime, saveTime } from "../../kit/schedule/Api";
import type { ScheduleBody, ScheduleTip } from "../../kit/schedule/record";
import { RepeatChoice } from "../../kit/schedule/RepeatChoice";
import { type HourAndMinute, SplitTime } from "../../kit/schedule/times";
import type { MeshSocketDetailSource } from "../MeshSocketDetailStore";
import { strings } from "../resource";
import { clockJobs, countDownJobs, cycleJobs } from "./jobs";
import { TIMETITLE, TIMETYPE } from "./kinds";
import type { TimeListSource } from "./TimeListStore";

/** What the editor starts with. */
export interface SocketTimer {
  timeType: number;
  /** Of the schedule that a save writes anew. */
  scheduleId?: string;
  scheduleName?: string;
  days?: readonly number[];
  /** "HH:mm". */
  triggerStartTime?: string;
  triggerEndTime?: string;
  cycleNum?: number;
}

/** The cloud can hand a missing name back as the text "null". */
const isNull = (name: string | undefined) => !name || name === "null";

/** The one timer that is added or edited: a clock timer, a countdown or a cycle timer. */
export class CreateTimeSource extends Store {
  readonly repeat = new RepeatChoice();
  @observable accessor timeName = "";
  /** See `Times`. */
  @observableRef accessor start: HourAndMinute | undefined = undefined;
  @observableRef accessor end: HourAndMinute | undefined = undefined;
  /** What a countdown does. */
  @observable accessor onOff = 1;
  private timer: SocketTimer = { timeType: TIMETYPE.NORMAL };

  constructor(
    private readonly socket: MeshSocketDetailSource,
    private readonly list: TimeListSource,
  ) {
    super();
  }

  @action init(timer: SocketTimer): void {
    const { timeType, scheduleName, days, triggerStartTime, triggerEndTime } = (this.timer = timer);
    this.timeName = (isNull(scheduleName) ? TIMETITLE[timeType] : scheduleName) ?? "";
    this.start = triggerStartTime ? SplitTime(triggerStartTime) : undefined;
    this.end = triggerEndTime ? SplitTime(triggerEndTime) : undefined;
    this.repeat.start(days);
  }

  @action setTriggerStartTime(time: HourAndMinute): void {
    this.start = time;
  }

  @action setTriggerEndTime(time: HourAndMinute): void {
    this.end = time;
  }

  @action setAction(onOff: number): void {
    this.onOff = onOff;
  }

  askName(): void {
    const { visit } = this;
    const take = action((name: string) => {
      if (isNull(name)) CommonModal.showShort(strings.nameEmpty);
      else if (!visit.over) this.timeName = name;
    });
    CommonModal.showSinglePrompt(this.timeName, strings.nameHint, baseStrings.sure_string, take);
  }

  private body(): ScheduleBody {
    const { timeType: scheduleType, cycleNum } = this.timer;
    const times = { element: this.socket.elementId, start: this.start, end: this.end };
    const head = { scheduleType, scheduleName: this.timeName };
    if (scheduleType === TIMETYPE.COUNTDOWN) return { ...head, jobList: countDownJobs(times, this.onOff), status: 1 };
    if (scheduleType === TIMETYPE.CYCLE) return { ...head, jobList: cycleJobs(times, cycleNum ?? 0) };
    return { ...head, jobList: clockJobs(times, () => this.repeat.daysToSave()) };
  }

  /** Saves a clock or cycle timer; true when that is done. */
  addTime(): Promise<boolean> {
    return this.save(() => void this.list.getTimeList(false));
  }

  /** Starts the countdown. Nothing if it wasn't saved; else its tip, where the cloud has told it. */
  async addCountTime(): Promise<{ tip?: ScheduleTip | null } | undefined> {
    let tip: ScheduleTip | null | undefined;
    const isSaved = await this.save(async () => {
      // the user may be back on the socket's page already, which must know of this countdown
      void this.socket.timers.getCountDown();
      tip = (await this.socket.timers.getTimeTip()).value;
    });
    return isSaved ? { tip } : undefined;
  }

  /** `afterwards` runs under the indicator. */
  private async save(afterwards: () => unknown): Promise<boolean> {
    const { visit, socket } = this;
    const { iotId } = socket;
    const { timeType: scheduleType } = this.timer;
    // the socket has one countdown: it may have been started since this editor opened
    const known = scheduleType === TIMETYPE.COUNTDOWN ? socket.timers.countDownTime : undefined;
    const scheduleId = this.timer.scheduleId ?? known?.scheduleId;
    // read now, for the editor may close meanwhile; what is wrong with it is told after the conflict test
    const draft = attempt(() => this.body());
    const options = {
      key: `saveSocketTimer ${iotId}`,
      loading: strings.save + TIMETITLE[scheduleType],
      visit,
      ...(scheduleType === TIMETYPE.NORMAL
        ? toasts(strings.added, strings.addFailed)
        : toasts(strings.saved, strings.saveFailed)),
    };
    const { value: saved } = await runAction(options, async () => {
      if (!(await socket.timers.handleConflict({ scheduleType, scheduleId }, visit))) return undefined;
      const { value: body, failure } = await draft;
      const reply = await saveTime(iotId, scheduleId, body ?? refuse(failure));
      await afterwards();
      return reply;
    });
    return !!saved;
  }

  /** Asks first; true when it is deleted. */
  async deleteTime(): Promise<boolean> {
    const { visit } = this;
    const { iotId } = this.socket;
    const { scheduleId } = this.timer;
    if (!scheduleId || !(await confirm({ title: strings.askDelete }))) return false;
    const { ok } = await runAction({ ...deleting(scheduleId), visit }, async () => {
      const reply = await deleteTime(iotId, scheduleId);
      void this.list.getTimeList(false);
      return reply;
    });
    return ok;
  }
}
