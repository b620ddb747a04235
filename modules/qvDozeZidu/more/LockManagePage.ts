import { confirm } from "../../base/dialog/confirm";
import {
  BaseDeviceManage,
  DeleteModalPageConfig,
  type DeviceManagePageConfig,
} from "../../base/page/device/BaseDeviceManage";
import { needLock } from "../core/holdLock";
import type { LockDetailSource } from "../core/LockDetailStore";
import type { CoreStores } from "../core/LockPage";
import { strings } from "../resource";
import type { LockManageSource } from "./LockManageStore";

/** "设备管理" of the lock. One that is bound on the IoT platform is deleted there. */
export class LockManagePage extends BaseDeviceManage<{
  DozeZiduStore: CoreStores & { LockManageStore: LockManageSource };
}> {
  override initData(): LockManageSource {
    return this.props.DozeZiduStore.LockManageStore;
  }

  override initDeviceDetailDate(): LockDetailSource {
    return this.props.DozeZiduStore.LockDetailStore;
  }

  override getInitPageProps(): DeviceManagePageConfig {
    return { ...super.getInitPageProps(), hideDeviceName: this.initData().isShareDevice };
  }

  override onOpen(): void {
    needLock(this);
    super.onOpen();
  }

  override deleteOrRemoveDevice(): void {
    const store = this.initData();
    const { lock, isBindFy } = this.initDeviceDetailDate();
    const { title, message } = DeleteModalPageConfig(!store.isShareDevice);
    void confirm({ title, message, sure: strings.sure }).then(async (agrees) => {
      if (agrees) await (isBindFy ? store.removeOrDeleteDevice(lock) : store.deleteOrRemoveDeviceApi(undefined, lock));
    });
  }
}
