/*
 * Adds a device that reads its Wi-Fi from the phone's screen. Control goes back and forth with the
 * host: a login, the start, and then `onFyBindStatus` hears in turn that the Wi-Fi is wanted, that
 * the code is ready, and what came of it. A fitting result goes to the base's `deviceJoined`,
 * which calls `bind` and later sends the request that `bind` answers. The time runs from the code
 * on, not from the opening of the page.
 */
import { action, observable } from "mobx";
import { isSuccess } from "../../base/host/reply";
import { FyNotice } from "../../base/notice/AppNotices";
import type { FyProvisionEvent } from "../../base/notice/messages";
import { bindOnPlatform } from "../../base/plugin/bindOnPlatform";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { attempt } from "../../base/util/Outcome";
import { keepWifi } from "../../kit/wifi/lastWifi";
import { type BindAnswer, saveDeviceLocation } from "../cloud";
import { BIND_TIME_LIMIT_LONG, BINDING_STATUS } from "../constant";
import { log } from "../log";
import type { CatalogueProduct } from "../product";
import { BaseConnectDeviceStore, type BindRequest } from "../road/BaseConnectDeviceStore";
import { locate } from "../road/locate";

const { setupNet, setupNetFailure } = BINDING_STATUS;

/** The platform's way of adding by a QR code that the phone shows. */
const BY_QR_CODE = 6;

interface ProvisionedDevice {
  productKey: string;
  deviceName: string;
  /** Proves that the phone stands beside the device. */
  token?: string;
}

/** Shows a device the home Wi-Fi as a QR code. The IoT platform makes the code, and hears from the device. */
export class FyQrcodeConnectDeviceStore extends BaseConnectDeviceStore<ProvisionedDevice> {
  /** It holds the Wi-Fi's password: never log it. */
  @observable accessor qrCode = "";
  protected override readonly hubs = [FyNotice];
  protected override readonly bindTimeLimit = BIND_TIME_LIMIT_LONG;

  private get product(): Partial<CatalogueProduct> {
    return this.deviceBindStore?.categoryInfo ?? {};
  }

  protected override startAdding(): void {
    this.setBindingStatus(setupNet);
    // before there is a code, the device can't do anything
    this.stopCountDown();
    void this.startProvisioning();
  }

  private async startProvisioning(): Promise<void> {
    // Taken before the login, because the store may already serve the next device when the answer
    // comes.
    const { visit } = this;
    const { productKey = "", productSecret = "" } = this.product;
    // A rejected login becomes `undefined` here, since the caller doesn't wait and would leave the
    // rejection unhandled.
    const answer = await FyPlugin.loginALBBAccount().catch(() => undefined);
    if (visit.over) return;
    log("loginALBBAccount", answer?.code);
    if (isSuccess(answer)) FyPlugin.startAddALBBDeviceWithProvisionMode(BY_QR_CODE, productKey, productSecret);
    else this.end(setupNetFailure);
  }

  protected override stopAdding(): void {
    FyPlugin.stopALBBAddDevice();
  }

  /** Also after another product's result: the right device may still report. */
  onFyBindStatus({ type, message }: FyProvisionEvent): void {
    // When a bind is refused, the base clears `isTaken`, so a later report can start another one.
    if (this.isTaken) return;
    const { productKey = "" } = this.product;
    if (type === "qvProvisionPrepare") {
      const { ssid = "", password = "" } = this.wifiInfo ?? {};
      FyPlugin.toggleALBBProvision(productKey, ssid, password, String(this.bindTimeLimit));
    } else if (type === "qvProvisionQR") {
      this.setQrCode(message?.qrcode ?? "");
      // Each code gets the full limit: if a new one comes with 2 seconds left of 120, the count
      // starts at 120 again.
      this.startCountDown();
    } else if (type === "qvProvisionedResult") {
      const { deviceName, token, ...found } = message?.data ?? {};
      // `productKey` is empty when the catalogue has none. Asking for it first keeps a report with
      // an empty key from matching such a product.
      if (deviceName && productKey && found.productKey === productKey)
        void this.deviceJoined({ productKey, deviceName, token });
      else this.end(setupNetFailure);
    }
  }

  protected override async bind({ productKey, deviceName, token }: ProvisionedDevice): Promise<BindRequest> {
    const { wifiInfo } = this;
    const { stay } = this.deviceBindStore!;
    // Place and token are fetched before the request is handed back, so the base can check the
    // home after these waits and just before sending.
    const coordinate = await locate();
    // An empty token is asked for as well. `attempt` keeps a failure as a value: the request then
    // answers it, and the base shows its message, whereas a throw from `bind` would fail without a
    // toast.
    const proof = await attempt(async () => token || FyPlugin.getALBBDeviceToken(productKey, deviceName));
    return async () => {
      const bound = proof.ok ? await attempt(() => bindOnPlatform(productKey, deviceName, proof.value)) : proof;
      const answer: Partial<BindAnswer> = bound.ok ? bound.value : bound.failure;
      if (!answer.iotId) return answer;
      // Reached only with an `iotId`, so a Wi-Fi that brought no device into the home isn't
      // remembered.
      keepWifi(wifiInfo, stay);
      // Nobody waits for this: the device counts as added even if its place can't be saved.
      if (coordinate.longitude) saveDeviceLocation(answer.iotId, coordinate).catch(() => {});
      return answer;
    };
  }

  @action setQrCode(text: string): void {
    this.qrCode = text;
  }
}
