/*
 * Checks the helpers that guard against repeated taps, follow the clock or compare addresses. Fake
 * timers move clock and timers together, while setSystemTime moves the clock alone, as sleep or a
 * changed setting would.
 */
import { countdown } from "./countdown";
import { once } from "./once";
import { sameDevice } from "./sameDevice";
import { throttle } from "./throttle";

test("a second tap does nothing while the first is at work, and works again afterwards", async () => {
  const work = jest.fn(() => Promise.reject(new Error("no")));
  // The key is taken before the first await, so the second call finds it and resolves to undefined
  // without calling work.
  const [first, second] = await Promise.allSettled([once("delete 1", work), once("delete 1", work)]);
  expect([first.status, second.status]).toEqual(["rejected", "fulfilled"]);
  // The key was given back although work failed.
  await expect(once("delete 1", work)).rejects.toThrow("no");
  expect(work).toHaveBeenCalledTimes(2);
});

test("a countdown follows the clock, also when the phone has slept", () => {
  jest.useFakeTimers();
  const seen: unknown[] = [];
  countdown(
    60,
    (left) => seen.push(left),
    () => seen.push("end"),
  );
  jest.advanceTimersByTime(2000);
  expect(seen).toEqual([60, 59, 58]);
  // The clock jumps to 52.5 s but the waiting timer still needs its second: at 53.5 s, 6.5 s are
  // left, shown as 7. The next wait is 500 ms, back to whole seconds.
  jest.setSystemTime(Date.now() + 50_500);
  jest.advanceTimersByTime(1000);
  jest.advanceTimersByTime(10_000);
  expect(seen).toEqual([60, 59, 58, 7, 6, 5, 4, 3, 2, 1, "end"]);

  const stop = countdown(
    5,
    (left) => seen.push(left),
    () => seen.push("end"),
  );
  stop();
  jest.advanceTimersByTime(10_000);
  // The 5 was told at once, before stop could be called.
  expect(seen.slice(11)).toEqual([5]);
});

test("a countdown begins anew when the clock is set back, and so does the pause after a tap", () => {
  jest.useFakeTimers();
  const seen: number[] = [];
  const [onSecond, tap] = [(left: number) => seen.push(left), throttle((n: number) => seen.push(n), 1000)];
  countdown(60, onSecond, () => {});
  tap(100);
  jest.advanceTimersByTime(1000);
  jest.setSystemTime(Date.now() - 86_400_000);
  tap(101);
  jest.advanceTimersByTime(2000);
  expect(seen).toEqual([60, 100, 59, 101, 60, 59]);
});

test.each([
  ["AA:BB", "AABB", true],
  ["49153", 49153 as unknown as string, true],
  ["AABB", "aabb", false],
  ["", "", false],
  [undefined, undefined, false],
])("%p and %p are the same device: %p", (a, b, same) => {
  expect(sameDevice(a, b)).toBe(same);
});

test("the first of many taps counts", () => {
  jest.useFakeTimers();
  const taps: number[] = [];
  const tap = throttle((n: number) => taps.push(n), 1000);
  // Taps come every 100 ms, and the tenth after an accepted one is exactly 1000 ms later, which is
  // enough.
  for (let n = 0; n < 25; n += 1) {
    tap(n);
    jest.advanceTimersByTime(100);
  }
  expect(taps).toEqual([0, 10, 20]);
});
