import dayjs from "dayjs";
import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { TempLockRecord } from "../cloud/records";
import { CMD } from "../constant/commands";
import { changeLock } from "../core/changeLock";
import { LockBoundStore } from "../core/LockBoundStore";
import { LockDetailStore } from "../core/LockDetailStore";
import { askOverCloud } from "../core/overCloud";
import { strings } from "./strings";

const PAUSE_SECONDS = 60;
const VALID_MINUTES = 30;
const RECORD_TIME = "YYYY-MM-DD HH:mm:ss";
/** The `code` of a failure whose message is ours, and meant for the user. */
const EXPLAINED = "EXPLAINED";

/** The cloud's copies of the one-time passwords, expired and used ones too. */
export class OneTimePasswordSource extends LockBoundStore {
  readonly tempLockList = new Loadable<TempLockRecord[]>([]);

  getTempLockList() {
    // a list that lacks the newest one is not kept
    this.tempLockList.clearData();
    return this.load(this.tempLockList, async (iotId) => listOf((await Api.getTempLock(iotId)).result));
  }
}

export const OneTimePasswordStore = createStore(OneTimePasswordSource);

/** Has the lock make a one-time password, which it does only through the cloud. */
export class CreateOneTimePasswordSource extends LockBoundStore {
  @observable accessor generatePwd = "";

  get hasGenerate(): boolean {
    return this.generatePwd !== "";
  }

  async generatePasswordOnline(): Promise<void> {
    const { lock, visit } = this;
    const { timestamp } = LockDetailStore;
    const { identifier, params } = CMD.SetTempPassword;
    const { ok, value } = await changeLock({
      name: identifier,
      lock,
      loading: strings.adding,
      failure: ({ code, message }) => (code === EXPLAINED ? message : strings.addError),
      async overCloud() {
        const now = dayjs().unix();
        if (now - timestamp < PAUSE_SECONDS) refuse({ code: EXPLAINED, message: strings.generatePwdTips });
        const reply = await askOverCloud<{ TempPassword: string | number }>(lock, identifier, params(String(now)));
        const tempKey = String(reply.TempPassword || refuse({ code: EXPLAINED, message: strings.full }));
        const start = dayjs();
        const endTime = start.add(VALID_MINUTES, "minute").format(RECORD_TIME);
        await Api.saveTempLock(lock.iotId, { startTime: start.format(RECORD_TIME), endTime, tempKey });
        // also while another lock is in front: that list is then the only place where the password shows
        if (OneTimePasswordStore.iotId === lock.iotId) void OneTimePasswordStore.getTempLockList();
        return { now, tempKey };
      },
    });
    if (!ok) return;
    LockDetailStore.setTimeStamp(value.now);
    if (!visit.over) this.show(value.tempKey);
  }

  @action private show(password: string): void {
    this.generatePwd = password;
  }
}

export const CreateOneTimePasswordStore = createStore(CreateOneTimePasswordSource);
