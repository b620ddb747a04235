import { hostModule } from "../host/modules";
import type { NativeResult, ThingPropertyMap } from "../host/types";
import { inQueue } from "../util/inQueue";
import { System } from "../util/System";
import { json } from "./hostPlugin";

const host = () => hostModule("Qvaliiot");
const log = (operation: string, ...texts: unknown[]) => System.SystemPrintf("RTFyAdapter", operation, texts.join("+"));

// A logout that overtook a login would leave the phone signed in as its last user: they queue
const ACCOUNT = "ALBBAccount";
/** It hasn't begun yet, and serves all who ask until then: each return to the Home tab does. */
let nextLogin: Promise<NativeResult> | undefined;

/**
 * Alibaba's IoT platform, which keeps some devices, among them the door lock with its camera. Answers are successful
 * when their `code` is 200. What the host reports of an adding, `FyNotice` delivers.
 */
export class FyPlugin {
  /** Also successful when signed in already. */
  static loginALBBAccount() {
    log("loginALBBAccount");
    nextLogin ??= inQueue(ACCOUNT, () => {
      nextLogin = undefined;
      return host().loginALBBAccount();
    });
    return nextLogin;
  }

  static logoutALBBAccount() {
    log("logoutALBBAccount");
    nextLogin = undefined;
    return inQueue(ACCOUNT, () => host().logoutALBBAccount());
  }

  static setALBBProperties(iotId: string, properties: ThingPropertyMap) {
    log("setALBBProperties", iotId, json(properties));
    return host().setProperties(iotId, properties);
  }

  /** The service's output stands in `result.data`. */
  static invokeALBBService<T>(iotId: string, service: string, args: object) {
    log("invokeALBBService", iotId, service);
    return host().invokeService(iotId, service, args) as Promise<NativeResult<{ data?: T }>>;
  }

  // Adding and binding

  /** "qvProvisionPrepare" follows, to be answered by `toggleALBBProvision`. Mode 6 shows the device a QR code. */
  static startAddALBBDeviceWithProvisionMode(mode: number, productKey: string, productSecret: string) {
    log("startAddALBBDeviceWithProvisionMode", mode, productKey);
    return host().startAddDeviceWithProvisionMode(mode, productKey, productSecret);
  }

  static toggleALBBProvision(productKey: string, ssid: string, password = "", seconds = "120") {
    log("toggleALBBProvision", productKey, ssid, seconds);
    return host().toggleProvision(productKey, ssid, password, seconds);
  }

  static stopALBBAddDevice() {
    log("stopALBBAddDevice");
    return host().stopAddDevice();
  }

  /** The token itself; rejects when the device gives none in time. */
  static getALBBDeviceToken(productKey: string, deviceName: string, seconds = "60") {
    log("getALBBDeviceToken", productKey, deviceName, seconds);
    return host().getDeviceToken(productKey, deviceName, seconds);
  }

  static checkALBBDeviceToken(token: string, deviceName: string, productKey: string) {
    log("checkALBBDeviceToken", productKey, deviceName);
    return host().checkDeviceToken(token, deviceName, productKey);
  }

  /** A success without the new `iotId` is a failure; `code` 2064 means bound already. */
  static bindALBBDevice(productKey: string, deviceName: string, token: string) {
    log("bindALBBDevice", productKey, deviceName);
    return host().bindDevice(productKey, deviceName, token);
  }

  /** The product's own cloud forgets the device within 3 s. */
  static unALBBbindDevice(iotId: string) {
    log("unALBBbindDevice", iotId);
    return host().unbindDevice(iotId);
  }

  // Sharing

  static shareALBBDevices(parameters: { iotIdList: string[]; targetIdentityId: string }) {
    log("shareALBBDevices");
    return FyPlugin.requestALBBService("/uc/shareDevicesAndScenes", "1.0.8", parameters);
  }

  static getALBBShareNoticeList<T>(parameters: { pageNo: number; pageSize: number }) {
    log("getALBBShareNoticeList");
    return FyPlugin.requestALBBService<{ data?: T[] }>("/uc/getShareNoticeList", "1.0.9", parameters);
  }

  static confirmALBBShare(batchId: string, agree: 0 | 1 = 1) {
    log("confirmALBBShare", batchId, agree);
    return FyPlugin.requestALBBService("/uc/confirmShare", "1.0.7", { batchId, agree });
  }

  /** For a share that nobody has accepted yet; `unbindALBBByManager` ends an accepted one. */
  static cancelALBBShare(parameters: { batchId: string }) {
    log("cancelALBBShare");
    return FyPlugin.requestALBBService("/uc/cancelShare", "1.0.7", parameters);
  }

  static unbindALBBByManager(targetIdentityId: string, iotIdList: string[]) {
    log("unbindALBBByManager", targetIdentityId, json(iotIdList));
    return FyPlugin.requestALBBService("/uc/unbindByManager", "1.0.6", { targetIdentityId, iotIdList });
  }

  /** The device is this user's when `result` has a field `owned`, whatever its value. */
  static getByAccountAndDev(parameters: { iotId: string }) {
    log("getByAccountAndDev");
    return FyPlugin.requestALBBService<{ owned?: unknown }>("/uc/getByAccountAndDev", "1.0.6", parameters);
  }

  // Firmware

  static getALBBOTAFirmware<T>(iotId: string) {
    log("getALBBOTAFirmware", iotId);
    return FyPlugin.requestALBBService<T>("/living/ota/firmware/file/get", "1.0.0", { iotId });
  }

  static startALBBDeviceOTA(devices: { iotId: string }[]) {
    log("startALBBDeviceOTA", json(devices));
    return FyPlugin.requestALBBService("/living/ota/confirm", "1.0.0", { devices });
  }

  /** `step` is a percentage. */
  static getALBBOTAProgress(iotId: string) {
    log("getALBBOTAProgress", iotId);
    return FyPlugin.requestALBBService<{ status: string; step: number }>("/living/ota/progress/get", "1.0.0", {
      iotId,
    });
  }

  static cancelALBBDeviceOTA(iotId: string) {
    log("cancelALBBDeviceOTA", iotId);
    return FyPlugin.requestALBBService("/living/ota/cancel", "1.0.0", { iotId });
  }

  /** Any call of the platform. Its parameters stay out of the log. */
  static requestALBBService<T>(path: string, version: string, parameters: object) {
    log("requestALBBService", path, version);
    return host().request(path, version, parameters) as Promise<NativeResult<T>>;
  }

  // Spare: no page has asked for these so far

  static getALBBProperties(iotId: string) {
    log("getALBBProperties", iotId);
    return host().getProperties(iotId);
  }

  static startAddALBBDevice(device: unknown) {
    log("startAddALBBDevice", device);
    return host().startAddDevice(device);
  }

  static startAddALBBDeviceByEncryptKey(first: unknown, second: unknown) {
    log("startAddALBBDeviceByEncryptKey");
    return host().startAddDeviceByEncryptKey(first, second);
  }

  static querySharedALBBDevice(first: unknown, second: unknown) {
    log("querySharedALBBDevice", first, second);
    return host().querySharedDevice(first, second);
  }

  static queryRecord(parameters: object) {
    log("queryRecord");
    return FyPlugin.requestALBBService("/living/user/device/shared/record/query", "1.0.0", parameters);
  }

  static getBindALBBListByDev(first: unknown, second: unknown) {
    log("getBindALBBListByDev", first, json(second));
    return host().getBindListByDev(first, second, undefined, undefined);
  }
}
