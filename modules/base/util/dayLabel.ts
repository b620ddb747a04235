import dayjs from "dayjs";

/** The heading of a day "YYYY-MM-DD": today and yesterday by name, in the phone's own time zone. */
export function dayLabel(date: string, now?: dayjs.ConfigType, otherDay = date.replaceAll("-", "/")): string {
  const days = date.length === 10 ? dayjs(now).startOf("day").diff(dayjs(date), "day", true) : NaN;
  if (Math.round(days) === 0) return "今天";
  if (Math.round(days) === 1) return "昨天";
  return otherDay;
}
