/*
 * Table tests for the repeat codes, the day headings and the test for emptiness, each expectation
 * written out as a literal value.
 */
import dayjs from "dayjs";
import { REPEATNAME } from "../constant/keys";
import { dealDate, isNull, transformRepeat, transformRepeatName } from "./values";

// Codes 1, 3 and 5 set bits 1, 3 and 5: 2 + 8 + 32 = 42. An empty text yields no valid code and so
// 0, while a missing one gives 1.
test.each([
  ["0", 1, "仅一次"],
  ["1/3/5", 42, "每周一,每周三,每周五"],
  ["7", 128, "每周日"],
  ["1/2/3/4/5/6/7", 254, "每天"],
  ["", 0, "仅一次"],
  [undefined, 1, "仅一次"],
])("the repeat %p is the mask %i and reads %s", (repeat, mask, name) => {
  expect([transformRepeat(repeat), transformRepeatName(repeat, REPEATNAME)]).toEqual([mask, name]);
});

// Half an hour from midnight, the UTC date can differ from the local one.
test.each(["00:30", "23:30"])("at %s, days are named by the phone's own calendar", (time) => {
  jest.useFakeTimers({ now: dayjs(`2027-03-02 ${time}`).toDate() });
  expect(["2027-03-02", "2027-03-01", "2027-02-28", "no day"].map(dealDate)).toEqual(["今天", "昨天", "02月28", ""]);
});

test("what counts as empty", () => {
  expect([undefined, null, "", 0, false, [], {}, "null"].filter((value) => !isNull(value))).toEqual([]);
  expect(["0", " ", { a: 1 }].filter(isNull)).toEqual([]);
});
