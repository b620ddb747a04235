import { action, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { saveShareStatus } from "../../base/cloud/api/share";
import { confirm } from "../../base/dialog/confirm";
import { isSuccess } from "../../base/host/reply";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { whileOpen } from "../../base/store/Visit";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { SHARE_STATUS } from "../constant/options";
import { LockDetailStore } from "../core/LockDetailStore";
import { runForLock } from "../core/sight";
import { strings } from "./strings";

const texts = strings.ShareManagement;
const { accepted, cancelled } = SHARE_STATUS;

/** With whom the lock is shared. */
export class ShareManagementSource extends Store {
  readonly shares = new Loadable<Api.DeviceShareRecord[]>([]);
  /** A tap on a share cancels it. */
  @observable accessor showShareCheck = false;

  async getShareList(iotId: string): Promise<void> {
    await this.shares.load(async () => listOf((await Api.queryShareList({ iotId: iotId || refuse() })).result));
  }

  @action setCheck(isOn: boolean): void {
    this.showShareCheck = isOn;
  }

  async cancelShare(share: Api.DeviceShareRecord): Promise<void> {
    const { iotId, visit } = LockDetailStore.lock;
    if (!iotId || !(await confirm({ title: texts.askCancel }))) return;
    const { batchId } = share;
    const { cancelling: loading, delShareSuccess: success } = texts;
    const { ok } = await runForLock(
      iotId,
      { key: `cancel ${batchId}`, loading, success, failure: () => texts.delShareFail, visit },
      () =>
        whileOpen(
          visit,
          this.shares.runChange(() => endShare(iotId, share)),
        ),
    );
    const { shares } = this;
    if (ok) shares.set(shares.value.map((row) => (row.batchId === batchId ? { ...row, statusCode: cancelled } : row)));
  }
}

/** An invitation is withdrawn; who has accepted it loses the lock. */
async function endShare(iotId: string, { batchId, identityId, userPhoneNo, statusCode }: Api.DeviceShareRecord) {
  const answer = await (Number(statusCode) === accepted
    ? FyPlugin.unbindALBBByManager(identityId || refuse(), [iotId])
    : FyPlugin.cancelALBBShare({ batchId: batchId || refuse() }));
  if (!isSuccess(answer)) refuse();
  await saveShareStatus(iotId, { statusCode: cancelled, batchId, identityId, userPhoneNo });
}

export const ShareManagementStore = createStore(ShareManagementSource);
