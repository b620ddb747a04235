import { when } from "mobx";
import { withLoading } from "../../base/dialog/withLoading";
import { whileOpen } from "../../base/store/Visit";
import { attempt, DROPPED, type Failure, type Outcome, refuse } from "../../base/util/Outcome";
import { DozeZiduBleStore } from "./DozeZiduBleStore";
import { KEYS, letCloudCatchUp, renewMirror } from "./keys";
import type { Lock } from "./Lock";
import { LockDetailStore } from "./LockDetailStore";
import { isOtherLockOnTop, runForLock, tellOfLock } from "./sight";
import { inLockQueue } from "./inLockQueue";
import { Waker } from "./Waker";

export type LockTransport = "bluetooth" | "cloud";

export interface LockChange<Value> {
  /** Names the change: the same one doesn't start for this lock while it is under way. */
  name: string;
  /**
   * Changes in the same queue run one after the other, each to its end. For a reply bears no number, and may come after the
   * user was told of a failure: it must not pass for that of the next change, and what the lock has done still gets its
   * record in the cloud. An unlock never queues: it must never come late.
   */
  queue?: string;
  /** It may take the slot of a deleted key that the cloud still lists, and so its name: the cloud hears of that first. */
  addsKey?: boolean;
  /** Give it where a dialog or a page has come between the user's tap and this call. */
  lock?: Lock;
  /** False for what needs no administrator. */
  gate?: boolean;
  /** The text of the indicator. */
  loading?: string;
  success?: string | ((transport: LockTransport, value: Value) => string | undefined);
  /** A text is shown whatever has failed. */
  failure?: string | ((failure: Failure, transport: LockTransport) => string | undefined);
  /** Toasted before `failure` when the platform refuses to wake the lock. */
  wakeFailure?: string;
  // The steps of each transport, the cloud's records included. They fail by throwing, and use no lock but the one given.
  /** Without it the change always goes through the cloud. */
  overBluetooth?: (lock: Lock) => Promise<Value>;
  /** Runs once the lock is awake. Without it the change always goes over Bluetooth. */
  overCloud?: (lock: Lock) => Promise<Value>;
}

/**
 * The one way to change the lock: the administrator's gate, the indicator, Bluetooth while linked or else wake-up and
 * cloud, and the toast. The transport is chosen once, with the gate: a link that drops later fails the change, and one that
 * comes up later can't be used without the gate. Never rejects. Change the stores only when the outcome is `ok`: it is
 * dropped when the gate stays shut, and when the stores have gone on to another lock.
 */
export async function changeLock<Value>(change: LockChange<Value>): Promise<Outcome<Value>> {
  const { name, queue, addsKey, lock = LockDetailStore.lock, gate = true, overBluetooth, overCloud } = change;
  const { loading, success, failure, wakeFailure } = change;
  const { visit } = lock;
  if (visit.over) return DROPPED;
  const transport: LockTransport = overBluetooth && (DozeZiduBleStore.IsConnect || !overCloud) ? "bluetooth" : "cloud";
  if (transport === "bluetooth" && gate && !(await DozeZiduBleStore.isNeedRequestAdmin(lock))) return DROPPED;

  const run = async (given: Lock): Promise<Value> => {
    // the host gets nothing without a link: it might keep the message for the next one
    if (transport === "bluetooth") return DozeZiduBleStore.IsConnect && !visit.over ? overBluetooth!(given) : refuse();
    if ((await attempt(() => new Waker().wakeUP(lock))).ok) return overCloud!(given);
    if (wakeFailure && !visit.over) tellOfLock(lock.iotId, wakeFailure);
    return refuse({ code: NOT_WOKEN });
  };
  return runForLock<Value>(
    lock.iotId,
    {
      key: `${name} ${lock.iotId}`,
      visit,
      success: (value) => (typeof success === "function" ? success(transport, value) : success),
      failure: (reason) => (typeof failure === "function" ? failure(reason, transport) : failure),
    },
    async () => {
      const endLoading = loading === undefined ? undefined : showLoading(loading, lock.iotId);
      const work = async () => {
        const renewed = queue === KEYS && transport === "bluetooth" && renewMirror(lock);
        if (addsKey) await renewed;
        // a list of keys that is still on its way to the cloud would bring back what this deletes
        if (queue === KEYS && transport === "cloud") letCloudCatchUp(lock);
        return queue === undefined ? run(lock) : inLockQueue(queue, lock, run);
      };
      // what it answers after the visit is dropped
      return (await whileOpen(visit, work()).finally(() => endLoading?.())) as Value;
    },
  );
}

/**
 * Answers what ends the indicator. It ends by itself under another lock's page: it takes every touch, and would keep the user
 * from answering that lock's bell.
 */
function showLoading(text: string, iotId: string): () => void {
  const covered = when(() => isOtherLockOnTop(iotId));
  // cancelled, it rejects
  void withLoading(text, () => covered.catch(() => {}));
  return () => covered.cancel();
}

/** The `code` of a change that wasn't sent, because the platform refused to wake the lock. */
export const NOT_WOKEN = "NOT_WOKEN";
