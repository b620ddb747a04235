import { action, observable } from "mobx";
import { isWeekday } from "../../modules/base/util/days";
import { SplitTime } from "../../modules/kit/schedule/times";
import { setTimeout } from "../timers";

/** The first time after `after` at which the clock shows "HH:mm" on one of the days 1 to 7; without such days, on any. */
export function nextClockTime(time: string, days: readonly number[], after: number): number {
  const { hour, min } = SplitTime(time);
  const weekdays = days.filter(isWeekday);
  const date = new Date(after);
  date.setHours(hour, min, 0, 0);
  const isRightDay = () => weekdays.length === 0 || weekdays.includes(date.getDay() || 7);
  while (date.getTime() <= after || !isRightDay()) date.setDate(date.getDate() + 1);
  return date.getTime();
}

/** A timer of the cloud, on the simulated clock. It rings at each of its times, until there is no further one. */
export class Alarm {
  /** When it rings next; nothing while it is off. */
  @observable accessor dueAt: number | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    /** Its first time after the given one, if it has one. */
    private readonly next: (after: number) => number | undefined,
    /** Gets the time that has come; `dueAt` is the next one by then. */
    private readonly onRing: (time: number) => void,
  ) {}

  @action start(after = Date.now()): void {
    this.stop();
    this.dueAt = this.next(after);
    if (this.dueAt === undefined) return;
    this.timer = setTimeout(() => this.ring(), this.dueAt - Date.now());
    // a test on the real clock must not wait for tonight before it ends
    (this.timer as { unref?(): void }).unref?.();
  }

  @action stop(): void {
    clearTimeout(this.timer);
    this.dueAt = undefined;
  }

  /** Its next time has come. The desk calls this early: that time is then used up. */
  @action ring(): void {
    const time = this.dueAt;
    if (time === undefined) return;
    this.start(time);
    this.onRing(time);
  }
}
