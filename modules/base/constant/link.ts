import type { ValueOf } from "./ValueOf";

/** The phone's mesh link to the device that a page shows. Commands go over the mesh only in `link_success`. */
export const MESHBLUTOOTHLINKSTATUS = { no_link: 0, link_success: 1, link_linking: 2, link_error: 3 } as const;
export type MeshLinkStatus = ValueOf<typeof MESHBLUTOOTHLINKSTATUS>;

/** Steps in which a device joins the Wi-Fi over Bluetooth, as the host reports them. */
export const BLUETOOTH_CONFIG = {
  config_scan: "config_scan",
  config_auth: "config_auth",
  config_setWIFI: "config_setWIFI",
  config_success: "config_success",
  config_fail: "config_fail",
} as const;
export type BluetoothConfigStep = ValueOf<typeof BLUETOOTH_CONFIG>;

/** Where a device stands in a bind loop: it waits and binds under the same one. */
export const DEVICE_STATUS = { NEED_BIND: 1, BIND_SUCCESS: 2, BIND_FAIL: 3 } as const;
export type DeviceStatus = ValueOf<typeof DEVICE_STATUS>;
