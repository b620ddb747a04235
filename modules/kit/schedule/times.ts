import dayjs from "dayjs";
import { twoDigits } from "../../base/util/twoDigits";
import type { ScheduleTip } from "./record";

/** A time of day, or a duration in whole minutes. */
export interface HourAndMinute {
  hour: number;
  min: number;
}

/** Where a new timer starts. */
export const DEFAULT_TIME: HourAndMinute = { hour: 8, min: 30 };

/** "HH:mm". */
export const clockText = ({ hour, min }: HourAndMinute) => `${twoDigits(hour)}:${twoDigits(min)}`;

/** Reads "HH:mm"; anything else is the default time. */
export function SplitTime(text: string | null | undefined): HourAndMinute {
  const [, hour, min] = /^(\d+):(\d+)/.exec(text ?? "") ?? [];
  return hour && min ? { hour: Number(hour), min: Number(min) } : DEFAULT_TIME;
}

export function getNowTime(): HourAndMinute {
  const now = new Date();
  return { hour: now.getHours(), min: now.getMinutes() };
}

export const HourToSecond = ({ hour, min }: HourAndMinute) => (hour * 60 + min) * 60;

/** Hours go on beyond a day; a fraction of a second is dropped. */
const split = (seconds: number) => ({
  hour: Math.floor(seconds / 3600),
  min: Math.floor(seconds / 60) % 60,
  sec: Math.floor(seconds) % 60,
});

/** A duration as "HH:mm". */
export const SecondToTime = (seconds: number) => clockText(split(seconds));

/** A duration as "HH:mm:ss". */
export const SecondToHMS = (seconds: number) => `${SecondToTime(seconds)}:${twoDigits(split(seconds).sec)}`;

/** A duration as it is spoken; seconds count only below a minute. Empty for what is no duration. */
export function SecondToHour(seconds: number | undefined): string {
  if (seconds === undefined || !Number.isFinite(seconds)) return "";
  const { hour, min, sec } = split(seconds);
  if (!hour && !min) return `${sec}秒`;
  return (hour ? `${hour}小时` : "") + (min ? `${min}分钟` : "");
}

/** When a pending action runs, in the phone's time zone: "HH:mm:ss", and how many calendar days from today. */
export const dueTime = ({ scheduleTime, systemTime }: ScheduleTip) => ({
  clock: dayjs(scheduleTime).format("HH:mm:ss"),
  daysAhead: dayjs(scheduleTime).startOf("day").diff(dayjs(systemTime).startOf("day"), "day"),
});
