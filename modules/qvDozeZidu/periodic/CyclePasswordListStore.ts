import { listOf } from "../../base/cloud/answers";
import { confirm } from "../../base/dialog/confirm";
import { Loadable } from "../../base/store/Loadable";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { CycleKeyRecord } from "../cloud/records";
import { CMD } from "../constant/commands";
import { KEYTYPE } from "../constant/keys";
import { askOverBluetooth } from "../core/BleCmd";
import { changeLock } from "../core/changeLock";
import { type DeleteKeyReply, deleteKeys, inCloudQueue, KEYS, needDeleted, refOf } from "../core/keys";
import type { Lock } from "../core/Lock";
import { LockBoundStore } from "../core/LockBoundStore";
import { askOverCloud } from "../core/overCloud";
import { strings as common } from "../resource";
import { wholeNumber } from "../util/values";
import { sendCycleKey } from "./cycleKey";
import { strings } from "./strings";

export const isEnabled = ({ enable }: CycleKeyRecord): boolean => wholeNumber(enable) !== 0;

/** The cloud's copies of the periodic passwords. Each change reaches the lock first, and the copy only then. */
export class CyclePasswordListSource extends LockBoundStore {
  readonly cycleKeyList = new Loadable<CycleKeyRecord[]>([]);

  /** What was known is forgotten: a switch of an outdated row would send its old hours back to the lock. */
  getCycleKeyList() {
    this.cycleKeyList.clearData();
    return this.load(this.cycleKeyList, async (iotId) => listOf((await Api.queryCycleKey(iotId)).result));
  }

  /** Switches it on or off. */
  async enableCycleKey(record: CycleKeyRecord): Promise<void> {
    const changed = { ...record, enable: isEnabled(record) ? 0 : 1 };
    const follow = async (lock: Lock, result: unknown) => {
      const { iotId } = lock;
      if (wholeNumber(result) !== 0) refuse();
      await inCloudQueue(lock, () => Api.saveCycleKey(iotId, changed));
      this.replace(iotId, record, [changed]);
    };
    await changeLock({
      name: `cycleKey ${record.keyId}`,
      queue: KEYS,
      lock: this.lock,
      loading: common.saving,
      success: common.saveOk,
      failure: common.saveError,
      overBluetooth: async (lock) => follow(lock, (await sendCycleKey(askOverBluetooth, lock, changed)).Result),
      // the platform may leave the lock's output out
      overCloud: async (lock) => follow(lock, (await sendCycleKey(askOverCloud, lock, changed)).Result ?? 0),
    });
  }

  /** Asks first. */
  async removeCycleKey(record: CycleKeyRecord): Promise<void> {
    const asked = this.lock;
    if (!(await confirm({ title: strings.askDelete(record.keyName ?? ""), sure: common.sure }))) return;
    const keys = () => [refOf(KEYTYPE.cycle, record.keyId)];
    const follow = async (lock: Lock) => {
      const { iotId } = lock;
      await inCloudQueue(lock, () => Api.removeCycleKey(iotId, record.keyId));
      this.replace(iotId, record, []);
    };
    await changeLock({
      name: `cycleKey ${record.keyId}`,
      queue: KEYS,
      lock: asked,
      loading: common.deleting,
      failure: common.deleteError,
      async overBluetooth(lock) {
        const { DeleteKeyItem } = await deleteKeys(lock, keys());
        // here the lock has to say that it is gone
        if (DeleteKeyItem?.[0]?.SynDeleteStatus === undefined) refuse();
        await follow(lock);
      },
      async overCloud(lock) {
        needDeleted(await askOverCloud<DeleteKeyReply>(lock, CMD.DeleteKey.identifier, { DeleteKeyItem: keys() }));
        await follow(lock);
      },
    });
  }

  /** Also in a list that was opened anew meanwhile, if it is that lock's. */
  private replace(iotId: string, { keyId }: CycleKeyRecord, by: CycleKeyRecord[]): void {
    const list = this.cycleKeyList;
    if (iotId === this.iotId) list.set(list.value.flatMap((other) => (other.keyId === keyId ? by : [other])));
  }
}

export const CyclePasswordListStore = createStore(CyclePasswordListSource);
