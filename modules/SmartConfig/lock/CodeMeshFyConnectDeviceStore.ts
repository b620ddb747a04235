import { action, reaction } from "mobx";
import { BLUETOOTH_CONFIG } from "../../base/constant/link";
import { hasCode, isSuccess } from "../../base/host/reply";
import { BluetoothNotice } from "../../base/notice/BluetoothNotice";
import { MeshNotice } from "../../base/notice/MeshNotice";
import type { BleConfigMessage, MeshAddReport } from "../../base/notice/messages";
import { bindOnPlatform } from "../../base/plugin/bindOnPlatform";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { attempt, refuse } from "../../base/util/Outcome";
import { sameDevice } from "../../base/util/sameDevice";
import { hasWifi, keepWifi } from "../../kit/wifi/lastWifi";
import { addMeshNode, type MeshNodeInfo } from "../cloud";
import { BIND_RESULT, BINDING_STATUS, type BindResult, FAILURES } from "../constant";
import { strings } from "../resource/strings";
import { BaseConnectDeviceStore, type BindRequest } from "../road/BaseConnectDeviceStore";
import { bindInCloud, nodeInfoOf } from "../road/bindInCloud";
import { locate } from "../road/locate";
import type { CodeMeshFyBindDeviceStore } from "./CodeMeshFyBindDeviceStore";
import { tellLockAdded } from "./tellLock";

const { BINDING, BIND_FAIL } = BIND_RESULT;
const { searchingDevice, setupNet, setupNetFailure, deviceVerifyWifiPwd } = BINDING_STATUS;

/** The IoT platform's word for a device that is somebody's already. */
const BOUND_ALREADY = 2064;

/**
 * Takes the lock that sends the code into the mesh. With a Wi-Fi, the lock joins that too and is bound on the IoT platform;
 * without, in the product's own cloud. In the end the lock hears what has come of it.
 */
export class CodeMeshFyConnectDeviceStore extends BaseConnectDeviceStore<void, CodeMeshFyBindDeviceStore> {
  protected override readonly hubs = [BluetoothNotice, MeshNotice];
  /** A lock that is being bound may still make it when the time is over. */
  protected override readonly failures = { ...FAILURES, bindingDevice: undefined };
  private meshInfo?: MeshNodeInfo;
  /** Proves to the platform that the phone stands beside the lock. */
  private token = "";

  protected override startAdding(): void {
    MeshPlugin.stopAddMeshDevice();
    MeshPlugin.addMeshDeviceByPIdsWithVCode(this.deviceBindStore!.verifyCode, [String(this.globalProductId)]);
    const tellFailure = (result: BindResult) =>
      result === BIND_FAIL && BlueToothPlugin.notifyAddBleDeviceResult(this.deviceName, 0);
    this.visit.onEnd(reaction(() => this.bindResult, tellFailure));
  }

  protected override stopAdding(): void {
    BlueToothPlugin.stopAddBleDevice(this.deviceName);
    MeshPlugin.stopAddMeshDevice();
  }

  protected override onLeave(): void {
    BlueToothPlugin.disconnectDevice();
  }

  // Into the mesh, and onto the Wi-Fi

  onAddMeshDevice({ type, mac, code, result }: MeshAddReport): void {
    const isJoining = this.bindingStatus === searchingDevice || this.bindingStatus === setupNet;
    if (!isJoining || this.meshInfo || !this.recognise(mac)) return;
    if (type === "addFlow") this.setBindingStatus(setupNet);
    else if (isSuccess({ code })) void this.goOn(nodeInfoOf(result));
    else this.end(setupNetFailure);
  }

  /** The lock is in the mesh: the cloud has to know it there before anything else. */
  private async goOn(meshInfo: MeshNodeInfo): Promise<void> {
    const { visit, deviceName, globalProductId: productId, wifiInfo } = this;
    // the user may leave, and the time may be over
    const hasEnded = () => visit.over || this.bindResult !== BINDING;
    this.meshInfo = meshInfo;
    const { ok: isKnown } = await attempt(() => addMeshNode({ deviceName, productId, ...meshInfo }));
    if (hasEnded()) return;
    if (!isKnown) return this.end(setupNetFailure);
    if (!hasWifi(wifiInfo)) return this.deviceJoined();

    const answer = await BlueToothPlugin.switchToGattService(deviceName, productId).catch(() => undefined);
    if (hasEnded()) return;
    if (!isSuccess(answer)) return this.end(setupNetFailure);
    this.setBindingStatus(deviceVerifyWifiPwd);
    BlueToothPlugin.sendWifiWithMac(deviceName, productId, wifiInfo.ssid, wifiInfo.password);
  }

  onBleBindStatusChange({ type, mac, result }: BleConfigMessage): void {
    if (!sameDevice(String(mac).toUpperCase(), this.deviceName)) return;
    const failure = this.failures[this.bindingStatus];
    if (type === BLUETOOTH_CONFIG.config_fail && failure) this.end(failure);
    if (type !== BLUETOOTH_CONFIG.config_setWIFI || this.bindingStatus !== deviceVerifyWifiPwd) return;
    this.token = result?.token ?? "";
    void this.deviceJoined();
  }

  // To the user

  protected override async bind(): Promise<BindRequest> {
    const { deviceName, globalProductId, wifiInfo } = this;
    const { stay } = this.deviceBindStore!;
    const request = await (hasWifi(wifiInfo) ? this.prepareOnPlatform() : this.prepareInCloud());
    return async () => {
      const answer = await request();
      if (!answer.iotId) return answer;
      keepWifi(wifiInfo, stay);
      await tellLockAdded(deviceName, globalProductId);
      return answer;
    };
  }

  private async prepareInCloud(): Promise<BindRequest> {
    const { deviceName, globalProductId, meshInfo } = this;
    const bindData = { ...nodeInfoOf(meshInfo), ...(await locate()) };
    return () => bindInCloud({ globalProductId, deviceName, bindData });
  }

  private async prepareOnPlatform(): Promise<BindRequest> {
    const { visit, deviceName, token, deviceBindStore } = this;
    // a lock that was picked by hand doesn't bring the key along
    const productKey = deviceBindStore?.categoryInfo.productKey ?? "";
    const isProven =
      isSuccess(await FyPlugin.loginALBBAccount()) &&
      isSuccess(await FyPlugin.checkALBBDeviceToken(token, deviceName, productKey));
    if (!isProven) refuse();
    return async () => {
      const answer = await bindOnPlatform(productKey, deviceName, token);
      if (hasCode(answer, BOUND_ALREADY) && !visit.over) this.setFailTip(strings.connectDevicePage.lockReBindTip);
      return answer.iotId ? answer : refuse();
    };
  }

  @action private setFailTip(tip: string): void {
    this.failTip = tip;
  }
}
