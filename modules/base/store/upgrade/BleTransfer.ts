import { type OTATask, reportOTAResult } from "../../cloud/api/upgrade";
import type { Id } from "../../cloud/records";
import { hasCode } from "../../host/reply";
import type { BleOtaMessage } from "../../notice/messages";
import { BlueToothPlugin } from "../../plugin/BlueToothPlugin";
import { keepScreenOn } from "../../plugin/keepScreenOn";
import { countdown } from "../../util/countdown";

type Firmware = Pick<
  OTATask,
  "type" | "destVersion" | "size" | "signMethod" | "firmwareSign" | "upgradeMode" | "url" | "timeoutInMinutes"
>;

/** New firmware for one device, for the phone to bring. */
export interface BleUpgradeTask extends Firmware {
  iotId: string;
  deviceName: string;
  moduleName: string;
  pid: Id;
}

/** A store that has devices upgraded. */
interface Upgrader {
  /** Whose result counts; a record without a `deviceName` when nobody's does. */
  readonly upgradingTask: Partial<BleUpgradeTask>;
  /** Without a percentage, the device tells only what it is doing. */
  updateProgress(percent: number | undefined, tip: string): void;
  onOTASuccess(message: BleOtaMessage): void;
  /** Without a message, the time was up. */
  onOTAFail(message?: BleOtaMessage): void;
}

const MINUTES = 10;
const wholeNumber = (text: unknown) => parseInt(String(text), 10) || 0;

/** Carries firmware from the phone to one device after the other. Its store passes on what `BluetoothNotice` delivers. */
export class BleTransfer {
  private stopTimer?: () => void;

  constructor(private readonly store: Upgrader) {}

  get isRunning(): boolean {
    return this.stopTimer !== undefined;
  }

  /** `upgradeMode` goes to the host as it is given; if not, as the number that the task names. */
  startUpgrade(task: BleUpgradeTask, upgradeMode: number | string = wholeNumber(task.upgradeMode)): void {
    const { iotId, deviceName, type, size, signMethod, url, pid } = task;
    const timeoutInMinutes = task.timeoutInMinutes || MINUTES;
    this.clearTimer();
    const stopCountdown = countdown(timeoutInMinutes * 60, undefined, () => {
      this.stopBleDeviceUpgrade();
      this.store.onOTAFail();
    });
    const letSleep = keepScreenOn();
    this.stopTimer = () => {
      stopCountdown();
      letSleep();
    };
    BlueToothPlugin.startOTA(deviceName, {
      iotId,
      type,
      version: task.destVersion,
      size,
      signMethod,
      sign: wholeNumber(task.firmwareSign),
      upgradeMode,
      url,
      pid,
      timeoutInMinutes,
    });
  }

  /** Does nothing when no device is being upgraded. */
  stopBleDeviceUpgrade(): void {
    const { deviceName } = this.store.upgradingTask;
    if (this.isRunning && deviceName) BlueToothPlugin.cancelOTA(deviceName);
    this.clearTimer();
  }

  private clearTimer(): void {
    this.stopTimer?.();
    this.stopTimer = undefined;
  }

  onOTAUpdate(message: BleOtaMessage): void {
    const { type, result } = message;
    if (!result) return;
    if (type === "status") this.store.updateProgress(undefined, result.message ?? "");
    else if (type === "progress") this.store.updateProgress(Math.trunc((result.progress ?? 0) * 100), "");
    else if (type === "result" && result.deviceName && result.deviceName === this.store.upgradingTask.deviceName)
      this.end(message);
  }

  private end(message: BleOtaMessage): void {
    const { result } = message;
    const isSuccess = hasCode(result, 200, 203);
    // the link breaks when the device restarts; its result is still to come
    if (!isSuccess && hasCode(result, 100) && result.message === "disConnected") return;
    this.clearTimer();
    this.report(result, isSuccess);
    if (isSuccess) this.store.onOTASuccess(message);
    else this.store.onOTAFail(message);
  }

  /** Nobody waits for the answer. */
  private report({ version, code, message }: BleOtaMessage["result"], isSuccess: boolean): void {
    const { iotId = "", moduleName = "" } = this.store.upgradingTask;
    const outcome = isSuccess
      ? { iotId, upgradeResult: 1 as const, currentVersion: version ?? "", moduleName }
      : { iotId, upgradeResult: 2 as const, errorCode: code ?? "", message: message ?? "", moduleName };
    reportOTAResult(outcome).catch(() => {});
  }
}
