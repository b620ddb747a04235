/** The day number of a single run. Monday to Sunday are 1 to 7. */
export const ONCE = 0;
export const WEEK: readonly number[] = [1, 2, 3, 4, 5, 6, 7];
export const TIMEDAY: readonly string[] = ["周一", "周二", "周三", "周四", "周五", "周六", "周日"];

export const REPEATCUSTOMKEY = "custom";

/** The repeat choices, as they are shown. */
export const REPEAT = [
  { key: "one", name: "单次", days: [ONCE] },
  { key: "everyDay", name: "每天", days: WEEK },
  { key: "workDay", name: "工作日", days: [1, 2, 3, 4, 5] },
  { key: "weekEnd", name: "周末", days: [6, 7] },
  { key: REPEATCUSTOMKEY, name: "自定义", days: [] },
] as const;

export type Repeat = (typeof REPEAT)[number];
export type RepeatKey = Repeat["key"];

export const isWeekday = (day: number) => WEEK.includes(day);

export const sortDays = (days: Iterable<number>) => [...days].sort((a, b) => a - b);

/** The choice with just these days in just this order: [7, 6] is a custom one. */
export const repeatOf = (days: readonly number[]): Repeat =>
  REPEAT.find((repeat) => repeat.days.join("") === days.join("")) ?? REPEAT[4];

/** In the order of the list. */
export const dayNames = (days: readonly number[], separator = ",") =>
  days
    .filter(isWeekday)
    .map((day) => TIMEDAY[day - 1])
    .join(separator);

/** Days in words, whatever their order. With `spellsWeek`, all seven read as their seven names. */
export function transformDay(days: readonly number[] | null | undefined, { spellsWeek = false } = {}): string {
  const sorted = sortDays(Array.isArray(days) ? days : []);
  const { key, name } = repeatOf(sorted);
  if (key === "one") return "仅一次";
  return key === REPEATCUSTOMKEY || (key === "everyDay" && spellsWeek) ? dayNames(sorted) : name;
}
