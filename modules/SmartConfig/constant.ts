import type { ValueOf } from "../base/constant/ValueOf";

/** How a product is added, as the cloud's catalogue numbers it. The table of roads says which of them can be added here. */
export const NET_TYPE = {
  WIFI: 0,
  ZIGBEE: 2,
  WIFIBLELIGHT: 3,
  WIFIBLEGW: 4,
  SUBDEV: 5,
  BLELOCK: 8,
  WIFIBLEMESH: 9,
  BLEMESH: 10,
  BLEWIFI: 11,
  WIFIQECODEBIND: 12,
  BLUETOOTH: 13,
  FYWIFIQECODE: 14,
  FYQRCODE: 15,
  CODEBLEWIFI: 16,
  /** No product has it: a found device takes it while it blinks. */
  FASTBIND: 1000,
} as const;
export type NetType = ValueOf<typeof NET_TYPE>;

/** What a connect store is doing. */
export const BINDING_STATUS = {
  searchingDevice: "searchingDevice",
  searchedDevice: "searchedDevice",
  searchDeviceFailed: "searchDeviceFailed",
  /** The phone hands the home Wi-Fi to the device. */
  sendWifiPassword: "sendWifiPassword",
  /** The device tries to join it. */
  deviceVerifyWifiPwd: "deviceVerifyWifiPwd",
  deviceVerifyWifiPwdSuccess: "deviceVerifyWifiPwdSuccess",
  deviceVerifyWifiPwdFailure: "deviceVerifyWifiPwdFailure",
  /** To the user, in the cloud. */
  bindingDevice: "bindingDevice",
  bindingDeviceSuccess: "bindingDeviceSuccess",
  bindingDeviceFailure: "bindingDeviceFailure",
  /** Into the mesh, or whatever network the road has. */
  setupNet: "setupNet",
  setupNetSuccess: "setupNetSuccess",
  setupNetFailure: "setupNetFailure",
} as const;
export type BindingStatus = ValueOf<typeof BINDING_STATUS>;

/** Under which key the catalogue's `tips` explain a status. */
export const BINDING_STATUS_TEXT: Readonly<Record<BindingStatus, string>> = {
  searchingDevice: "searchingDevice",
  searchedDevice: "searchedDevice",
  searchDeviceFailed: "searchDeviceFailed",
  sendWifiPassword: "sendWifiPasswordTips",
  deviceVerifyWifiPwd: "deviceVerifyWifiPwdTips",
  deviceVerifyWifiPwdSuccess: "deviceVerifyWifiPwdSuccessTips",
  deviceVerifyWifiPwdFailure: "deviceVerifyWifiPwdFailureTips",
  bindingDevice: "bindingDeviceTips",
  bindingDeviceSuccess: "bindingDeviceSuccessTips",
  bindingDeviceFailure: "bindingDeviceFailureTips",
  setupNet: "setupNetTips",
  setupNetSuccess: "setupNetSuccessTips",
  setupNetFailure: "setupNetFailureTips",
};

/** What the connect page shows. */
export type BindView = "binding" | "success" | "failure";

/** Statuses at which the adding has ended. At any other it runs. */
export const ENDINGS: Readonly<Partial<Record<BindingStatus, BindView>>> = {
  bindingDeviceSuccess: "success",
  searchDeviceFailed: "failure",
  setupNetFailure: "failure",
  deviceVerifyWifiPwdFailure: "failure",
  bindingDeviceFailure: "failure",
};

/** What a status becomes when the time is over. Any other stays, and the page looks as if the device might still come. */
export const FAILURES: Readonly<Partial<Record<BindingStatus, BindingStatus>>> = {
  searchingDevice: "searchDeviceFailed",
  setupNet: "setupNetFailure",
  deviceVerifyWifiPwd: "deviceVerifyWifiPwdFailure",
  bindingDevice: "bindingDeviceFailure",
};

/** What has come of adding a device. */
export const BIND_RESULT = { NOT_START: 0, BINDING: 1, BIND_FAIL: 2, BIND_SUCCESS: 3 } as const;
export type BindResult = ValueOf<typeof BIND_RESULT>;

/** Seconds that a device has to report. */
export const BIND_TIME_LIMIT_NORMAL = 60;
export const BIND_TIME_LIMIT_LONG = 120;

/** The property by which a device shows itself: 2 makes it flash. */
export const TestMode = "TestMode";

/** What a device reports as `setNetStatus` after it was handed the home Wi-Fi. The last has joined it too. */
export const WIFI_SEND_RESULT = { CONNECT_FAIL: 0, CONNECT_SUCCESS: 1, CONNECT_SUCCESS_WEEK: 2 } as const;

/** Products with a road of their own. */
export const PIDS = { KELVO: "181", AC: "190" } as const;

/** Locks: they advertise differently that they may be added. */
export const AllLockPids: readonly string[] = ["148"];

/** Products that may join a 5 GHz Wi-Fi. */
export const ALLOW_5G: readonly string[] = ["177"];

// Events within the app, by which a road tells the batch what has come of a device.

/** {`result`, `detail`}: a device's result has changed. */
export const DeviceBindResultEvent = "DeviceBindResultEvent";
/** The device's record, with `userInputName` and `roomName`: they were saved. */
export const DeviceInfoUpdateEvent = "DeviceInfoUpdateEvent";
