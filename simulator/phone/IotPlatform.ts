/*
 * Plays the IoT cloud and its QR code provisioning for the app, on top of the simulated world.
 * Device calls go through reachable, and locks are then handed to their own command handlers,
 * while other devices are written to or served directly. Adding runs from
 * startAddDeviceWithProvisionMode through toggleProvision to showQrCode, which reports progress as
 * events; the product key kept meanwhile says which adding is under way, and the timers check it
 * when they fire. Checking the token and binding come afterwards and don't depend on that key.
 */
import type { IotPlatformHost } from "../../modules/base/host/iotPlatform";
import type { NativeResult, ThingPropertyMap } from "../../modules/base/host/types";
import { Refusal } from "../cloud/area";
import { IotPlatformCalls } from "../cloud/IotPlatformCalls";
import { type CloudAnswer, hearService, hearWrite } from "../home/lock/commands";
import { isLock, lockOf } from "../home/lock/Lock";
import type { Newcomer } from "../home/Newcomer";
import { setTimeout } from "../timers";
import { provisionEvent } from "./events";
import type { Phone } from "./Phone";
import { failed, ok } from "./replies";

const BOUND_ALREADY = 2064;
const UNBIND_MS = 1000;
const QR_MS = 800;
const JOIN_MS = 2000;
const GIVES_UP_MS = 5000;

/** The host gives up on a lock that stays silent. */
async function answerOf(answer: CloudAnswer): Promise<NativeResult<{ data?: unknown }>> {
  // Callers meet two kinds of failure: a refusal resolves at once with a failed reply, while
  // silence rejects after 5000 ms.
  if (answer === "refuses") return failed();
  if (answer !== "silent") return ok({ data: answer.output });
  await new Promise((resolve) => setTimeout(resolve, GIVES_UP_MS));
  throw new Error("请求超时");
}

/** The way to Alibaba's IoT platform, and the adding of its devices by QR code. */
export class IotPlatform implements IotPlatformHost {
  /** Under way: the product that is being added, and the Wi-Fi in its QR code. */
  private productKey = "";
  private wifi = { ssid: "", password: "" };
  private readonly calls: IotPlatformCalls;
  /** It outlasts the app: a phone may start with the login of its last user. */
  private isSignedIn = true;

  constructor(private readonly phone: Phone) {
    this.calls = new IotPlatformCalls(phone.world);
  }

  /**
   * Without network the attempt fails and leaves isSignedIn as it was; logging out, in contrast,
   * works offline too.
   */
  async loginALBBAccount() {
    if (!this.phone.state.network) return failed(1004, "网络不可用");
    this.isSignedIn = true;
    return ok();
  }

  async logoutALBBAccount() {
    this.isSignedIn = false;
    return ok();
  }

  async setProperties(iotId: string, properties: ThingPropertyMap) {
    const device = this.reachable(iotId);
    // A lock decides for itself how it answers, so this reply may be a refusal or come to nothing
    // after the waiting time. Any other device takes the write and the answer is ok at once.
    if (device && isLock(device)) return answerOf(hearWrite(lockOf(device), properties));
    device?.write(properties);
    return device ? ok() : failed();
  }

  async invokeService(iotId: string, service: string, args: object) {
    const device = this.reachable(iotId);
    if (device && isLock(device)) return answerOf(hearService(lockOf(device), service, args));
    return device ? ok({ data: device.serve(service, args) }) : failed();
  }

  /**
   * Login, network and the device's own state must all hold. An unknown id and an unreachable
   * device both give undefined, so callers can't tell them apart and answer with the same plain
   * failure.
   */
  private reachable(iotId: string) {
    const device = this.phone.world.device(iotId);
    return this.isSignedIn && this.phone.state.network && device?.canBeReachedByCloud ? device : undefined;
  }

  // Adding by QR code

  startAddDeviceWithProvisionMode(_mode: number, productKey: string): void {
    this.productKey = productKey;
    this.phone.later(() => this.phone.raise(provisionEvent("qvProvisionPrepare")));
  }

  /**
   * The Wi-Fi is remembered at once, before the code appears, because showQrCode later compares it
   * with the phone's real network.
   */
  toggleProvision(productKey: string, ssid: string, password: string): void {
    this.wifi = { ssid, password };
    const qrcode = JSON.stringify({ productKey, ssid, password });
    // The key is read when the timer fires, so a stopAddDevice within these 800 ms keeps the QR
    // code from being shown.
    setTimeout(() => this.productKey && this.phone.raise(provisionEvent("qvProvisionQR", { qrcode })), QR_MS);
  }

  stopAddDevice(): void {
    // An empty key means that nothing is being added. Timers already running aren't cleared; they
    // find the key changed and raise nothing.
    this.productKey = "";
  }

  /** Somebody holds the phone's QR code before a new device. One that can't join the Wi-Fi is never heard of. */
  showQrCode({ device, isInReach, whenAdded }: Newcomer): void {
    const { phone, wifi } = this;
    const { productKey } = device.product;
    const { wifi: ssid, wifiPassword } = phone.state;
    if (!isInReach || whenAdded === "silent" || this.productKey !== productKey) return;
    phone.raise(provisionEvent("qvProvisioning"));
    // By now the device has read the code and qvProvisioning is out. With a wrong name or
    // password, or a device that stalls, no result event follows, so the app has to end the wait
    // itself.
    if (whenAdded === "stalls" || wifi.ssid !== ssid || wifi.password !== wifiPassword) return;
    const { deviceName, token } = device;
    // "silent" and "stalls" have returned above; what remains besides "joins" still raises a
    // result event, but with empty data.
    const data = whenAdded === "joins" ? { productKey, deviceName, token } : {};
    setTimeout(() => {
      // The key is compared again after 2000 ms: if the adding was stopped or another product was
      // started meanwhile, the late result is dropped.
      if (this.productKey === productKey) phone.raise(provisionEvent("qvProvisionedResult", { data }));
    }, JOIN_MS);
  }

  async getDeviceToken(_productKey: string, deviceName: string): Promise<string> {
    const newcomer = this.phone.world.newcomer(deviceName);
    if (!newcomer) throw new Error("设备无响应");
    return newcomer.device.token;
  }

  // Binding

  async checkDeviceToken(token: string, deviceName: string, productKey: string) {
    const { world } = this.phone;
    // Newcomers are looked up first, so a device can be checked both before and after it belongs
    // to a home.
    const device = world.newcomer(deviceName)?.device ?? world.device(deviceName);
    return device?.token === token && device.product.productKey === productKey ? ok() : failed();
  }

  async bindDevice(productKey: string, deviceName: string, token: string) {
    const { world } = this.phone;
    const newcomer = world.newcomer(deviceName);
    const known = world.device(deviceName);
    // the user's own lock is bound again with each new Wi-Fi
    if (known && isLock(known) && !known.isShared && known.token === token) {
      // Binding again creates nothing new: the lock keeps its iotId, and just its record of being
      // bound is set.
      lockOf(known).records.isBound = true;
      return ok({ iotId: known.iotId });
    }
    // Any other device that the world knows ends here, including a shared lock or an own lock with
    // a different token.
    if (known || newcomer?.isUsed) return failed(BOUND_ALREADY, "设备已被绑定");
    // Without a newcomer the left side is undefined and differs from the token, so an unknown name
    // fails here too and the next line can rely on a newcomer.
    if (newcomer?.device.token !== token || newcomer.device.product.productKey !== productKey) return failed();
    const { iotId } = world.bind(newcomer);
    return { ...ok({ iotId }), data: { iotId } };
  }

  async unbindDevice(iotId: string) {
    // also a device that is offline: the account lets go of it
    const device = this.phone.world.device(iotId);
    if (!device || !this.phone.state.network) return failed();
    // The reply is out before the device leaves: for about a second after ok the home still holds
    // it.
    setTimeout(() => device.home.remove(device), UNBIND_MS);
    return ok();
  }

  async request(path: string, _version: string, parameters: object): Promise<NativeResult> {
    if (!this.phone.state.network) return failed(1004, "网络不可用");
    try {
      return ok(this.calls.answer(path, parameters));
    } catch (error) {
      // A Refusal is the cloud's regular "no" and becomes a reply with its code; other errors are
      // passed on and reject the promise, so mistakes in the simulation stay visible.
      if (error instanceof Refusal) return failed(error.code, error.message);
      throw error;
    }
  }
}
