/*
 * Checks the furnished front door's lock against a clock that the tests control: when its
 * passwords open, how double verification counts, and when the cloud is obeyed. Each test builds a
 * new world, so used passwords and timers don't carry over.
 */
import dayjs from "dayjs";
import { furnish } from "../furnish";
import { World } from "../World";
import { hearService, hearWrite } from "./commands";
import { PASSWORDS } from "./furnishLocks";
import { lockOf } from "./Lock";

/**
 * The clock is set before the world is built, so that times taken while furnishing start from it
 * too.
 */
function frontDoor(now = "2027-03-01 10:00") {
  jest.useFakeTimers({ now: dayjs(now).toDate() });
  const world = new World();
  furnish(world);
  return lockOf(world.home.device("入户门锁"));
}

test.each([
  ["Monday morning", "2027-03-01 10:00", 0, true],
  ["Monday afternoon", "2027-03-01 13:00", 0, false],
  ["Tuesday morning", "2027-03-02 10:00", 0, false],
  ["Monday morning, by a clock that is a day ahead", "2027-03-01 10:00", 24 * 3_600_000, false],
])("a periodic password on %s", (_when, now, ahead, opens) => {
  // The period is 9:00 to 12:00 on Monday, Wednesday and Friday. A day ahead, the lock takes this
  // Monday for a Tuesday and stays shut.
  const lock = frontDoor(now);
  lock.clockAhead = ahead;
  expect([lock.hand.typePassword(PASSWORDS.cleaner), lock.isLocked]).toEqual([opens, !opens]);
});

test("a one-time password opens once, within half an hour", () => {
  const { keys, hand, now } = frontDoor();
  const [first, second] = [keys.makeOneTime(now)!, keys.makeOneTime(now)!];
  expect([hand.typePassword(first), hand.typePassword(first)]).toEqual([true, false]);
  jest.advanceTimersByTime(31 * 60_000);
  expect(hand.typePassword(second)).toBe(false);
});

test("double verification takes two kinds of key", () => {
  const lock = frontDoor();
  const { hand } = lock;
  lock.set({ DoubleVerification: 1 });
  // Two fingers are one kind, even of different people; the card is the second.
  const tries = [hand.presentFinger("妈妈的食指"), hand.presentFinger("儿子的拇指"), hand.presentCard("妈妈的卡")];
  expect(tries).toEqual([false, false, true]);
});

test("it obeys the cloud only while it is awake", () => {
  const lock = frontDoor();
  const obeys = () => hearWrite(lock, { Volume: 1 }) !== "refuses";
  expect(obeys()).toBe(false);
  hearService(lock, "WakeUp", {});
  // Waking takes 1.5 seconds; sleep returns 30 seconds later, well within the minute below.
  jest.advanceTimersByTime(2000);
  expect(obeys()).toBe(true);
  jest.advanceTimersByTime(60_000);
  expect(obeys()).toBe(false);
});
