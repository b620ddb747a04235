import { type DeviceSchedule, SCHEDULE_KIND } from "../../kit/schedule/record";
import { SecondToHour, SecondToTime } from "../../kit/schedule/times";
import { strings } from "../resource";

/** The socket's kinds of timer. No control leads to cycle timers, but the pages know them. */
export const TIMETYPE = {
  NORMAL: SCHEDULE_KIND.socketClock,
  CYCLE: SCHEDULE_KIND.socketCycle,
  COUNTDOWN: SCHEDULE_KIND.socketCountdown,
} as const;

/** Titles of the pages, and the name of a timer that has none. */
export const TIMETITLE: Readonly<Record<number, string>> = {
  [TIMETYPE.NORMAL]: strings.timer,
  [TIMETYPE.CYCLE]: "循环定时",
  [TIMETYPE.COUNTDOWN]: strings.countdown,
};

export const getCountDes = (seconds: number | undefined, onoff: number | undefined) =>
  SecondToHour(seconds) + (onoff ? strings.turnOn : strings.turnOff);

const getCycleDes = (onSeconds?: number, offSeconds?: number) =>
  `${strings.on} ${SecondToHour(onSeconds)}, ${strings.off} ${SecondToHour(offSeconds)}`;

const getTimeDes = (start?: string, end?: string) =>
  (start ? `${start} ${strings.turnOn}` : "") + (end ? `${end} ${strings.turnOff}` : "");

/** "HH:mm" of switching on and off; for a cycle timer the lengths of its phases. */
export function startAndEnd({ scheduleType, jobList }: DeviceSchedule): (string | undefined)[] {
  const [first, second] = jobList ?? [];
  if (scheduleType === TIMETYPE.CYCLE) return [first, second].map((job) => SecondToTime(job?.cycleTime ?? 0));
  const isOffJobAlone = !second && !first?.jobParam?.onoff;
  return isOffJobAlone ? [undefined, first?.triggerTime] : [first?.triggerTime, second?.triggerTime];
}

/** What its card in the list says. */
export function describe(schedule: DeviceSchedule): string {
  const [first, second] = schedule.jobList ?? [];
  if (schedule.scheduleType === TIMETYPE.CYCLE) return getCycleDes(first?.cycleTime, second?.cycleTime);
  if (schedule.scheduleType === TIMETYPE.COUNTDOWN) return getCountDes(first?.secondTime, first?.jobParam?.onoff);
  return getTimeDes(...startAndEnd(schedule));
}
