import { action, observable } from "mobx";
import { isSuccess } from "../../base/host/reply";
import { createStore, kept } from "../../base/store/Store";
import { Visit } from "../../base/store/Visit";
import { CMD } from "../constant/commands";
import { KEYTYPE } from "../constant/keys";
import { BleCmd } from "../core/BleCmd";
import { type Lock, sameMac } from "../core/Lock";
import { LockBoundStore } from "../core/LockBoundStore";
import { onLockMessage } from "../core/lockMessages";
import { tellOfLock } from "../core/sight";
import { wholeNumber } from "../util/values";
import { type KeyOrder, listKeys, NewKey } from "./NewKey";
import { strings } from "./strings";

export const ENROLSTEP = { READY: 1, RUNNING: 2, NAMING: 3 } as const;
const { READY, RUNNING, NAMING } = ENROLSTEP;

/** Milliseconds without a reply after which an enrolment is given up. The lock isn't told. */
const SILENCE_MS = 16_000;
const [START, STOP] = [0, 1] as const;

/** NaN for what the lock has left out. */
type Reply = Record<"Result" | "KeyID" | "ValidCount" | "RequireCount", number>;

interface KeyKind {
  command: "AddFp" | "AddFace";
  keyType: number;
  /** Milliseconds for which the last reply stays on show. */
  pause: number;
  /** "accepted" and "repeated" tell of one press; a reply that means nothing only shows that the lock is still at it. */
  meaning(reply: Reply): "done" | "failed" | "accepted" | "repeated" | undefined;
}

const FINGER: KeyKind = {
  command: "AddFp",
  keyType: KEYTYPE.finger,
  pause: 500,
  meaning({ Result, ValidCount, RequireCount }) {
    if (Result === 1) return ValidCount === RequireCount ? "done" : "accepted";
    return Result === 2 ? "repeated" : undefined;
  },
};

const FACE: KeyKind = {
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

/** Enrols a finger or a face: starts the lock's reader over Bluetooth, follows its replies, and stops it on leaving. */
export class Enrolment extends LockBoundStore {
  @observable accessor step: number = READY;
  /** The presses that the lock has accepted. */
  @observable accessor fingerIndex = 0;
  /** The last press was of an area that the lock knows already. */
  @observable accessor isRepeat = false;
  private readonly newKey = new NewKey();
  /** Outlasts the page: the lock may store a key after the app has given up, and that key opens the door. */
  @kept private stopListening = () => {};

  constructor(private readonly kind: KeyKind) {
    super();
  }

  initData(order: KeyOrder): void {
    this.newKey.order = order;
  }

  /** Answers whether the lock has stored the key, which then waits for its name. */
  async start(): Promise<boolean> {
    const { lock } = this;
    return (await this.newKey.mayStart(lock)) && this.step !== RUNNING && this.follow(lock);
  }

  /** For a key whose name the user types. Answers whether the cloud has recorded it. */
  askNameAndBind(): Promise<boolean> {
    return this.newKey.nameAndBind(() => this.lock, { title: strings.faceName, pause: 0 });
  }

  /** For a key whose name the user has chosen. After a failure he may try again. */
  async bind(name: string): Promise<boolean> {
    const { visit, newKey } = this;
    // its answer came while another lock was in front
    if (!newKey.isUnbound) this.setStep(READY);
    return !visit.over && newKey.bind(this.lock, name);
  }

  private follow(lock: Lock): Promise<boolean> {
    const { kind, newKey, visit } = this;
    const { command } = kind;
    const { keyRole } = newKey;
    const send = (flag: 0 | 1) => BleCmd.post(lock.mac, { [command]: CMD[command].params(keyRole, flag) });
    const run = new Visit();
    newKey.clearData();
    this.stopListening();

    return new Promise((resolve) => {
      const end = (step: number) => {
        run.next();
        if (!visit.over) this.setStep(step);
        resolve(step === NAMING);
      };
      const tellFailure = () => tellOfLock(lock.iotId, strings.addError);
      const fail = () => {
        tellFailure();
        end(READY);
      };
      let stopWaiting = run.after(SILENCE_MS, fail);
      const stopListening = onLockMessage((heard) => {
        const { type, mac, result } = heard;
        if (type !== "properties" || !isSuccess(heard) || !sameMac(mac, lock.mac)) return;
        if (!result || !Object.hasOwn(result, command)) return;
        const reply = replyOf(result[command]);
        const meaning = kind.meaning(reply);
        if (run.over && meaning === "done") listKeys(lock);
        if (run.over) return;
        this.showPress(reply.ValidCount, meaning);
        stopWaiting();
        if (meaning === "failed") return fail();
        if (meaning !== "done") return void (stopWaiting = run.after(SILENCE_MS, fail));
        stopListening();
        if (Number.isNaN(reply.KeyID)) {
          listKeys(lock);
          return fail();
        }
        newKey.take(lock, { KeyType: kind.keyType, KeyID: reply.KeyID });
        if (kind.pause) run.after(kind.pause, () => end(NAMING));
        else end(NAMING);
      });
      this.stopListening = stopListening;
      lock.visit.onEnd(stopListening);

      // a reader that is left running would make a key of whoever comes next
      for (const owner of [visit, lock.visit])
        owner.onEnd(() => {
          if (run.over) return;
          void send(STOP);
          end(READY);
        });

      this.setStep(RUNNING);
      void send(START).then((isSent) => {
        if (isSent) return;
        if (!run.over) tellFailure();
        // the view stays until the user leaves
        stopWaiting();
        stopListening();
      });
    });
  }

  @action private showPress(count: number, meaning: ReturnType<KeyKind["meaning"]>): void {
    if (count >= 0) this.fingerIndex = count;
    if (meaning) this.isRepeat = meaning === "repeated";
  }

  @action private setStep(step: number): void {
    this.step = step;
    if (step === READY) Object.assign(this, { fingerIndex: 0, isRepeat: false });
  }
}

export const AddFingerStore = createStore(Enrolment, FINGER);
export const AddFaceStore = createStore(Enrolment, FACE);
