/*
 * Starts the mesh plugin's search and follows its reports until the device is in or has failed.
 * The node from the successful report goes along to `bind`, which makes everything ready and
 * answers a request to be sent afterwards. Only a device that the cloud has given an `iotId` has
 * its firmware reported.
 */
import { isSuccess } from "../../base/host/reply";
import type { BaseNotice } from "../../base/notice/BaseNotice";
import { MeshNotice } from "../../base/notice/MeshNotice";
import type { MeshAddReport, MeshNode } from "../../base/notice/messages";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { reportDeviceVersion } from "../cloud";
import { BINDING_STATUS } from "../constant";
import { log } from "../log";
import { BaseConnectDeviceStore, type BindRequest } from "../road/BaseConnectDeviceStore";
import { bindInCloud, nodeInfoOf } from "../road/bindInCloud";
import { locate } from "../road/locate";
import { clearStaleBinding } from "./clearStaleBinding";

const { searchingDevice, setupNet, setupNetFailure } = BINDING_STATUS;

/**
 * A device can join without telling its node. `nodeInfoOf` then fills in defaults, such as an
 * empty uuid and a cid of 0.
 */
type Node = Partial<MeshNode> | null | undefined;

/** Takes a device into the home's mesh, then binds it to the user in the cloud. */
export class MeshConnectDeviceStore extends BaseConnectDeviceStore<Node> {
  protected override readonly hubs: readonly BaseNotice[] = [MeshNotice];

  protected override startAdding(): void {
    // A search may still be running from an earlier try.
    MeshPlugin.stopAddMeshDevice();
    const productId = String(this.globalProductId);
    if (this.deviceName) MeshPlugin.addMeshDeviceWithMac(this.deviceName, productId);
    else MeshPlugin.addMeshDeviceByPids([productId]);
  }

  protected override stopAdding(): void {
    MeshPlugin.stopAddMeshDevice();
  }

  onAddMeshDevice({ type, mac, code, result }: MeshAddReport): void {
    const isJoining = this.bindingStatus === searchingDevice || this.bindingStatus === setupNet;
    if (!isJoining || !this.recognise(mac)) return;
    // Mere progress: without the return, its code would be judged as the outcome.
    if (type === "addFlow") return this.setBindingStatus(setupNet);
    if (!isSuccess({ code })) return this.end(setupNetFailure);
    // the cloud may take its time
    this.stopCountDown();
    void this.deviceJoined(result);
  }

  protected override async bind(node: Node): Promise<BindRequest> {
    // Read before the first await, so that a late request still names this device.
    const { deviceName, globalProductId } = this;
    // The old binding has to be gone before the request is sent. The place is looked up meanwhile,
    // as neither needs the other.
    const [coordinate] = await Promise.all([locate(), clearStaleBinding(globalProductId, deviceName)]);
    return async () => {
      const bindData = { ...nodeInfoOf(node), ...coordinate };
      const answer = await bindInCloud({ globalProductId, deviceName, bindData });
      if (answer.iotId) await reportVersions(deviceName, answer.iotId);
      return answer;
    };
  }
}

/** Tells the cloud which firmware the device has. It stays bound without. */
async function reportVersions(deviceName: string, iotId: string): Promise<void> {
  try {
    const answer = await MeshPlugin.getVersion(deviceName);
    // A refused or empty answer becomes an empty list, and then nothing is reported.
    const modules = (isSuccess(answer) && answer.result?.data) || [];
    if (modules.length === 0) return;
    // Not awaited, so the user's success doesn't wait for it, and its failure is swallowed here.
    reportDeviceVersion(
      iotId,
      modules.map(({ type, version }) => ({ module: type, version: version ?? "" })),
    ).catch(() => {});
  } catch (error) {
    log("设备及云端均已绑定成功，版本号异常信息：", error);
  }
}
