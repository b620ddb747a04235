import dayjs from "dayjs";

const format = (time: number | null | undefined, form: string) => (time == null ? "" : dayjs(time).format(form));

/** Milliseconds as the local date. */
export const timestampToTime = (time?: number | null): string => format(time, "YYYY.MM.DD ");

export const timestampToTimeChar = (time?: number | null): string => format(time, "YYYY年MM月DD日 H:mm");

/** Of the cloud's "2024-03-05 08:09:10", whatever the phone's time zone. */
export const getMonthDayTime = (dateTime: string): string =>
  dateTime.slice(5, 16).replace("-", "月").replace(" ", "日  ");
