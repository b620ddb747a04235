import { getRoomPositionTag, type RoomRecord } from "../../base/cloud/api/user";
import { MeshNotice } from "../../base/notice/MeshNotice";
import { setByMesh } from "../../base/plugin/meshCommands";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import type { BoundDevice } from "../cloud";
import { log } from "../log";
import { BaseUpdateDevicePurposeStore } from "../road/BaseUpdateDevicePurposeStore";

/** For devices in the mesh: they keep the tag of their room themselves. */
export class MeshUpdateDevicePurposeStore extends BaseUpdateDevicePurposeStore {
  constructor() {
    super();
    MeshNotice.addStoreNotice(this);
  }

  protected override link(): void {
    if (!MeshPlugin.isConnected()) MeshPlugin.connectMeshDevice();
  }

  onMeshConnectFailureNotice(): void {
    MeshPlugin.connectMeshDevice();
  }

  /** A tag that can't be had or written is given up: the cloud knows the room. */
  protected override async setPositionToDevice(room: RoomRecord, devices: BoundDevice[]): Promise<boolean> {
    if (!MeshPlugin.isConnected()) {
      this.link();
      return false;
    }
    const tag = (await getRoomPositionTag(room.id).catch(() => undefined))?.result ?? undefined;
    if (tag === undefined) return true;
    for (const { deviceName, positionLabel } of devices) {
      if (!positionLabel) continue;
      const { code } = await setByMesh(deviceName, { [positionLabel]: tag });
      log("setPositionToDevice", `${deviceName} ${code}`);
    }
    return true;
  }
}
