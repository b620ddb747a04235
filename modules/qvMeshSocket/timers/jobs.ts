import { refuse } from "../../base/util/Outcome";
import type { ScheduleJob } from "../../kit/schedule/record";
import { clockText, type HourAndMinute, HourToSecond } from "../../kit/schedule/times";
import { strings } from "../resource";

// The jobs of each kind of timer. What can't be saved refuses the action, with the reason for the user.

export interface Times {
  element: string;
  /** When it switches on. For a countdown its delay, for a cycle timer the length of the on phase. */
  start?: HourAndMinute;
  /** When it switches off. For a cycle timer the length of the off phase. */
  end?: HourAndMinute;
}

const lengthOf = (time: HourAndMinute | undefined, ifNone: string) => (time && HourToSecond(time)) || refuse(ifNone);

export function clockJobs({ element, start, end }: Times, daysToSave: () => readonly number[]): ScheduleJob[] {
  if (!start && !end) refuse(strings.noTime);
  if (start && end && clockText(start) === clockText(end)) refuse(strings.sameTime);
  const days = daysToSave();
  const job = (time: HourAndMinute | undefined, onoff: number) =>
    time ? [{ triggerTime: clockText(time), days, jobParam: { element, onoff } }] : [];
  return [...job(start, 1), ...job(end, 0)];
}

export const cycleJobs = ({ element, start, end }: Times, cycleCount: number): ScheduleJob[] => [
  { cycleTime: lengthOf(start, strings.noOnPhase), cycleCount, jobParam: { element, onoff: 1 } },
  { cycleTime: lengthOf(end, strings.noOffPhase), cycleCount, jobParam: { element, onoff: 0 } },
];

export const countDownJobs = ({ element, start }: Times, onoff: number): ScheduleJob[] => [
  { secondTime: lengthOf(start, strings.noDelay), jobParam: { element, onoff } },
];
