import type { NativeResult, ThingPropertyMap } from "./types";

/** Both places hold the new device's id, for the answer has had either form. */
type BindResult = NativeResult<{ iotId?: string }> & { data?: { iotId?: string } };

/**
 * Alibaba's IoT platform, which keeps some devices, among them the door lock with its camera. A bound device is named
 * by `iotId`; before that by its product and `deviceName`, its MAC without colons.
 */
export interface IotPlatformHost {
  /** Also 200 when signed in already. */
  loginALBBAccount(): Promise<NativeResult>;
  /** Ends that login, also without a network: the phone's next user must not go on with it. */
  logoutALBBAccount(): Promise<unknown>;
  setProperties(iotId: string, properties: ThingPropertyMap): Promise<NativeResult>;
  /** The service's output stands in `result.data`. */
  invokeService(iotId: string, service: string, args: object): Promise<NativeResult<{ data?: unknown }>>;

  /** Events of the family "qv_feiyan_event" follow; "qvProvisionPrepare" wants `toggleProvision`. Mode 6 is the QR code. */
  startAddDeviceWithProvisionMode(mode: number, productKey: string, productSecret: string): void;
  /** "qvProvisionQR" follows with the text to show to the device, then "qvProvisionedResult". */
  toggleProvision(productKey: string, ssid: string, password: string, seconds: string): void;
  stopAddDevice(): void;
  /** The token itself. */
  getDeviceToken(productKey: string, deviceName: string, seconds: string): Promise<string>;
  /** `code` 200 means valid. */
  checkDeviceToken(token: string, deviceName: string, productKey: string): Promise<NativeResult>;
  /** `code` 2064 means bound already. */
  bindDevice(productKey: string, deviceName: string, token: string): Promise<BindResult>;
  /** The product's own cloud drops the device within 3 s. */
  unbindDevice(iotId: string): Promise<NativeResult>;

  /** Any other call of the platform. */
  request(path: string, version: string, parameters: object): Promise<NativeResult>;
}

/** What the host offers besides and no page has asked for so far. */
export interface SpareIotPlatformHost {
  getProperties(iotId: string): Promise<unknown>;
  startAddDevice(device: unknown): Promise<unknown>;
  startAddDeviceByEncryptKey(first: unknown, second: unknown): Promise<unknown>;
  querySharedDevice(first: unknown, second: unknown): Promise<unknown>;
  getBindListByDev(first: unknown, second: unknown, third: unknown, fourth: unknown): Promise<unknown>;
}
