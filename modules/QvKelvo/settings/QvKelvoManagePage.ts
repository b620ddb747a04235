/*
 * Gives the shared device-management page its two stores: the one for managing and the
 * controller's detail store.
 */
import { BaseDeviceManage } from "../../base/page/device/BaseDeviceManage";
import type { QvKelvoStores } from "../stores";

export class QvKelvoManagePage extends BaseDeviceManage<QvKelvoStores> {
  override initData() {
    return this.props.QvKelvoStore.QvKelvoeManageStore;
  }

  override initDeviceDetailDate() {
    return this.props.QvKelvoStore.QvKelvoDetailStore;
  }
}
