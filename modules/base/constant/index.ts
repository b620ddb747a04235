type ValueOf<T> = T[keyof T];

/** An area whose mobile numbers can sign in; `length` is the number of digits of such a number. */
export interface AreaCode {
  areaCode: string;
  area: string;
  length: number;
}

export const AREACODENORMAL = "+86";
/** In the order in which the chooser shows them. */
export const AREACODELIST: Readonly<Record<string, AreaCode>> = {
  "+86": { areaCode: "+86", area: "中国大陆", length: 11 },
  "+886": { areaCode: "+886", area: "中国台湾", length: 10 },
  "+852": { areaCode: "+852", area: "中国香港", length: 8 },
  "+853": { areaCode: "+853", area: "中国澳门", length: 8 },
};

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

/** States of the live view; the player with intercom has its own, `VIDEO_STATUS`. */
export const VIDEOSTATUS = {
  CONNECTING: 1,
  CONNECTFAIL: 2,
  CONNECTSUCCESS: 3,
  PAUSE: 4,
  RESTORE: 5,
  NOVIDEO: 6,
  OFFLINE: 7,
} as const;
export type LiveViewStatus = ValueOf<typeof VIDEOSTATUS>;

/** States of the video player with intercom. */
export const VIDEO_STATUS = {
  CONNECTING: 1,
  CONNECTFAIL: 2,
  CONNECTSUCCESS: 3,
  PAUSE: 4,
  RESTORE: 5,
  FAIL: 6,
  CURRENTTIME: 7,
  STOP: 8,
  VOICECONNECTIONG: 9,
  VOICECONNECT: 10,
  VOICEFAIL: 11,
} as const;
export type VideoStatus = ValueOf<typeof VIDEO_STATUS>;

/** How far a device is on its way into a group or binding list. */
export const DEVICE_STATUS = { NEED_BIND: 1, BIND_SUCCESS: 2, BIND_FAIL: 3 } as const;
export type DeviceBindStatus = ValueOf<typeof DEVICE_STATUS>;

/** `CONFIRM`: the upgrade waits for the user. */
export const UPGRADE_STATUS = { CONFIRM: "CONFIRM", IN_PROGRESS: "IN_PROGRESS" } as const;
export type UpgradeStatus = ValueOf<typeof UPGRADE_STATUS>;

/** The same on Alibaba's IoT platform, which has names of its own. */
export const FY_UPGRADE_STATUS = {
  CONFIRM: "TO_BE_UPGRADED",
  IN_PROGRESS: "UPGRADING",
  SUCCEEDED: "SUCCEEDED",
  FAILED: "FAILED",
} as const;
export type FyUpgradeStatus = ValueOf<typeof FY_UPGRADE_STATUS>;

/** In a report on a running upgrade; a report without one means `IN_PROGRESS`. */
export const UPGRADE_RESULT = {
  CONFIRM: "CONFIRM",
  QUEUED: "QUEUED",
  NOTIFIED: "NOTIFIED",
  IN_PROGRESS: "IN_PROGRESS",
  SUCCEEDED: "SUCCEEDED",
  FAILED: "FAILED",
  CANCELED: "CANCELED",
} as const;
export type UpgradeResult = ValueOf<typeof UPGRADE_RESULT>;

/** Who carries an upgrade out: the device over its Wi-Fi, the phone over Bluetooth, or Alibaba's IoT platform. */
export const TASK_PROVIDER_MODE = { WIFI: "wifi", BLE: "ble", FEIYAN: "FEIYAN" } as const;
export type TaskProviderMode = ValueOf<typeof TASK_PROVIDER_MODE>;

/** One item of the configuration that moves from a broken device to its replacement. */
export const CONFIGURE_STATUS = { notConfigure: 0, configuring: 1, configureFail: 2, configureSuccess: 3 } as const;
export type ConfigureStatus = ValueOf<typeof CONFIGURE_STATUS>;

/** The whole replacement. Its numbers differ from those of `CONFIGURE_STATUS`: never compare the two. */
export const TOTAL_CONFIGURE_STATUS = { configuring: 0, configureFail: 1, configureSuccess: 2 } as const;
export type TotalConfigureStatus = ValueOf<typeof TOTAL_CONFIGURE_STATUS>;

/** Light effects: `TRENDS` move, `STATIC` stand still. */
export const SCENETYPE = { TRENDS: 3, STATIC: 2 } as const;
export type LightEffectType = ValueOf<typeof SCENETYPE>;

/** The `source` of a light group that was created in this app. */
export const GROUPSOURCE = { electric_app: "electric_app" } as const;

/** Virtual devices of a light-group template: a lamp may serve in one normal slot only, but in any number of special ones. */
export const SPECIAL_RGB_TYPE = "rgb_light_replace";
export const NORMAL_RGB_TYPE = "rgb_light";

export const INVOICE_STATUS = { UNINVOICED: 0, INVOICING: 1, INVOICED: 2, INVOICEFAILED: 3 } as const;
export type InvoiceStatus = ValueOf<typeof INVOICE_STATUS>;

export const INVOICE_TYPE = { PERSONAL: 1, COMPANY: 2 } as const;
export type InvoiceType = ValueOf<typeof INVOICE_TYPE>;

/** Devices that have plans for keeping videos in the cloud. */
export const COMBO_DEVICE_TYPE = { CAT_EYE_LOCK: 1, CAMERA: 2 } as const;
export type ComboDeviceType = ValueOf<typeof COMBO_DEVICE_TYPE>;

export const COMBO_PAY_TYPE = { ALI_PAY: 1, WECHAT: 2 } as const;
export type ComboPayType = ValueOf<typeof COMBO_PAY_TYPE>;
