import { action, observable, when } from "mobx";
import { createStore } from "../../base/store/Store";
import { Visit } from "../../base/store/Visit";
import { attempt } from "../../base/util/Outcome";
import type { Lock } from "../core/Lock";
import { LockBoundStore } from "../core/LockBoundStore";
import { LockDetailStore } from "../core/LockDetailStore";
import { tellOfLock } from "../core/sight";
import { type KeyOwner, NewKey } from "./NewKey";
import { FACE, FINGER, type Meaning, Reader, type Reply } from "./Reader";
import { strings } from "./strings";

export const ENROLSTEP = { READY: 1, RUNNING: 2, NAMING: 3 } as const;
const { READY, RUNNING, NAMING } = ENROLSTEP;

/** Milliseconds without a reply after which an enrolment is given up. */
const SILENCE_MS = 16_000;

/** Enrols a finger or a face: starts the lock's reader over Bluetooth, follows its replies, and stops it on leaving. */
export class Enrolment extends LockBoundStore {
  @observable accessor step: number = READY;
  /** The presses that the lock has accepted. */
  @observable accessor fingerIndex = 0;
  /** The last press was of an area that the lock knows already. */
  @observable accessor isRepeat = false;
  private readonly newKey = new NewKey();

  constructor(private readonly reader: Reader) {
    super();
  }

  initData(owner: KeyOwner): void {
    this.newKey.owner = owner;
  }

  /** Answers whether the lock has stored the key, which then waits for its name. */
  async start(): Promise<boolean> {
    const { lock } = this;
    const { rings } = LockDetailStore;
    // whoever has rung meanwhile would be enrolled
    const mayStart = (await this.newKey.mayStart(lock)) && LockDetailStore.rings === rings;
    return mayStart && this.step !== RUNNING && this.follow(lock);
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
    const { reader, newKey, visit } = this;
    const { keyType, pause } = reader.kind;
    const { keyRole } = newKey;
    const run = new Visit();
    newKey.clearData();
    this.setStep(RUNNING);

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
      // a reader that is left running would make a key of whoever comes next
      const leave = () => {
        if (run.over) return;
        reader.stop(lock, keyRole);
        end(READY);
      };
      const giveUp = () => {
        tellFailure();
        leave();
      };
      let stopWaiting = run.after(SILENCE_MS, giveUp);
      const waitOn = () => {
        stopWaiting();
        stopWaiting = run.after(SILENCE_MS, giveUp);
      };
      const takeReply = (reply: Reply, meaning: Meaning) => {
        this.showPress(reply.ValidCount, meaning);
        if (meaning === "failed") return fail();
        if (meaning !== "done") return waitOn();
        stopWaiting();
        newKey.take(lock, { KeyType: keyType, KeyID: reply.KeyID });
        if (pause) run.after(pause, () => end(NAMING));
        else end(NAMING);
      };

      for (const owner of [visit, lock.visit]) owner.onEnd(leave);
      // whoever rings would be the next
      const { rings } = LockDetailStore;
      // a key that is stored already gets its name after the call
      const mustStop = () => (LockDetailStore.rings !== rings || !LockDetailStore.admits()) && !newKey.isUnbound;
      run.onEnd(when(mustStop, leave));

      void attempt(() => reader.start(lock, keyRole, run, takeReply)).then(({ ok, value: isSent }) => {
        if (run.over) return;
        if (!ok) return giveUp();
        if (isSent) return waitOn();
        // the view stays until the user leaves
        tellFailure();
        stopWaiting();
      });
    });
  }

  @action private showPress(count: number, meaning: Meaning): void {
    if (count >= 0) this.fingerIndex = count;
    if (meaning) this.isRepeat = meaning === "repeated";
  }

  @action private setStep(step: number): void {
    this.step = step;
    if (step === READY) Object.assign(this, { fingerIndex: 0, isRepeat: false });
  }
}

export const AddFingerStore = createStore(Enrolment, new Reader(FINGER));
export const AddFaceStore = createStore(Enrolment, new Reader(FACE));
