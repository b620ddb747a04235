import { attempt } from "./Outcome";
import { pause } from "./pause";

/** So long one can hold up the next: the host may never answer. */
const LONGEST_MS = 30_000;

/** By queue: ends with the last in it. */
const queues = new Map<string, Promise<unknown>>();

/** Runs `work` after all that was begun in the same queue. */
export function inQueue<Value>(queue: string, work: () => Promise<Value>): Promise<Value> {
  const before = Promise.resolve(queues.get(queue));
  const run = before.then(work);
  queues.set(
    queue,
    before.then(() => Promise.race([attempt(() => run), pause(LONGEST_MS)])),
  );
  return run;
}
