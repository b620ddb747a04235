import { action, observable } from "mobx";
import { createStore } from "../../base/store/Store";
import type { Visit } from "../../base/store/Visit";
import { refuse } from "../../base/util/Outcome";
import { CMD } from "../constant/commands";
import { KEYROLE, KEYTYPE } from "../constant/keys";
import { askOverBluetooth } from "../core/BleCmd";
import { changeLock, type LockChange } from "../core/changeLock";
import { DozeZiduBleStore } from "../core/DozeZiduBleStore";
import { dealResult, KEYS, mirrorKeys } from "../core/keys";
import type { Lock } from "../core/Lock";
import { LockBoundStore } from "../core/LockBoundStore";
import { tellOfLock } from "../core/sight";
import { strings as common } from "../resource";
import { wholeNumber } from "../util/values";
import { type KeyOwner, NewKey } from "./NewKey";
import { strings } from "./strings";

// The digits stay in the entry fields: no store holds them.

/** The explanation, then the entry fields. */
export const ADDPASSSTEP = { READY: 1, ADDPASS: 2 } as const;

/** Where a page on which a password is typed stands. */
export class PasswordSteps extends LockBoundStore {
  @observable accessor step: number = ADDPASSSTEP.READY;

  @action setStep(step: number): void {
    this.step = step;
  }
}

/** Answers the slot. With the role `superAdmin` the password takes the place of the administrator's. */
async function addPassword(lock: Lock, page: Visit, keyRole: number, password: string): Promise<number> {
  const { key, params } = CMD.AddPassword;
  const payload = params(keyRole, password, password.length);
  // the user may have left while it waited for its turn
  if (page.over) refuse();
  const reply = await askOverBluetooth<{ Result: unknown; KeyID: unknown }>(lock, key, payload);
  dealResult(reply.Result);
  return wholeNumber(reply.KeyID);
}

/** Past the gate already. A failure is told by the lock's reason, if it gives one, and then by `failure`. */
async function sendPassword<Value>(change: Omit<LockChange<Value>, "name"> & { lock: Lock }, failure: string) {
  const outcome = await changeLock({
    ...change,
    name: CMD.AddPassword.key,
    queue: KEYS,
    gate: false,
    failure: ({ message }) => (message === failure ? undefined : message),
  });
  if (!outcome.ok && !outcome.isDropped) tellOfLock(change.lock.iotId, failure);
  return outcome;
}

/** Adds a password that is typed in the app. */
export class AddPassSource extends PasswordSteps {
  private readonly newKey = new NewKey();

  initData(owner: KeyOwner): void {
    this.newKey.owner = owner;
  }

  /** Answers whether the lock has stored it, and the cloud has recorded it under a name. */
  async startAddPass(password: string): Promise<boolean> {
    const { lock, visit, newKey } = this;
    const { keyRole } = newKey;
    if (!(await newKey.mayStart(lock))) return false;
    newKey.clearData();
    const overBluetooth = async (given: Lock) => {
      const slot = await addPassword(given, visit, keyRole, password);
      return slot >= 0 && !visit.over ? slot : refuse();
    };
    const { ok, value, failure, isDropped } = await sendPassword(
      { lock, addsKey: true, loading: strings.adding, overBluetooth },
      strings.addError,
    );
    // without the lock's own refusal it may hold the password all the same
    if (!ok && !isDropped && !failure.message) void mirrorKeys(lock);
    if (!ok || visit.over) return false;
    newKey.take(lock, { KeyType: KEYTYPE.pass, KeyID: value });
    // the indicator has closed: under a prompt that is closed without an answer it would stay for ever
    return newKey.nameAndBind(() => this.lock, { title: strings.passName, pause: 500 });
  }
}

/** Replaces the administrator's password. */
export class EditPassSource extends PasswordSteps {
  private keyRole: number = KEYROLE.user;

  initData({ keyRole }: KeyOwner): void {
    this.keyRole = wholeNumber(keyRole) || KEYROLE.user;
  }

  /** The lock asks for the old key every time, whatever its setting. */
  async verify(): Promise<void> {
    const { lock, visit } = this;
    if (!(await DozeZiduBleStore.needLinkSuccess()) || lock.visit.over) return;
    if ((await DozeZiduBleStore.requestAdmin(lock)) && !visit.over) this.setStep(ADDPASSSTEP.ADDPASS);
  }

  /** `read` gives the typed password, or false when it has told the user what is wrong with it. */
  async savePass(read: () => string | false): Promise<boolean> {
    const { lock, visit, keyRole } = this;
    const password = (await DozeZiduBleStore.needLinkSuccess()) && read();
    // a verification ends with its link
    if (!password || !(await DozeZiduBleStore.isNeedRequestAdmin(lock))) return false;
    const texts = { loading: strings.startSave, success: common.saveOk };
    const overBluetooth = (given: Lock) => addPassword(given, visit, keyRole, password);
    return (await sendPassword({ ...texts, lock, overBluetooth }, common.saveError)).ok;
  }
}

export const AddPassStore = createStore(AddPassSource);
export const EditPassStore = createStore(EditPassSource);
