import { action, observable } from "mobx";
import { runAction } from "../../base/dialog/runAction";
import type { NativeEvent } from "../../base/host/types";
import { BluetoothNotice } from "../../base/notice/BluetoothNotice";
import type { BleScanMessage } from "../../base/notice/messages";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { refuse } from "../../base/util/Outcome";
import { getBleRandomCode } from "../cloud";
import { findMissing } from "../discovery/radio";
import { onUncovered, stopOwnScan, takeScan } from "../discovery/scanner";
import { strings } from "../resource/strings";
import { BaseDeviceGuideStore } from "../road/BaseDeviceGuideStore";
import type { CodeMeshFyBindDeviceStore } from "./CodeMeshFyBindDeviceStore";

/** Gives the user a code to type into the lock, and listens until the lock sends it. */
export class CodeMeshFyDeviceGuideStore extends BaseDeviceGuideStore<CodeMeshFyBindDeviceStore> {
  /** Empty until the cloud has made one. */
  @observable accessor verifyCode = "";

  protected override onBegin({ navigation }: CodeMeshFyBindDeviceStore): void {
    BluetoothNotice.addStoreNotice(this);
    this.visit.onEnd(onUncovered(navigation!, () => void this.startScan()));
    this.visit.onEnd(() => {
      BluetoothNotice.removeStoreNotice(this);
      stopOwnScan(this);
    });
  }

  /** The page is in front, for the first time or again: what the lock was told before no longer counts. */
  focus(): void {
    this.setHasChecked(false);
    void this.getBleRandomCode();
    void this.startScan();
  }

  async getBleRandomCode(): Promise<void> {
    const { visit, deviceBindStore: road } = this;
    const pid = road?.categoryInfo.globalProductId ?? "";
    const { ok, value: code } = await runAction(
      { failure: strings.deviceGuidePage.getRandomCodeFail, visit },
      async () => {
        const reply = await getBleRandomCode(pid);
        return String(reply.result?.random || refuse(reply));
      },
    );
    if (!ok) return;
    this.setVerifyCode(code);
    road?.setVerifyCode(code);
  }

  /** A phone that may not scan asks for nothing: the user can tick the box. */
  private async startScan(): Promise<void> {
    const { visit } = this;
    takeScan(this);
    const missing = await findMissing();
    if (!visit.over && missing.length === 0) BlueToothPlugin.startScan(true);
  }

  onBlutoothScanResult({ message: { code } }: NativeEvent<BleScanMessage>): void {
    if (!code || code !== this.verifyCode) return;
    this.setHasChecked(true);
    stopOwnScan(this);
  }

  @action setVerifyCode(code: string): void {
    this.verifyCode = code;
  }
}
