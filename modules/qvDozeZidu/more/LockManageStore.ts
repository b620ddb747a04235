import { runAction } from "../../base/dialog/runAction";
import { BundlePlugin } from "../../base/plugin/BundlePlugin";
import { BaseDeviceManageStore } from "../../base/store/BaseDeviceManageStore";
import { createStore } from "../../base/store/Store";
import { unbindOnPlatform } from "../../base/store/unbindOnPlatform";
import { type Lock, whileOpen } from "../core/Lock";
import { strings } from "../resource";

const ASKS_EVERY_MS = 500;

export class LockManageSource extends BaseDeviceManageStore {
  get isShareDevice(): boolean {
    return Number(this.shareType) === 1;
  }

  /** Unbinds the lock on the IoT platform. The bundle closes without a text where the cloud still lists it after the wait. */
  async removeOrDeleteDevice({ iotId, visit }: Lock): Promise<void> {
    if (!iotId) return;
    const { ok } = await runAction<boolean | undefined>(
      {
        key: `delete ${iotId}`,
        loading: strings.deleting,
        success: (isGone) => (isGone ? strings.deleteOk : undefined),
        failure: () => strings.deleteError,
        visit,
      },
      () => whileOpen(visit, unbindOnPlatform(iotId, ASKS_EVERY_MS)),
    );
    if (ok) BundlePlugin.closeBundle();
  }
}

export const LockManageStore = createStore(LockManageSource);
