import { confirm, type Question } from "../../base/dialog/confirm";
import type { Visit } from "../../base/store/Visit";

const DOUBLE_TAP_MS = 1000;
const asking = new WeakSet<Visit>();

/**
 * As `confirm`, but the second half of a double tap is answered with no: the host stacks its dialogs, and each yes would
 * be a command. The guard ends by itself, because a dialog may never be answered.
 */
export async function askOnce(visit: Visit, question: Question): Promise<boolean> {
  if (asking.has(visit)) return false;
  asking.add(visit);
  const stopTimer = visit.after(DOUBLE_TAP_MS, () => asking.delete(visit));
  const agrees = await confirm(question);
  stopTimer();
  asking.delete(visit);
  return agrees;
}
