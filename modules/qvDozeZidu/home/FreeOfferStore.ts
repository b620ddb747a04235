import { action, observable } from "mobx";
import { isSuccess } from "../../base/host/reply";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import { parseRecord } from "../../base/util/parseRecord";
import * as Api from "../cloud/Api";
import { LockDetailStore } from "../core/LockDetailStore";
import { runForLock } from "../core/sight";
import { strings as common } from "../resource";
import { strings } from "./strings";

const [PHOTO, VIDEO] = [0, 1];
const { claiming, claimed, refused } = strings.free;

/** The free storage plan that a newly added lock may claim. */
export class FreeOfferSource extends Store {
  @observable accessor showFreeModal = false;
  readonly terms = new Loadable<{ freeDay?: number | null; freeMonth?: number | null }>({});

  /** Failures are silent: there is no offer then. */
  async queryStorage(): Promise<void> {
    const { iotId, visit } = LockDetailStore.lock;
    const terms = this.terms.load(async () => (await Api.getFreeTime()).result ?? {});
    if (!LockDetailStore.newFlag || LockDetailStore.isVisitor()) return;
    const storage = (await attempt(() => Api.getStorageStatus(iotId))).value?.result;
    // the offer doesn't change its numbers before the user's eyes
    await terms;
    if (!visit.over) this.setFreeModal(!!storage?.hasFreeCloudStorage && Number(storage.status) !== 0);
  }

  /** With storage, the camera records videos. */
  async setStorage(): Promise<void> {
    const { iotId, visit } = LockDetailStore.lock;
    const failure = () => refused;
    const { ok } = await runForLock(
      iotId,
      { key: `claim ${iotId}`, loading: claiming, success: claimed, failure, visit },
      async () => {
        if (!isSuccess(parseRecord((await Api.setStorage(iotId, Api.FreeStoragePlan)).result))) refuse();
        if (visit.over) await Api.saveTriggerType(iotId, { type: VIDEO });
      },
    );
    if (!ok) return;
    this.setFreeModal(false);
    await LockDetailStore.saveTriggerType(VIDEO, { failure });
  }

  /** Without storage, the camera takes photos. The offer covers the lock's button, so it never waits for the cloud. */
  async onModalClose(): Promise<void> {
    this.setFreeModal(false);
    await LockDetailStore.saveTriggerType(PHOTO, { failure: () => common.setError });
  }

  @action private setFreeModal(isShown: boolean): void {
    this.showFreeModal = isShown;
  }
}

export const FreeOfferStore = createStore(FreeOfferSource);
