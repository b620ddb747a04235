/*
 * Turns the host's fast bind events into calls on the stores registered here. The callback logs
 * each `qv_wlink_event`, then hands on only those of type `LANBLE_WLINK_MESSAGE`: a scan as its
 * whole event, a step of adding as its message alone.
 */
import type { HostEvent } from "../host/events";
import type { NativeEvent } from "../host/types";
import { System } from "../util/System";
import { BaseNotice } from "./BaseNotice";
import type { BleScanMessage, WLinkDeviceMessage } from "./messages";
import { withoutVerificationCode } from "./scan";

/** Fast bind: devices found and added without the phone's mesh. */
class WLinkNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_wlink_event") return;
    const { message } = event;
    const isScan = message?.type === "scan";
    // The copy without the code is for the log alone; stores get the scan with it.
    const payload = isScan ? withoutVerificationCode(event) : event;
    System.SystemPrintf("WLinkNotice", "============== WLINK RESULT===========", payload);

    if (event.type !== "LANBLE_WLINK_MESSAGE") return;
    if (isScan) this.sendWLinkScan({ ...event, message });
    else if (["addMesh", "addDevice", "bindCloud", "addFlow"].includes(message?.type)) {
      this.sendAddWLinkDevice(message);
    }
  }

  sendWLinkScan(event: NativeEvent<BleScanMessage>): void {
    this.dispatch("onWLinkScanResult", event);
  }

  sendAddWLinkDevice(message: WLinkDeviceMessage): void {
    this.dispatch("onAddWLinkDevice", message);
  }
}

export const WLinkNotice = new WLinkNoticeHub();
