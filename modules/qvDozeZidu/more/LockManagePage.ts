/*
 * Fits the shared device management page to a lock. The overrides hand it the lock's two stores
 * and hide the name row for a share. Opening registers the page with `watchPage` and closing takes
 * it out with `forgetPage`, so the two belong together. Deleting asks first and then takes one of
 * two ways, depending on whether the lock is bound on the IoT platform.
 */
import { confirm } from "../../base/dialog/confirm";
import {
  BaseDeviceManage,
  DeleteModalPageConfig,
  type DeviceManagePageConfig,
} from "../../base/page/device/BaseDeviceManage";
import { needLock } from "../core/holdLock";
import type { LockDetailSource } from "../core/LockDetailStore";
import type { CoreStores } from "../core/LockPage";
import { forgetPage, watchPage } from "../core/sight";
import { strings } from "../resource";
import type { LockManageSource } from "./LockManageStore";

/** "设备管理" of the lock. One that is bound on the IoT platform is deleted there. */
export class LockManagePage extends BaseDeviceManage<{
  DozeZiduStore: CoreStores & { LockManageStore: LockManageSource };
}> {
  static override readonly hasOwnDevice = true;

  override initData(): LockManageSource {
    return this.props.DozeZiduStore.LockManageStore;
  }

  override initDeviceDetailDate(): LockDetailSource {
    return this.props.DozeZiduStore.LockDetailStore;
  }

  override getInitPageProps(): DeviceManagePageConfig {
    return { ...super.getInitPageProps(), hideDeviceName: this.initData().isShareDevice };
  }

  /**
   * The base's own opening work is passed as a callback, so `watchPage` decides when it runs.
   */
  override onOpen(): void {
    watchPage(this, () => super.onOpen());
  }

  override onClose(): void {
    forgetPage(this);
  }

  takeLock(): void {
    needLock(this);
  }

  override deleteOrRemoveDevice(): void {
    const store = this.initData();
    // Read before the question is shown, so the answer applies to the lock that was asked about.
    const { lock, isBindFy } = this.initDeviceDetailDate();
    const { title, message } = DeleteModalPageConfig(!store.isShareDevice);
    void confirm({ title, message, sure: strings.sure }).then(async (agrees) => {
      if (agrees) await (isBindFy ? store.removeOrDeleteDevice(lock) : store.deleteOrRemoveDeviceApi(undefined, lock));
    });
  }
}
