/*
 * Checks by a table whose reply `judge` takes a reply to be. Each row gives the reply, the meaning
 * already read from it and what was heard before, then the expected verdict. The rows share
 * `HELD`, which `judge` only reads.
 */
import { judge, type Reply } from "./Reader";

/**
 * With six presses required, five accepted ones are the threshold for the administrator's finger:
 * 4 >= 6 - 1 fails, 5 >= 6 - 1 holds. Slot 5 isn't his, so there the presses don't count.
 */
const done = (KeyID: number): Reply => ({ Result: 1, KeyID, ValidCount: 6, RequireCount: 6 });
const own = (meaning: string | undefined, isUnsure = false) => ({ whose: "own", meaning, isUnsure });
const earlier = { whose: "earlier" };
const nobody = { whose: "nobody" };

/** The slots that the lock held before, the administrator's finger among them. */
const HELD = new Set([1, 5]);

test.each([
  // the only enrolment
  ["a stored key", done(5), "done", {}, own("done")],
  ["a stored key without a slot", done(NaN), "done", {}, own("failed")],
  ["a failure", done(NaN), "failed", {}, own("failed")],
  ["a press", done(5), "accepted", {}, own("accepted")],
  ["a reply that means nothing", done(NaN), undefined, {}, own(undefined)],
  // an earlier one hasn't told its end
  ["a key that was there before", done(5), "done", { earlier: HELD }, earlier],
  [
    "the same after all presses, which were the earlier one's too",
    done(5),
    "done",
    { earlier: HELD, presses: 5 },
    earlier,
  ],
  ["a new key", done(6), "done", { earlier: HELD }, own("done")],
  ["a new key without a slot", done(NaN), "done", { earlier: HELD }, own("failed", true)],
  ["a failure, perhaps the earlier one's", done(NaN), "failed", { earlier: HELD }, own("failed", true)],
  ["the administrator's finger without its presses", done(1), "done", { earlier: HELD, presses: 4 }, earlier],
  ["the administrator's finger after all of them", done(1), "done", { earlier: HELD, presses: 5 }, own("done", true)],
  // the app has given it up
  ["a late key", done(5), "done", { isOver: true }, own("done")],
  ["a late key of the earlier one", done(5), "done", { isOver: true, earlier: HELD }, earlier],
  ["a late failure", done(NaN), "failed", { isOver: true, earlier: HELD }, nobody],
  ["a late press", done(5), "accepted", { isOver: true }, nobody],
] as const)("%s", (_what, reply, meaning, heard, verdict) => {
  // `heard` is spread last, so a row replaces the defaults; without `earlier`, no older enrolment
  // is due.
  expect(judge(reply, meaning, { presses: 0, isOver: false, ...heard })).toEqual(verdict);
});
