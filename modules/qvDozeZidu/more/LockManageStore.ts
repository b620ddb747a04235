/*
 * Adds to the shared device store the deletion of a lock that is bound on the IoT platform. The
 * unbinding runs as a task of that lock, under a key with its id and tied to its visit, and the
 * bundle closes once the task ends well.
 */
import { BaseDeviceManageStore } from "../../base/store/BaseDeviceManageStore";
import { ownBundleOf } from "../../base/store/ownBundle";
import { createStore } from "../../base/store/Store";
import { unbindOnPlatform } from "../../base/store/unbindOnPlatform";
import { whileOpen } from "../../base/store/Visit";
import type { Lock } from "../core/Lock";
import { runForLock } from "../core/sight";
import { strings } from "../resource";

const ASKS_EVERY_MS = 500;

export class LockManageSource extends BaseDeviceManageStore {
  get isShareDevice(): boolean {
    // `Number` makes 1 and "1" both count as shared; undefined becomes NaN and counts as the
    // user's own.
    return Number(this.shareType) === 1;
  }

  /** Unbinds the lock on the IoT platform. The bundle closes without a text where the cloud still lists it after the wait. */
  async removeOrDeleteDevice({ iotId, visit }: Lock): Promise<void> {
    if (!iotId) return;
    const bundle = ownBundleOf(this);
    const { ok } = await runForLock<boolean | undefined>(
      iotId,
      {
        key: `delete ${iotId}`,
        loading: strings.deleting,
        // False still leaves `ok` as it is: it only drops the text.
        success: (isGone) => (isGone ? strings.deleteOk : undefined),
        failure: () => strings.deleteError,
        visit,
      },
      () => whileOpen(visit, unbindOnPlatform(iotId, ASKS_EVERY_MS)),
    );
    if (ok) bundle?.closeBundle();
  }
}

export const LockManageStore = createStore(LockManageSource);
