/*
 * Checks the pure rules that turn day lists, durations and clock times into text, with no store or
 * page involved.
 */
import { repeatOf, transformDay } from "../../base/util/days";
import { dueTime, SecondToHMS, SecondToHour, SecondToTime, SplitTime } from "./times";

// Order counts for the row but not for the text: [6, 7] ticks the weekend row, while [7, 6] reads
// the same and ticks the custom one.
test.each([
  [[0], "仅一次", "one"],
  [[6, 7], "周末", "weekEnd"],
  [[7, 6], "周末", "custom"],
  [[5, 4, 3, 2, 1], "工作日", "custom"],
  [[1, 2, 3, 4, 5, 6, 7], "每天", "everyDay"],
  [[3, 1], "周一,周三", "custom"],
  [[], "", "custom"],
])("the days %j read %s and tick the row %s", (days, text, key) => {
  expect([transformDay(days), repeatOf(days).key]).toEqual([text, key]);
});

test("a whole week can read as its seven names", () => {
  expect(transformDay([7, 1, 2, 3, 4, 5, 6], { spellsWeek: true })).toBe("周一,周二,周三,周四,周五,周六,周日");
});

// Fractions are dropped, not rounded, and 25 hours stay 25 instead of wrapping to 1.
test.each([
  [0, "0秒", "00:00", "00:00:00"],
  [59.9, "59秒", "00:00", "00:00:59"],
  [3599, "59分钟", "00:59", "00:59:59"],
  [3600, "1小时", "01:00", "01:00:00"],
  [3725, "1小时2分钟", "01:02", "01:02:05"],
  [25 * 3600, "25小时", "25:00", "25:00:00"],
])("%d seconds read %s, %s and %s", (seconds, ...texts) => {
  expect([SecondToHour(seconds), SecondToTime(seconds), SecondToHMS(seconds)]).toEqual(texts);
});

test("a time that can't be read is half past eight", () => {
  expect(["21:05", "noon", null].map(SplitTime)).toEqual([
    { hour: 21, min: 5 },
    { hour: 8, min: 30 },
    { hour: 8, min: 30 },
  ]);
});

test("an action after midnight is a day ahead, also in a new month", () => {
  // Built from local parts because `dueTime` formats in local time: 23:50 on 31 January plus 30
  // minutes is 00:20 on 1 February.
  const systemTime = new Date(2026, 0, 31, 23, 50).getTime();
  const tip = { scheduleId: "", systemTime, scheduleTime: systemTime + 30 * 60_000 };
  expect(dueTime(tip)).toEqual({ clock: "00:20:00", daysAhead: 1 });
});
