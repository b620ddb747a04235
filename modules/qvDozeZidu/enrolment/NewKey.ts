import { reaction } from "mobx";
import type { Id } from "../../base/cloud/records";
import { CommonModal } from "../../base/plugin/CommonModal";
import { kept, Store } from "../../base/store/Store";
import { type Visit, whileOpen } from "../../base/store/Visit";
import type { LockKeyRef } from "../constant/commands";
import { KEYROLE } from "../constant/keys";
import { DozeZiduBleStore } from "../core/DozeZiduBleStore";
import { bindKey, KEYS, letCloudCatchUp, mirrorKeys } from "../core/keys";
import type { Lock } from "../core/Lock";
import { isCallOnTop, runForLock } from "../core/sight";
import { inLockQueue } from "../core/inLockQueue";
import { strings as common } from "../resource";
import { isNull, wholeNumber } from "../util/values";
import { strings } from "./strings";

/** For whom a key is added. */
export interface KeyOwner {
  keyRole?: number;
  /** Without one the key is the administrator's. */
  virtualUserId?: Id | null;
  /** False where there is no administrator yet who could be verified. */
  gate?: boolean;
}

export interface NamePrompt {
  title: string;
  /** Milliseconds between an empty name and the next prompt. */
  pause: number;
}

/**
 * Nothing when cancelled. It gives way to a call, and asks again afterwards. One that the user closes by the back key never
 * answers: the view behind it must be the one to which cancelling leads.
 */
const prompt = (title: string, visit: Visit) =>
  new Promise<string | undefined>((resolve) => {
    const answer = (name?: string) => {
      stopAsking();
      resolve(name);
    };
    const ask = () =>
      CommonModal.showPrompt(title, "", [
        { text: common.cancel, onPress: () => answer() },
        { text: common.sure, onPress: (text) => answer(text ?? "") },
      ]);
    const stopAsking = reaction(isCallOnTop, (isCalled) => isCalled || ask(), { fireImmediately: true });
    visit.onEnd(answer);
  });

/**
 * The key that is being added, from its first step to its record in the cloud. Once the lock has stored it, it opens the
 * door: a flow that ends without its record has the lock's keys listed, so that it shows among the unassigned ones. Clear it
 * when the user begins anew: nobody asks for the last one's name then.
 */
export class NewKey extends Store {
  /** Stays: each opening of a page gives its own. */
  @kept owner: KeyOwner = {};
  private stored?: { lock: Lock; key: LockKeyRef };
  private isBinding = false;

  get keyRole(): number {
    return wholeNumber(this.owner.keyRole) || KEYROLE.user;
  }

  /** The lock holds it, and the cloud has no record of it. */
  get isUnbound(): boolean {
    return this.stored !== undefined;
  }

  /** Whether the lock can be told to add it: the link is up, and the administrator verified where he must be. */
  async mayStart(lock: Lock): Promise<boolean> {
    const { visit } = this;
    const isHere = () => !visit.over && !lock.visit.over;
    if (!isHere() || (this.owner.gate !== false && !(await DozeZiduBleStore.isNeedRequestAdmin(lock)))) return false;
    return isHere() && (await DozeZiduBleStore.needLinkSuccess()) && isHere();
  }

  /** The lock has stored it. */
  take(lock: Lock, key: LockKeyRef): void {
    this.stored = { lock, key };
    this.visit.onEnd(() => this.isBinding || this.giveUp());
  }

  private giveUp(): void {
    if (this.stored) void mirrorKeys(this.stored.lock);
    this.stored = undefined;
  }

  /** Asks until it has a name. Nothing when the user cancels, and when the page has closed meanwhile. */
  async showNameInput({ title, pause }: NamePrompt): Promise<string | undefined> {
    const { visit } = this;
    for (;;) {
      const name = await prompt(title, visit);
      if (visit.over) return undefined;
      if (name === undefined) {
        CommonModal.showShort(strings.addError);
        return undefined;
      }
      if (!isNull(name)) return name;
      CommonModal.showShort(strings.emptyName);
      if (pause) await new Promise<void>((resolve) => visit.after(pause, resolve));
    }
  }

  /** Records it in the cloud, and tells the user. After a failure it can be tried again. */
  async bind(lock: Lock, name: string): Promise<boolean> {
    const { stored, visit, owner } = this;
    if (!stored || this.isBinding) return false;
    this.isBinding = true;
    const work = async () => {
      let isBound = false;
      try {
        // a list of the lock's keys that still lacks this one goes to the cloud first
        letCloudCatchUp(stored.lock);
        await inLockQueue(KEYS, stored.lock, () =>
          bindKey(stored.lock, stored.key, name, owner.virtualUserId || undefined),
        );
        isBound = true;
      } finally {
        if (!visit.over) Object.assign(this, { isBinding: false, stored: isBound ? undefined : stored });
        else if (!isBound) void mirrorKeys(stored.lock);
      }
    };
    const texts = { loading: strings.adding, success: strings.addOk, failure: () => strings.addError };
    return (await runForLock(lock.iotId, { ...texts, visit: lock.visit }, () => whileOpen(lock.visit, work()))).ok;
  }

  /** Asks for its name and records it, in one try. */
  async nameAndBind(lockNow: () => Lock, namePrompt: NamePrompt): Promise<boolean> {
    const { visit } = this;
    const name = await this.showNameInput(namePrompt);
    const isBound = name !== undefined && (await this.bind(lockNow(), name));
    if (!visit.over && !this.isBinding) this.giveUp();
    return isBound;
  }
}
