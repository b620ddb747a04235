import { action, observable, observableRef } from "mobx";
import { CommonModal } from "../../base/plugin/CommonModal";
import { createStore } from "../../base/store/Store";
import { Util } from "../../base/util/nameRules";
import { type Failure, refuse } from "../../base/util/Outcome";
import { toggled } from "../../base/util/toggled";
import { ONCE, sortDays } from "../../base/util/days";
import * as Api from "../cloud/Api";
import { askOverBluetooth } from "../core/BleCmd";
import { changeLock, type LockTransport } from "../core/changeLock";
import { dealResult, inCloudQueue, KEYS } from "../core/keys";
import type { Lock } from "../core/Lock";
import { LockBoundStore } from "../core/LockBoundStore";
import { type Ask, askOverCloud } from "../core/overCloud";
import { PasswordSteps } from "../enrolment/passwordStores";
import { strings as common } from "../resource";
import { isNull, wholeNumber } from "../util/values";
import { type CycleKey, sendCycleKey } from "./cycleKey";
import { CyclePasswordListStore } from "./CyclePasswordListStore";
import { strings } from "./strings";

/** Where the editor starts. A new password has only its digits. */
export interface CycleDraft {
  passWord: string;
  passName?: string;
  /** Day codes joined by "/". */
  repeat?: string;
  startTime?: string;
  endTime?: string;
}

export type TimeField = "startTime" | "endTime";

const textOr = (given: unknown, otherwise: string) => (typeof given === "string" && given ? given : otherwise);

/** Through the cloud only the lock's own reasons are passed on. */
const failureText = ({ message }: Failure, transport: LockTransport) =>
  message && (transport === "bluetooth" || Object.values(common.addRefusals).includes(message))
    ? message
    : common.saveError;

/** One periodic password while it is edited. */
export class EditCyclePasswordSource extends LockBoundStore {
  @observable accessor passWord = "";
  @observable accessor passName = strings.title;
  @observable accessor repeat = String(ONCE);
  @observable accessor startTime = "08:00";
  @observable accessor endTime = "22:00";
  /** The dialog or the picker that is open. */
  @observable accessor editing: "passName" | TimeField | undefined = undefined;
  /** What is ticked on the page of days. */
  @observableRef accessor customDays: number[] = [];

  @action initData(draft: CycleDraft): void {
    for (const name of ["passWord", "passName", "repeat", "startTime", "endTime"] as const)
      this[name] = textOr(draft[name], this[name]);
  }

  @action edit(field?: "passName" | TimeField): void {
    this.editing = field;
  }

  @action setPassName(name: string): void {
    this.editing = undefined;
    if (isNull(name)) CommonModal.showShort(strings.emptyName);
    else if (Util.isEmojiCharacter(name)) CommonModal.showShort(strings.noEmoji);
    else this.passName = name;
  }

  /** The start may lie after the end. */
  @action saveTime(field: TimeField, time: string): void {
    this.editing = undefined;
    this[field] = time;
  }

  @action initCustomDay(): void {
    this.customDays = this.repeat
      .split("/")
      .map(wholeNumber)
      .filter((day) => day >= ONCE);
  }

  /** "Once" and the weekdays exclude each other. */
  @action setCustomDay(day: number): void {
    const kin = this.customDays.filter((other) => (other === ONCE) === (day === ONCE));
    this.customDays = sortDays(toggled(kin, day));
  }

  /** Takes the ticked days; false while there is none. */
  @action setRepeat(): boolean {
    if (this.customDays.length === 0) CommonModal.showShort(strings.needsDay);
    else this.repeat = this.customDays.join("/");
    return this.customDays.length > 0;
  }

  /** Also switches it on. Answers whether lock and cloud have it. */
  async saveCyclePass(): Promise<boolean> {
    const { passName, repeat, passWord, startTime, endTime } = this;
    const key: CycleKey = { keyName: passName, circleTime: repeat, password: passWord, startTime, endTime, enable: 1 };
    const save = (ask: Ask) => async (lock: Lock) => {
      const { Result, KeyID } = await sendCycleKey(ask, lock, key);
      dealResult(Result);
      const keyId = wholeNumber(KeyID);
      const record = { keyId: keyId >= 0 ? keyId : refuse(), ...key };
      const { message } = await inCloudQueue(lock, () => Api.saveCycleKey(lock.iotId, record));
      if (CyclePasswordListStore.iotId === lock.iotId) await CyclePasswordListStore.getCycleKeyList();
      return message;
    };
    const { ok } = await changeLock({
      name: "saveCycleKey",
      queue: KEYS,
      lock: this.lock,
      loading: common.saving,
      success: (transport, message) => (transport === "bluetooth" && message) || common.saveOk,
      failure: failureText,
      overBluetooth: save(askOverBluetooth),
      overCloud: save(askOverCloud),
    });
    return ok;
  }
}

export const EditCyclePasswordStore = createStore(EditCyclePasswordSource);
/** Of the page on which a new one's digits are typed. */
export const AddCyclePassWordStore = createStore(PasswordSteps);
