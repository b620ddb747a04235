import { Visit, whileOpen } from "../../base/store/Visit";
import { inQueue } from "../../base/util/inQueue";
import { refuse } from "../../base/util/Outcome";
import type { Lock } from "./Lock";

/**
 * Runs `work` after all that was begun in the same queue of this lock, and to its end. A command in it that gets no reply
 * in time fails this at once, but keeps its place for a late reply.
 */
export async function inLockQueue<T>(queue: string, lock: Lock, work: (lock: Lock) => Promise<T>): Promise<T> {
  const patience = new Visit();
  const value = await whileOpen(
    patience,
    inQueue(`${queue} ${lock.iotId}`, () => work({ ...lock, patience })),
  );
  return patience.over ? refuse() : (value as T);
}
