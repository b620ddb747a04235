import { System } from "../util/System";
import { MeshPlugin } from "./MeshPlugin";
import { WLinkPlugin } from "./WLinkPlugin";

const log = (operation: string, payload: unknown) => System.SystemPrintf("MeshWLinkPlugin", operation, payload);

/** Adds over the mesh or over fast bind; `MeshWLinkNotice` delivers what comes of it, given the same flag. */
export class MeshWLinkPlugin extends MeshPlugin {
  static override addMeshDeviceWithMac(deviceName = "", productId = "", throughFastBind = false) {
    log("addMeshDeviceWithMac", [deviceName, productId, throughFastBind].join(" "));
    return throughFastBind
      ? WLinkPlugin.addDevices([deviceName])
      : MeshPlugin.addMeshDeviceWithMac(deviceName, productId);
  }

  static override stopAddMeshDevice(throughFastBind = false) {
    log("stopAddMeshDevice", "");
    return throughFastBind ? WLinkPlugin.cancelAddDevices() : MeshPlugin.stopAddMeshDevice();
  }
}
