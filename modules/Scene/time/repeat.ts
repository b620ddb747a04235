import { isWeekday, WEEK } from "../../base/util/days";

export interface RepeatOption {
  name: string;
  weekDays: readonly number[];
  type: "default" | "workdays" | "holidays" | "custom";
}

export const CUSTOM_REPEAT: RepeatOption = { name: "自定义", weekDays: [], type: "custom" };

/** Which days are working days and holidays is the cloud's business: they are sent with all seven. */
export const SCENE_REPEAT: readonly RepeatOption[] = [
  { name: "每天", weekDays: WEEK, type: "default" },
  { name: "周一到周五", weekDays: [1, 2, 3, 4, 5], type: "default" },
  { name: "周末", weekDays: [6, 7], type: "default" },
  { name: "法定工作日", weekDays: WEEK, type: "workdays" },
  { name: "法定节假日", weekDays: WEEK, type: "holidays" },
  CUSTOM_REPEAT,
];

export const SCENE_ALLDAY = { start: "00:00", end: "23:59", repeat: SCENE_REPEAT[0]! };

const DAY_FIGURES = "一二三四五六日";

export const isStatutory = (type?: string) => type === "workdays" || type === "holidays";

/** The days of an item, which may be missing. */
export const daysOf = (days: unknown): number[] => (Array.isArray(days) ? days.map(Number) : []);

/** The option of a statutory kind, or that with just these days in this order; else a custom one with these days. */
export const repeatOf = (type: string | undefined, days: readonly number[]): RepeatOption =>
  SCENE_REPEAT.find((it) => (isStatutory(type) ? it.type === type : it.weekDays.join() === days.join())) ?? {
    ...CUSTOM_REPEAT,
    weekDays: days,
  };

/** Empty for a repeat without days. */
export function dealWeekNumberToText(type: string | undefined, days: unknown): string {
  const repeat = repeatOf(type, daysOf(days));
  if (repeat.type !== "custom") return repeat.name;
  const figures = repeat.weekDays.filter(isWeekday).map((day) => DAY_FIGURES[day - 1]);
  return figures.length > 0 ? `周${figures.join("、")}` : "";
}
