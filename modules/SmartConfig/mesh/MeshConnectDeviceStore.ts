import { isSuccess } from "../../base/host/reply";
import { MeshNotice } from "../../base/notice/MeshNotice";
import type { MeshAddReport, MeshNode } from "../../base/notice/messages";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { type BindAnswer, reportDeviceVersion } from "../cloud";
import { BIND_RESULT, BINDING_STATUS, type BindResult } from "../constant";
import { log } from "../log";
import { BaseConnectDeviceStore } from "../road/BaseConnectDeviceStore";
import { bindInCloud, nodeInfoOf } from "../road/bindInCloud";
import { clearStaleBinding } from "./clearStaleBinding";

const { searchingDevice, setupNet } = BINDING_STATUS;

/** Takes a device into the home's mesh, then binds it to the user in the cloud. */
export class MeshConnectDeviceStore extends BaseConnectDeviceStore {
  override connectDevice(): void {
    super.connectDevice();
    this.startCountDown();
    MeshPlugin.stopAddMeshDevice();
    const productId = String(this.globalProductId);
    if (this.deviceName) MeshPlugin.addMeshDeviceWithMac(this.deviceName, productId);
    else MeshPlugin.addMeshDeviceByPids([productId]);
  }

  override stopAddDevice(): void {
    MeshPlugin.stopAddMeshDevice();
    super.stopAddDevice();
  }

  protected override childrenBindResultChange(result: BindResult): void {
    if (result === BIND_RESULT.BINDING) MeshNotice.addStoreNotice(this);
    else MeshNotice.removeStoreNotice(this);
  }

  onAddMeshDevice({ type, mac, code, result }: MeshAddReport): void {
    // a report that comes twice must not bind the device twice
    const isJoining = this.bindingStatus === searchingDevice || this.bindingStatus === setupNet;
    if (!isJoining || !this.recognise(mac)) return;
    if (type === "addFlow") return this.setBindingStatus(setupNet);
    // the cloud may take its time
    this.stopCountDown();
    if (isSuccess({ code })) this.deviceBindSuccess(result);
    else this.deviceBindFail();
  }

  override deviceBindSuccess(node?: Partial<MeshNode>): void {
    super.deviceBindSuccess();
    void this.bindCloud(node);
  }

  /** Runs to its end also when the user has left: a device in the mesh belongs in the home. */
  async bindCloud(node?: Partial<MeshNode>): Promise<void> {
    const { visit, deviceName, globalProductId } = this;
    const coordinate = await this.locate();
    try {
      await clearStaleBinding(globalProductId, deviceName);
    } catch {
      if (!visit.over) this.bindCloudFail({ message: "clear data fail" });
      return;
    }
    const bindData = { ...nodeInfoOf(node), ...coordinate };
    const answer = await bindInCloud({ globalProductId, deviceName, bindData });
    const { iotId } = answer;
    if (!iotId) {
      if (!visit.over) this.bindCloudRefused(answer);
      return;
    }
    if (!visit.over) this.setIotId(iotId);
    await reportVersions(deviceName, iotId);
    if (visit.over) return;
    try {
      this.bindCloudSuccess(answer);
    } catch (error) {
      log("设备及云端均已绑定成功，后续异常信息：", error);
    }
  }

  /** Roads that have more to do with the device do it here, and set status and result themselves. */
  override bindCloudSuccess(answer: Partial<BindAnswer>): void {
    super.bindCloudSuccess(answer);
    this.setBindResult(BIND_RESULT.BIND_SUCCESS);
  }
}

/** Tells the cloud which firmware the device has. It stays bound without. */
async function reportVersions(deviceName: string, iotId: string): Promise<void> {
  try {
    const answer = await MeshPlugin.getVersion(deviceName);
    const modules = (isSuccess(answer) && answer.result?.data) || [];
    if (modules.length === 0) return;
    reportDeviceVersion(
      iotId,
      modules.map(({ type, version }) => ({ module: type, version: version ?? "" })),
    ).catch(() => {});
  } catch (error) {
    log("设备及云端均已绑定成功，版本号异常信息：", error);
  }
}
