import { action, observable, observableRef } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import { toggled } from "../../base/util/toggled";
import * as Api from "../cloud/Api";
import type { VirtualUser } from "../cloud/records";
import { changeLock } from "../core/changeLock";
import { mirrorKeys, renewMirror } from "../core/keys";
import { LockBoundStore } from "../core/LockBoundStore";
import { wholeNumber } from "../util/values";
import { groupsOf, type KeyGroup, withoutKeys } from "./keyGroups";
import { strings } from "./strings";

interface Portal {
  adminInfo?: VirtualUser | null;
  virtualUserInfos: VirtualUser[];
  /** The keys that belong to nobody. */
  unassigned: KeyGroup[];
  /** As the cloud counts them. */
  noBindTotal: number;
}

/** The keys that are ticked to be given to a user, in the order of ticking. */
class KeyChoice extends Store {
  @observableRef accessor lockUserIds: Id[] = [];

  @action setLockUserId(id: Id): void {
    this.lockUserIds = toggled(this.lockUserIds, id);
  }
}

/** The users of a lock, and the keys that belong to none of them yet. */
export class DozeZiduUserManagerSource extends LockBoundStore {
  readonly portal = new Loadable<Portal>({ virtualUserInfos: [], unassigned: [], noBindTotal: 0 });
  readonly choice = new KeyChoice();
  /** Those to whom keys can be given. */
  readonly userList = new Loadable<VirtualUser[]>([]);
  /** Who is getting the ticked keys, or has got the last ones. */
  @observable accessor virtualUserId: Id | undefined = undefined;
  private isAllocating = false;

  get noBindUserKeys(): KeyGroup[] {
    return this.portal.value.unassigned.filter(({ data }) => data.length > 0);
  }

  getMemberList() {
    const { lock } = this;
    return this.load(this.portal, async (iotId) => {
      await renewMirror(lock);
      const { adminInfo, noBindUserKeys, virtualUserInfos } = recordOf((await Api.getUserManagerMembers(iotId)).result);
      return {
        adminInfo,
        virtualUserInfos: listOf(virtualUserInfos),
        unassigned: groupsOf(noBindUserKeys, ["fingerprint", "cipher", "card", "face"]),
        noBindTotal: wholeNumber(noBindUserKeys?.total) || 0,
      };
    });
  }

  GetAllocateUserList() {
    return this.load(this.userList, async (iotId) => listOf((await Api.GetAllocateUserList(iotId)).result));
  }

  /** Lets the cloud's mirror follow the lock's keys. */
  getDataSync() {
    const { lock, visit } = this;
    const reload = async () => {
      if (!visit.over) await this.getMemberList();
    };
    return changeLock({
      name: "dataSync",
      lock,
      gate: false,
      loading: strings.syncing,
      success: strings.syncOk,
      failure: strings.syncError,
      overBluetooth: async () => ((await mirrorKeys(lock)) ? reload() : refuse()),
      overCloud: () => Api.getDataSync(lock.iotId).then(reload),
    });
  }

  /** Gives the ticked keys to a user, and answers whether he has them. */
  async setSelectUser(virtualUserId: Id): Promise<boolean> {
    const { visit, portal } = this;
    const { lockUserIds } = this.choice;
    if (this.isAllocating || lockUserIds.length === 0) return false;
    this.setReceiver(virtualUserId, true);
    const { ok } = await this.saveInCloud({ success: strings.allocateOk, failure: strings.allocateError }, (iotId) =>
      Api.AllocateKey(virtualUserId, { iotId, lockUserIds }),
    );
    if (ok && !visit.over) {
      // they are gone from the list also if it can't be loaded again
      const { unassigned, noBindTotal } = portal.value;
      const left = { unassigned: withoutKeys(unassigned, lockUserIds), noBindTotal: noBindTotal - lockUserIds.length };
      portal.set({ ...portal.value, ...left });
      this.choice.clearData();
      await this.getMemberList();
    }
    if (visit.over) return false;
    this.setReceiver(ok ? virtualUserId : undefined, false);
    return ok;
  }

  @action private setReceiver(virtualUserId: Id | undefined, isAllocating: boolean): void {
    this.virtualUserId = virtualUserId;
    this.isAllocating = isAllocating;
  }
}

export const DozeZiduUserManagerStore = createStore(DozeZiduUserManagerSource);
