import { attempt } from "./Outcome";
import { pause } from "./pause";

/** So long one can hold up the next: the host may never answer. */
const LONGEST_MS = 30_000;

/** By turn: ends with the last that has it. */
const turns = new Map<string, Promise<unknown>>();

/** Runs `work` after all that was begun with the same turn. */
export function inTurn<Value>(turn: string, work: () => Promise<Value>): Promise<Value> {
  const before = Promise.resolve(turns.get(turn));
  const run = before.then(work);
  turns.set(
    turn,
    before.then(() => Promise.race([attempt(() => run), pause(LONGEST_MS)])),
  );
  return run;
}
