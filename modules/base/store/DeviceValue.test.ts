/*
 * Plays short scripts of commands, answers and reports against a `DeviceValue` and compares what
 * it shows after each step. Every row is a title, its steps and one expected number per step, so
 * the two must stay equally long.
 */
import type { Outcome } from "../util/Outcome";
import { DeviceValue } from "./DeviceValue";
import { createStore } from "./Store";

// Steps: "send 5", "accept 5" and "refuse 5" for that command's answer, "report 5", "want 5", "clear". It starts at 0.
test.each([
  ["a refused value goes back to the last report", "send 5, report 2, refuse 5", [5, 5, 2]],
  ["the older answer never wins", "send 5, send 7, accept 7, accept 5", [5, 7, 7, 7]],
  ["a refused value goes back to the one accepted before", "send 5, send 7, accept 5, refuse 7", [5, 7, 7, 5]],
  ["the report of an older command takes nothing back", "send 5, send 7, report 5, accept 7", [5, 7, 7, 7]],
  ["what follows the command's own report is news", "send 5, report 5, report 2, accept 5", [5, 5, 2, 2]],
  ["a value that waits to be sent stays", "want 5, report 2, send 5, accept 5", [5, 5, 5, 5]],
  ["an answer after the visit counts for nothing", "send 5, clear, accept 5", [5, 0, 0]],
])("%s", async (_, steps, expected) => {
  const value = createStore(DeviceValue<number>, 0);
  // Holds the resolver of each pending command by its number, so `accept` or `refuse` needs an
  // earlier `send` of that number in the row.
  const answer = new Map<number, (outcome: Outcome) => void>();
  const take: Record<string, (number: number) => unknown> = {
    send: (number) => value.send(number, () => new Promise<Outcome>((resolve) => answer.set(number, resolve))),
    accept: (number) => answer.get(number)!({ ok: true, value: undefined }),
    refuse: (number) => answer.get(number)!({ ok: false, failure: {} }),
    report: (number) => value.report(number),
    want: (number) => value.want(number),
    clear: () => value.clearData(),
  };
  const shown: number[] = [];
  for (const [step, number] of steps.split(", ").map((text) => text.split(" "))) {
    take[step!]!(Number(number));
    // Lets promise callbacks queued by the step run before `shown` is read.
    await Promise.resolve();
    shown.push(value.shown);
  }
  // In the first row, 5 shows through the report of 2, and the refusal then uncovers the 2.
  expect(shown).toEqual(expected);
});
