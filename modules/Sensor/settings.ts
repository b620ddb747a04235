/*
 * Ties the shared settings and management pages to this bundle's stores; the overrides choose the
 * store, and the base classes do the rest.
 */
import { BaseDeviceManage } from "../base/page/device/BaseDeviceManage";
import { BaseMore } from "../base/page/device/BaseMore";
import type { Stores } from "./stores";

export class DeviceMoreSet extends BaseMore<Stores> {
  override initData() {
    return this.props.bundleModal.DeviceDetailStore;
  }
}

export class DeviceManage extends BaseDeviceManage<Stores> {
  override initData() {
    return this.props.bundleModal.DeviceManageStore;
  }

  /**
   * Management needs the panel's store besides its own.
   */
  override initDeviceDetailDate() {
    return this.props.bundleModal.DeviceDetailStore;
  }
}
