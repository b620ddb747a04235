import { isSuccess } from "../../base/host/reply";
import type { Visit } from "../../base/store/Visit";
import { CMD } from "../constant/commands";
import { isAdminFinger, KEYTYPE } from "../constant/keys";
import { BleCmd } from "../core/BleCmd";
import { mirrorKeys, outdateMirror, readKeysInQueue } from "../core/keys";
import { type Lock, sameMac } from "../core/Lock";
import { onLockMessage } from "../core/lockMessages";
import { wholeNumber } from "../util/values";

const [START, STOP] = [0, 1] as const;

/** Some locks answer a stop with a failure, up to so many milliseconds later. */
const STOP_ANSWER_MS = 10_000;

/** NaN for what the lock has left out. */
export type Reply = Record<"Result" | "KeyID" | "ValidCount" | "RequireCount", number>;

/** "accepted" and "repeated" tell of one press; a reply that means nothing only shows that the lock is still at it. */
export type Meaning = "done" | "failed" | "accepted" | "repeated" | undefined;

export interface KeyKind {
  command: "AddFp" | "AddFace";
  keyType: number;
  /** Milliseconds for which the last reply stays on show. */
  pause: number;
  meaning(reply: Reply): Meaning;
}

export const FINGER: KeyKind = {
  command: "AddFp",
  keyType: KEYTYPE.finger,
  pause: 500,
  meaning({ Result, ValidCount, RequireCount }) {
    if (Result === 1) return ValidCount === RequireCount ? "done" : "accepted";
    return Result === 2 ? "repeated" : undefined;
  },
};

export const FACE: KeyKind = {
  command: "AddFace",
  keyType: KEYTYPE.face,
  pause: 0,
  meaning: ({ Result }) => (Result === 0 ? "done" : [1, 2, 3].includes(Result) ? "failed" : undefined),
};

function replyOf(value: unknown): Reply {
  const read = (name: keyof Reply) => wholeNumber((value as Partial<Reply> | null | undefined)?.[name]);
  return {
    Result: read("Result"),
    KeyID: read("KeyID"),
    ValidCount: read("ValidCount"),
    RequireCount: read("RequireCount"),
  };
}

/** What was heard before a reply. */
interface Heard {
  /** The slots of keys of which an earlier enrolment may still tell. Nothing if it has told its end. */
  earlier?: ReadonlySet<number>;
  /** The presses that the lock has accepted since the start. */
  presses: number;
  /** The app has given this enrolment up. */
  isOver: boolean;
}

/** `isUnsure`: perhaps it tells of the earlier enrolment after all, and the reader is still on for this one. */
type Verdict = { whose: "earlier" } | { whose: "nobody" } | { whose: "own"; meaning: Meaning; isUnsure: boolean };

/** Says whose reply it is, and what it means: replies bear no number. */
export function judge(reply: Reply, meaning: Meaning, { earlier, presses, isOver }: Heard): Verdict {
  const { KeyID, RequireCount } = reply;
  const isDone = meaning === "done";
  if (isOver && !isDone) return { whose: "nobody" };
  const isKnown = isDone && earlier !== undefined && earlier.has(KeyID);
  // the administrator's finger always has the same slot: only there the presses tell whose "done" it is
  const countsByPresses = isKnown && isAdminFinger(KeyID) && presses > 0 && presses >= RequireCount - 1;
  if (isKnown && !countsByPresses) return { whose: "earlier" };
  // a key without a slot can't be recorded
  const hasFailed = meaning === "failed" || (isDone && Number.isNaN(KeyID));
  const isUnsure = countsByPresses || (hasFailed && earlier !== undefined);
  return { whose: "own", meaning: hasFailed ? "failed" : meaning, isUnsure };
}

/**
 * The lock's reader for one kind of key. Its replies bear no number, and may come after the user has left: one that tells of
 * an enrolment that was left must not pass for that of the next, or the reader would go on to make a key of whoever comes.
 */
export class Reader {
  /** Outlasts the page: the lock may store a key after the app has given up, and that key opens the door. */
  private stopListening = () => {};
  /** The addresses of the locks that haven't told yet how an enrolment has ended. */
  private readonly unanswered = new Set<string>();
  /** The last stop for each lock, by address. While one isn't sent, for want of a link, the reader may still be on. */
  private readonly stops = new Map<string, { keyRole: number; time: number; isSent: boolean }>();

  constructor(readonly kind: KeyKind) {}

  private send({ mac }: Lock, keyRole: number, flag: 0 | 1): Promise<boolean> {
    const { command } = this.kind;
    return BleCmd.post(mac, { [command]: CMD[command].params(keyRole, flag) });
  }

  /**
   * Begins an enrolment, and hands on its replies until `run` is over. Answers false if the message didn't go out. Fails if
   * an earlier enrolment was left, and the lock doesn't say which keys it holds.
   */
  async start(lock: Lock, keyRole: number, run: Visit, onReply: (reply: Reply, meaning: Meaning) => void) {
    const { command, meaning: meaningOf } = this.kind;
    const lastStop = this.stops.get(lock.mac);
    if (lastStop?.isSent === false) this.stop(lock, lastStop.keyRole);
    const earlier = await this.keysOfEarlier(lock);
    if (run.over) return true;
    let presses = 0;
    this.stopListening();
    const stopListening = onLockMessage((heard) => {
      const { type, mac, result } = heard;
      if (type !== "properties" || !isSuccess(heard) || !sameMac(mac, lock.mac)) return;
      if (!result || !Object.hasOwn(result, command)) return;
      const reply = replyOf(result[command]);
      const meaning = meaningOf(reply);
      const isStored = meaning === "done";
      const verdict = judge(reply, meaning, { earlier, presses, isOver: run.over });
      if (meaning === "accepted") presses += 1;
      if (verdict.whose === "earlier") {
        earlier?.delete(reply.KeyID);
        return void mirrorKeys(lock);
      }
      if (verdict.whose === "nobody") return;
      const hasFailed = verdict.meaning === "failed";
      const mayAnswerStop = hasFailed && Date.now() - (this.stops.get(lock.mac)?.time ?? 0) < STOP_ANSWER_MS;
      if (isStored) stopListening();
      if (isStored && (hasFailed || run.over)) void mirrorKeys(lock);
      if (verdict.isUnsure || mayAnswerStop) this.stop(lock, keyRole);
      else if ((isStored || hasFailed) && !run.over) this.unanswered.delete(lock.mac);
      if (!run.over) onReply(reply, verdict.meaning);
    });
    this.stopListening = stopListening;
    lock.visit.onEnd(stopListening);
    this.unanswered.add(lock.mac);
    run.onEnd(() => this.unanswered.has(lock.mac) && outdateMirror(lock));
    const isSent = await this.send(lock, keyRole, START);
    if (!isSent) stopListening();
    return isSent;
  }

  stop(lock: Lock, keyRole: number): void {
    this.unanswered.add(lock.mac);
    const stop = { keyRole, time: Date.now(), isSent: true };
    this.stops.set(lock.mac, stop);
    void this.send(lock, keyRole, STOP).then((isSent) => (stop.isSent = isSent));
  }

  /** The slots of which a late reply may still tell: a "done" names its key. Nothing if no reply is due. */
  private async keysOfEarlier(lock: Lock): Promise<Set<number> | undefined> {
    const isDue = () => this.unanswered.has(lock.mac);
    if (!isDue()) return undefined;
    const keys = await readKeysInQueue(lock);
    const own = keys.filter(({ KeyType }) => wholeNumber(KeyType) === this.kind.keyType);
    return isDue() ? new Set(own.map(({ KeyID }) => wholeNumber(KeyID))) : undefined;
  }
}
