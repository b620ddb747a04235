import { action } from "mobx";
import type { OTATask } from "../../cloud/api/upgrade";
import { runAction } from "../../dialog/runAction";
import { BluetoothNotice } from "../../notice/BluetoothNotice";
import type { BleOtaMessage } from "../../notice/messages";
import { MeshPlugin } from "../../plugin/MeshPlugin";
import { strings } from "../../resource/strings";
import { MeshLink } from "../MeshLink";
import { passRadioGate } from "../radioGate";
import { createStore } from "../Store";
import { BleTransfer, type BleUpgradeTask } from "./BleTransfer";
import { gateTexts } from "./questions";
import { UpgradeProvider } from "./UpgradeProvider";

const { ota: texts } = strings;

/** The phone itself brings the firmware, over Bluetooth: closing the page ends it. */
class PhoneUpgrade extends UpgradeProvider<OTATask> {
  private readonly transfer = new BleTransfer(this);

  /** Also a device whose time was up: its late result still counts. */
  get upgradingTask(): Partial<BleUpgradeTask> {
    return { ...this.task, iotId: this.iotId, pid: this.task.productId };
  }

  async confirmTasks(): Promise<void> {
    const { visit } = this;
    await runAction({ key: `upgrade ${this.iotId}`, failure: false }, async () => {
      const isOpen = await passRadioGate(gateTexts(texts.notice), visit, true);
      if (isOpen && !this.upgrading && this.task.deviceName) this.start();
    });
  }

  @action private start(): void {
    // the device takes one link at a time
    MeshPlugin.disConnectMeshDevice();
    MeshLink.loseAll();
    this.upgrading = true;
    this.progress = 0;
    this.transfer.startUpgrade(this.upgradingTask as BleUpgradeTask);
  }

  onOTAUpdate(message: BleOtaMessage): void {
    this.transfer.onOTAUpdate(message);
  }

  updateProgress(percent = 0): void {
    this.setProgress(percent);
  }

  @action onOTASuccess(message: BleOtaMessage): void {
    this.successCallback?.(message);
    this.task = {};
    this.upgrading = false;
  }

  /** The task stays, so that the user can try again. */
  onOTAFail(message?: BleOtaMessage): void {
    this.failCallback?.(message ?? {});
    this.setUpgrading(false);
  }

  override clearData(): void {
    this.transfer.stopBleDeviceUpgrade();
    super.clearData();
  }
}

export const BleUpgradeStore = createStore(PhoneUpgrade);
BluetoothNotice.addStoreNotice(BleUpgradeStore);
