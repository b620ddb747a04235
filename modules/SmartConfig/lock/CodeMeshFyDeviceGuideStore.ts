import { action, observable } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { NativeEvent } from "../../base/host/types";
import { BluetoothNotice } from "../../base/notice/BluetoothNotice";
import type { BleScanMessage } from "../../base/notice/messages";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { CommonModal } from "../../base/plugin/CommonModal";
import { getBleRandomCode } from "../cloud";
import { findMissing } from "../discovery/radio";
import { strings } from "../resource/strings";
import { BaseDeviceGuideStore } from "../road/BaseDeviceGuideStore";
import type { CodeMeshFyBindDeviceStore } from "./CodeMeshFyBindDeviceStore";

/** Gives the user a code to type into the lock, and listens until the lock sends it. */
export class CodeMeshFyDeviceGuideStore extends BaseDeviceGuideStore<CodeMeshFyBindDeviceStore> {
  /** Empty until the cloud has made one. */
  @observable accessor verifyCode = "";

  override open(road: CodeMeshFyBindDeviceStore): void {
    super.open(road);
    BluetoothNotice.addStoreNotice(this);
  }

  override leave(): void {
    super.leave();
    BluetoothNotice.removeStoreNotice(this);
    this.stopScan();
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
    const { message, result } = await getBleRandomCode(pid).catch(({ message }: ApiFailure) => ({
      message,
      result: null,
    }));
    if (visit.over) return;
    if (!result?.random) return CommonModal.showShort(message || strings.deviceGuidePage.getRandomCodeFail);
    this.setVerifyCode(result.random);
    road?.setVerifyCode(result.random);
  }

  /** A phone that may not scan asks for nothing: the user can tick the box. */
  private async startScan(): Promise<void> {
    const { visit } = this;
    const missing = await findMissing();
    if (!visit.over && missing.length === 0) BlueToothPlugin.startScan(true);
  }

  private stopScan(): void {
    BlueToothPlugin.stopScan();
  }

  onBlutoothScanResult({ message: { code } }: NativeEvent<BleScanMessage>): void {
    if (!code || code !== this.verifyCode) return;
    this.setHasChecked(true);
    this.stopScan();
  }

  @action setVerifyCode(code: string): void {
    this.verifyCode = code;
  }

  override clearData(): void {
    super.clearData();
    this.setVerifyCode("");
  }
}
