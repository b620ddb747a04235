import { action, observable } from "mobx";
import { BLUETOOTH_CONFIG } from "../../base/constant/link";
import { hasCode, isSuccess } from "../../base/host/reply";
import { BluetoothNotice } from "../../base/notice/BluetoothNotice";
import { MeshNotice } from "../../base/notice/MeshNotice";
import type { BleConfigMessage, MeshAddReport } from "../../base/notice/messages";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import type { Visit } from "../../base/store/Visit";
import { sameDevice } from "../../base/util/sameDevice";
import { addMeshNode, type BindAnswer, type MeshNodeInfo } from "../cloud";
import { BIND_RESULT, BindFailCode, BINDING_STATUS, type BindResult } from "../constant";
import { strings } from "../resource/strings";
import { BaseConnectDeviceStore, ENDINGS } from "../road/BaseConnectDeviceStore";
import { bindInCloud, nodeInfoOf } from "../road/bindInCloud";
import { bindOnPlatform } from "../../base/plugin/bindOnPlatform";
import { hasWifi, keepWifi } from "../../kit/wifi/lastWifi";
import type { CodeMeshFyBindDeviceStore } from "./CodeMeshFyBindDeviceStore";
import { tellLockAdded } from "./tellLock";

const { BINDING, BIND_FAIL, BIND_SUCCESS } = BIND_RESULT;
const { searchingDevice, setupNet, deviceVerifyWifiPwd, deviceVerifyWifiPwdSuccess, bindingDevice } = BINDING_STATUS;

/** The IoT platform's word for a device that is somebody's already. */
const BOUND_ALREADY = 2064;

/**
 * Takes the lock that sends the code into the mesh. With a Wi-Fi, the lock joins that too and is bound on the IoT platform;
 * without, in the product's own cloud. In the end the lock hears what has come of it.
 */
export class CodeMeshFyConnectDeviceStore extends BaseConnectDeviceStore {
  /** Why the lock was refused, where the user can do something about it. */
  @observable accessor failCode = "";
  protected override readonly endings = { ...ENDINGS, deviceVerifyWifiPwdFailure: "failure" } as const;
  private verifyCode = "";
  private meshInfo?: MeshNodeInfo;
  /** Proves to the platform that the phone stands beside the lock. */
  private token = "";

  override get failTips(): string[] {
    return this.failCode ? [strings.connectDevicePage.lockReBindTip] : super.failTips;
  }

  override initData(road: CodeMeshFyBindDeviceStore): void {
    super.initData(road);
    this.verifyCode = road.verifyCode;
  }

  override leave(): void {
    BlueToothPlugin.disconnectDevice();
    super.leave();
  }

  override connectDevice(): void {
    super.connectDevice();
    this.startCountDown();
    MeshPlugin.stopAddMeshDevice();
    MeshPlugin.addMeshDeviceByPIdsWithVCode(this.verifyCode, [String(this.globalProductId)]);
  }

  override stopAddDevice(): void {
    BlueToothPlugin.stopAddBleDevice(this.deviceName);
    MeshPlugin.stopAddMeshDevice();
    super.stopAddDevice();
  }

  protected override childrenBindResultChange(result: BindResult): void {
    for (const hub of [BluetoothNotice, MeshNotice]) {
      if (result === BINDING) hub.addStoreNotice(this);
      else hub.removeStoreNotice(this);
    }
    if (result === BIND_FAIL) BlueToothPlugin.notifyAddBleDeviceResult(this.deviceName, 0);
  }

  /** A lock that is being bound may still make it. */
  protected override countDownTimeout(): void {
    if (this.bindingStatus !== bindingDevice) super.countDownTimeout();
  }

  // Into the mesh, and onto the Wi-Fi

  onAddMeshDevice({ type, mac, code, result }: MeshAddReport): void {
    const isJoining = this.bindingStatus === searchingDevice || this.bindingStatus === setupNet;
    if (!isJoining || this.meshInfo || !this.recognise(mac)) return;
    if (type === "addFlow") this.setBindingStatus(setupNet);
    else if (isSuccess({ code })) void this.goOn(nodeInfoOf(result));
    else this.deviceBindFail();
  }

  /** The lock is in the mesh: the cloud has to know it there before anything else. */
  private async goOn(meshInfo: MeshNodeInfo): Promise<void> {
    const { visit, deviceName, globalProductId: productId, wifiInfo } = this;
    this.meshInfo = meshInfo;
    const isKnown = await addMeshNode({ deviceName, productId, ...meshInfo }).then(
      () => true,
      () => false,
    );
    if (this.hasEnded(visit)) return;
    if (!isKnown) return this.deviceBindFail();
    if (!hasWifi(wifiInfo)) return this.deviceBindSuccess();

    const answer = await BlueToothPlugin.switchToGattService(deviceName, productId).catch(() => undefined);
    if (this.hasEnded(visit)) return;
    if (!isSuccess(answer)) return this.deviceBindFail();
    this.setBindingStatus(deviceVerifyWifiPwd);
    BlueToothPlugin.sendWifiWithMac(deviceName, productId, wifiInfo.ssid, wifiInfo.password);
  }

  /** The user has left, or the time is over. */
  private hasEnded(visit: Visit): boolean {
    return visit.over || this.bindResult !== BINDING;
  }

  onBleBindStatusChange({ type, mac, result }: BleConfigMessage): void {
    if (!sameDevice(String(mac).toUpperCase(), this.deviceName)) return;
    if (type === BLUETOOTH_CONFIG.config_fail && this.bindingStatus !== bindingDevice) {
      // what was under way ends as when the time is over
      super.countDownTimeout();
      this.setBindResult(BIND_FAIL);
    } else if (type === BLUETOOTH_CONFIG.config_setWIFI && this.bindingStatus === deviceVerifyWifiPwd) {
      this.token = result?.token ?? "";
      this.setBindingStatus(deviceVerifyWifiPwdSuccess);
      this.deviceBindSuccess();
    }
  }

  // To the user

  override deviceBindSuccess(): void {
    super.deviceBindSuccess();
    void this.bind();
  }

  /** Runs to its end also when the user has left or the time is over: a lock that was bound must be told so. */
  private async bind(): Promise<void> {
    const { visit, deviceName, globalProductId, wifiInfo } = this;
    const isOnWifi = hasWifi(wifiInfo);
    const answer = await (isOnWifi ? this.bindFy() : this.bindCloud());
    const { iotId } = answer;
    if (iotId && isOnWifi) keepWifi(wifiInfo);
    if (iotId) await tellLockAdded(deviceName, globalProductId);
    if (visit.over) return;
    if (!iotId) return isOnWifi ? this.bindCloudFail(answer) : this.bindCloudRefused(answer);
    this.setIotId(iotId);
    this.bindCloudSuccess(answer);
  }

  /** On the IoT platform. */
  private async bindFy(): Promise<Partial<BindAnswer>> {
    const { deviceName, token, deviceBindStore } = this;
    // a lock that was picked by hand doesn't bring the key along
    const productKey = deviceBindStore?.categoryInfo.productKey ?? "";
    this.setBindingStatus(bindingDevice);
    try {
      const signIn = await FyPlugin.loginALBBAccount();
      if (!isSuccess(signIn)) return { code: signIn?.code };
      const check = await FyPlugin.checkALBBDeviceToken(token, deviceName, productKey);
      return isSuccess(check) ? await bindOnPlatform(productKey, deviceName, token) : { code: check?.code };
    } catch (failure) {
      return { message: (failure as Error).message };
    }
  }

  private async bindCloud(): Promise<Partial<BindAnswer>> {
    const { deviceName, globalProductId, meshInfo } = this;
    const coordinate = await this.locate();
    return bindInCloud({ globalProductId, deviceName, bindData: { ...nodeInfoOf(meshInfo), ...coordinate } });
  }

  override bindCloudSuccess(answer: Partial<BindAnswer>): void {
    super.bindCloudSuccess(answer);
    this.setBindResult(BIND_SUCCESS);
  }

  override bindCloudFail(answer: Partial<BindAnswer>): void {
    if (hasCode(answer, BOUND_ALREADY)) this.setFailCode(BindFailCode.duplicateBind);
    super.bindCloudFail(answer);
  }

  @action setFailCode(code: string): void {
    this.failCode = code;
  }
}
