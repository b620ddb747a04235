import type { BaseMeshDeviceDetailStore } from "../../store/BaseMeshDeviceDetailStore";
import type { PanelStores } from "../../store/panelStores";
import { BaseDeviceManage } from "./BaseDeviceManage";
import { BaseMeshDeviceDetail } from "./BaseMeshDeviceDetail";
import { BaseMore } from "./BaseMore";
import { ChangeDeviceUseInfo } from "./ChangeDeviceUseInfo";
import { DeviceDailyRecord } from "./DeviceDailyRecord";
import { settingsPages } from "./settingsPages";

/** A panel's main page: it draws its controls in `renderMeshChildRenView`, from `initData()`, its store. */
export abstract class PanelPage<Store extends BaseMeshDeviceDetailStore> extends BaseMeshDeviceDetail<
  PanelStores<Store>,
  Store
> {
  override initData(): Store {
    return this.props.bundleModal.DeviceDetailStore;
  }
}

/** "更多设置". A panel with rows of its own derives from it, and puts that page under the same name. */
export class DeviceMoreSet<Store extends BaseMeshDeviceDetailStore> extends BaseMore<PanelStores<Store>, Store> {
  override initData(): Store {
    return this.props.bundleModal.DeviceDetailStore;
  }
}

/** "设备管理" */
export class DeviceManage extends BaseDeviceManage<PanelStores> {
  override initData() {
    return this.props.bundleModal.DeviceManageStore;
  }

  override initDeviceDetailDate() {
    return this.props.bundleModal.DeviceDetailStore;
  }
}

/** The pages that every panel has, beside its own. */
export const panelPages = { ...settingsPages, ChangeDeviceUseInfo, DeviceDailyRecord, DeviceMoreSet, DeviceManage };
