import { action, observable } from "mobx";
import { isSuccess } from "../../base/host/reply";
import { FyNotice } from "../../base/notice/AppNotices";
import type { FyProvisionEvent } from "../../base/notice/messages";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { type BindAnswer, saveDeviceLocation } from "../cloud";
import { BIND_RESULT, BIND_TIME_LIMIT_LONG, BINDING_STATUS, type BindResult } from "../constant";
import { log } from "../log";
import type { CatalogueProduct } from "../product";
import { BaseConnectDeviceStore } from "../road/BaseConnectDeviceStore";
import { bindOnPlatform } from "../../base/plugin/bindOnPlatform";
import { hasWifi, keepWifi } from "../../kit/wifi/lastWifi";

const { setupNet } = BINDING_STATUS;

/** The platform's way of adding by a QR code that the phone shows. */
const BY_QR_CODE = 6;

interface ProvisionedDevice {
  productKey: string;
  deviceName: string;
  /** Proves that the phone stands beside the device. */
  token?: string;
}

/** Shows a device the home Wi-Fi as a QR code. The IoT platform makes the code, and hears from the device. */
export class FyQrcodeConnectDeviceStore extends BaseConnectDeviceStore {
  /** It holds the Wi-Fi's password: never log it. */
  @observable accessor qrCode = "";
  protected override readonly bindTimeLimit = BIND_TIME_LIMIT_LONG;
  /** A device is being bound, or is bound. */
  private isTaken = false;

  private get product(): Partial<CatalogueProduct> {
    return this.deviceBindStore?.categoryInfo ?? {};
  }

  override connectDevice(): void {
    super.connectDevice();
    this.setBindingStatus(setupNet);
    void this.startProvisioning();
  }

  private async startProvisioning(): Promise<void> {
    const { visit } = this;
    const { productKey = "", productSecret = "" } = this.product;
    const answer = await FyPlugin.loginALBBAccount().catch(() => undefined);
    if (visit.over) return;
    log("loginALBBAccount", answer?.code);
    if (isSuccess(answer)) FyPlugin.startAddALBBDeviceWithProvisionMode(BY_QR_CODE, productKey, productSecret);
    else this.deviceBindFail();
  }

  override stopAddDevice(): void {
    FyPlugin.stopALBBAddDevice();
    super.stopAddDevice();
  }

  /** The store listens until its page closes: after another product's result the right device may still report. */
  protected override childrenBindResultChange(result: BindResult): void {
    if (result === BIND_RESULT.NOT_START) FyNotice.removeStoreNotice(this);
    else FyNotice.addStoreNotice(this);
  }

  onFyBindStatus({ type, message }: FyProvisionEvent): void {
    // a device that reports twice must not be bound twice
    if (this.isTaken) return;
    const { productKey = "" } = this.product;
    if (type === "qvProvisionPrepare") {
      const { ssid = "", password = "" } = this.wifiInfo ?? {};
      FyPlugin.toggleALBBProvision(productKey, ssid, password, String(this.bindTimeLimit));
    } else if (type === "qvProvisionQR") {
      this.setQrCode(message?.qrcode ?? "");
      // from now on the device can do something
      this.startCountDown();
    } else if (type === "qvProvisionedResult") {
      const { deviceName, token, ...found } = message?.data ?? {};
      if (deviceName && productKey && found.productKey === productKey)
        this.deviceBindSuccess({ productKey, deviceName, token });
      else this.deviceBindFail();
    }
  }

  override deviceBindSuccess(device: ProvisionedDevice): void {
    this.isTaken = true;
    super.deviceBindSuccess();
    this.setBindResult(BIND_RESULT.BINDING);
    void this.bindCloud(device);
  }

  /** Runs to its end also when the user has left: a device on the home's Wi-Fi belongs in the home. */
  private async bindCloud(device: ProvisionedDevice): Promise<void> {
    const { visit, wifiInfo } = this;
    const coordinate = await this.locate();
    const answer = await bind(device);
    const { iotId } = answer;
    if (!iotId) {
      if (visit.over) return;
      this.isTaken = false;
      return this.bindCloudRefused(answer);
    }
    if (hasWifi(wifiInfo)) keepWifi(wifiInfo);
    if (coordinate.longitude) saveDeviceLocation(iotId, coordinate).catch(() => {});
    if (visit.over) return;
    this.setIotId(iotId);
    this.bindCloudSuccess(answer);
  }

  override bindCloudSuccess(answer: Partial<BindAnswer>): void {
    super.bindCloudSuccess(answer);
    this.setBindResult(BIND_RESULT.BIND_SUCCESS);
  }

  @action setQrCode(text: string): void {
    this.qrCode = text;
  }
}

async function bind({ productKey, deviceName, token }: ProvisionedDevice): Promise<Partial<BindAnswer>> {
  try {
    return await bindOnPlatform(
      productKey,
      deviceName,
      token || (await FyPlugin.getALBBDeviceToken(productKey, deviceName)),
    );
  } catch (failure) {
    return { message: (failure as Error).message };
  }
}
