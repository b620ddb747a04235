/*
 * Sorts the host's Bluetooth events by type and hands them to registered stores. Scans,
 * provisioning steps and adapter states go to each store that has the callback; upgrade reports go
 * only to stores concerned with that device. Events are logged before the check for a message, so
 * empty ones leave a trace too.
 */
import { BLUETOOTH_CONFIG } from "../constant/link";
import type { HostEvent } from "../host/events";
import type { NativeEvent } from "../host/types";
import { System } from "../util/System";
import { BaseNotice } from "./BaseNotice";
import type { BleConfigMessage, BleOtaMessage, BleScanMessage } from "./messages";
import type { Registrant } from "./registrant";
import { withoutVerificationCode } from "./scan";

/**
 * Taken from the constant's values, so a step added there is passed on without a change here.
 */
const STEPS: readonly string[] = Object.values(BLUETOOTH_CONFIG);

/**
 * Both the key and the type must fit: a "progress" message under another key is not taken for an
 * upgrade.
 */
const isOfUpgrade = (message: { type: string; key?: string }): message is BleOtaMessage =>
  message.key === "BLE_OTA_MESSAGE" && ["status", "progress", "result"].includes(message.type);

/** The phone's Bluetooth: adapter, scans, provisioning steps, firmware upgrades from the phone. */
class BluetoothNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_bluetooth_event") return;
    const isScan = event.type === "LANBLE_SCAN_MESSAGE";
    const log = (subtag: string, payload: unknown) => System.SystemPrintf("BluetoothNotice", subtag, payload);
    log("============== BLUETOOTH RESULT===========", isScan ? withoutVerificationCode(event) : event);

    if (!event.message) return;
    if (isScan) {
      // Stores get the event as it came; `withoutVerificationCode` is applied only to what is
      // logged.
      this.sentBlutoothScanResult(event);
    } else if (event.type === "LANBLE_BLE_CONFIG_MESSAGE" && STEPS.includes(event.message.type)) {
      log("============== BLUETOOTH RESULT=======params====", event.message);
      this.sendBleBindStatusChange(event.message);
    } else if (event.type === "LANBLE_BLUEOOTHT_MESSAGE") {
      // the door lock's own messages come by here too; its stores listen for themselves
      const { message } = event;
      if (message.type === "phone_ble_status") this.sendBlutoothStatus(message.result);
      else if (isOfUpgrade(message)) this.sendOTAMessage(message);
    }
  }

  sendBlutoothStatus(state: unknown): void {
    this.dispatch("onBlutoothStatus", state);
  }

  sentBlutoothScanResult(event: NativeEvent<BleScanMessage>): void {
    this.dispatch("onBlutoothScanResult", event);
  }

  sendBleBindStatusChange(message: BleConfigMessage): void {
    this.dispatch("onBleBindStatusChange", message);
  }

  sendOTAMessage(message: BleOtaMessage): void {
    const mac = message.mac ?? "";
    // A store with a task list gets every report. Otherwise `deviceName` must match exactly, while
    // the task's name may differ in letter case: "A1B2" finds a task for "a1b2", but not a store
    // whose own `deviceName` is "a1b2".
    const upgrades = (store: Registrant) =>
      store.taskList !== undefined ||
      store.deviceName === mac ||
      store.task?.deviceName?.toLowerCase() === mac.toLowerCase();
    this.dispatch("onOTAUpdate", message, upgrades);
  }
}

export const BluetoothNotice = new BluetoothNoticeHub();
