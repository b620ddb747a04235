import type { HostEvent } from "../host/events";
import { System } from "../util/System";
import { BaseNotice } from "./BaseNotice";
import type { MeshAddReport, MeshConnectReport, MeshPropertyReport } from "./messages";

/** Reports of the phone's own mesh link. */
class MeshNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_mesh_event") return;
    System.SystemPrintf("MeshNotice", "===============MESH RESULT===========", event);

    const { message } = event;
    switch (message?.type) {
      case "connectStatus":
        if (message.result.data === "connected") this.sendConnectSuccessStatus(message);
        else if (["disconnected", "timeout"].includes(message.result.data)) this.sendConnectFailureStatus(message);
        break;
      case "propertie":
        this.sendProperties(message);
        break;
      case "addMesh":
      case "addFlow":
        this.sendAddMeshDevice(message);
    }
  }

  /** Letter case counts: both sides write the address in upper case. */
  sendProperties(message: MeshPropertyReport): void {
    const deviceName = message.mac.replaceAll(":", "");
    this.dispatch("onMeshPropertiesNotice", message, (s) => s.GETALLMESHNOTICE === true || s.deviceName === deviceName);
  }

  /** The link is the phone's, not one device's: every store with a device in hand hears of it. */
  sendConnectSuccessStatus(message: MeshConnectReport): void {
    this.dispatch("onMeshConnectSuccessNotice", message, (store) => !!store.iotId);
  }

  sendConnectFailureStatus(message: MeshConnectReport): void {
    this.dispatch("onMeshConnectFailureNotice", message, (store) => !!store.iotId);
  }

  sendAddMeshDevice(message: MeshAddReport): void {
    this.dispatch("onAddMeshDevice", message);
  }
}

export const MeshNotice = new MeshNoticeHub();
