import { action, observable } from "mobx";
import type { BleScanMessage } from "../../base/notice/messages";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { passRadioGate } from "../../base/store/radioGate";
import { Store } from "../../base/store/Store";
import { gateTexts } from "../../base/store/upgrade/questions";
import { dimens } from "../resource";
import { hasName, isLowPower, type LocalTask } from "./localTask";
import { texts } from "./strings";

/** In dBm: a weaker signal wouldn't carry the firmware. */
const WEAKEST = -80;
/** A device that wasn't seen for more than so many whole seconds has gone; this is looked at as often. */
const PATIENCE_SECONDS = 20;

/** Looks for the devices of the tasks and marks those in range. One visit is one scan, from its permissions to its stop. */
export class RangeScan extends Store {
  @observable accessor searchTip = "";
  /** A permission is missing, or Bluetooth or the location is off: nothing is looked for until the next start. */
  @observable accessor isRefused = false;
  private isAsking = false;
  private isScanning = false;

  constructor(private readonly tasks: () => readonly LocalTask[]) {
    super();
  }

  get allDevicesScanned(): boolean {
    return this.tasks().every((task) => isLowPower(task) || !task.outOfRange);
  }

  /** Begins with all devices out of range. */
  @action async start(): Promise<void> {
    // the system's own question brings the app to the foreground, which asks for another scan
    if (this.isAsking || this.tasks().every(isLowPower)) return;
    const visit = (this.visit = this.visit.next());
    for (const task of this.tasks()) task.outOfRange = true;
    this.isAsking = true;
    this.isRefused = false;
    const isOpen = await passRadioGate(this.gateTexts, visit, true).catch(() => false);
    if (visit.over) return;
    this.isAsking = false;
    if (!isOpen) return this.setRefused();

    this.isScanning = true;
    this.setSearchTip(texts.searchTips.scanning);
    const timer = setInterval(() => this.markGone(), PATIENCE_SECONDS * 1000);
    visit.onEnd(() => clearInterval(timer));
    // a device that is still linked wouldn't show itself
    if (dimens.isIOS) BlueToothPlugin.disconnectDevice();
    BlueToothPlugin.startScan(true);
  }

  /** Also a scan that still waits for its permissions. */
  stop(): void {
    this.clearData();
    BlueToothPlugin.stopScan();
  }

  /** One sighting counts for all modules of the device. */
  @action see({ devicename, rssi }: BleScanMessage): void {
    if (rssi < WEAKEST) return;
    for (const task of this.tasks()) {
      if (hasName(task, devicename)) Object.assign(task, { outOfRange: false, scanTime: Date.now() });
    }
    if (this.isScanning && this.allDevicesScanned) this.stop();
  }

  @action private markGone(): void {
    for (const task of this.tasks()) {
      if (Math.floor((Date.now() - task.scanTime) / 1000) > PATIENCE_SECONDS) task.outOfRange = true;
    }
  }

  @action private setRefused(): void {
    this.isRefused = true;
  }

  @action private setSearchTip(tip: string): void {
    this.searchTip = tip;
  }

  private get gateTexts() {
    return {
      ...gateTexts(texts.notice),
      onMissing: (what: "location" | "ble") => this.setSearchTip(texts.searchTips[what]),
    };
  }
}
