import { Visit, whileOpen } from "../../base/store/Visit";
import { inTurn } from "../../base/util/inTurn";
import { refuse } from "../../base/util/Outcome";
import type { Lock } from "./Lock";

/**
 * Runs `work` after all that was begun for this lock with the same turn, and to its end. A command in it that gets no reply
 * in time fails this at once, but keeps the turn for a late reply.
 */
export async function takeTurn<Value>(turn: string, lock: Lock, work: (lock: Lock) => Promise<Value>): Promise<Value> {
  const patience = new Visit();
  const value = await whileOpen(
    patience,
    inTurn(`${turn} ${lock.iotId}`, () => work({ ...lock, patience })),
  );
  return patience.over ? refuse() : (value as Value);
}
