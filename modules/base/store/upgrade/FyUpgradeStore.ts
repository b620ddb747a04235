import { action, observableRef } from "mobx";
import type { ProductInfo } from "../../cloud/records";
import { FY_UPGRADE_STATUS, TASK_PROVIDER_MODE, UPGRADE_STATUS, type UpgradeStatus } from "../../constant/upgrade";
import { runAction } from "../../dialog/runAction";
import { hasCode, isSuccess } from "../../host/reply";
import type { NativeResult } from "../../host/types";
import { FyPlugin } from "../../plugin/FyPlugin";
import { strings } from "../../resource/strings";
import { refuse } from "../../util/Outcome";
import { System } from "../../util/System";
import { Loadable } from "../Loadable";
import { createStore } from "../Store";
import { Visit } from "../Visit";
import { type ShownTask, UpgradeProvider } from "./UpgradeProvider";

/** A device as the page that opened the upgrade knows it. */
export interface UpgradedDevice {
  deviceName?: string;
  deviceUseName?: string;
  productInfo?: ProductInfo;
}

/** What the platform says of a device's firmware. */
interface Firmware {
  status?: string;
  currentVersion?: string;
  firmwareVersion?: string;
}

interface PlatformTask extends ShownTask {
  srcVersion: string;
  destVersion: string;
  status: UpgradeStatus;
}

/** Times after which the platform is told to give up an upgrade, and one that hasn't begun. */
const LIMIT_MS = 1_800_000;
const START_LIMIT_MS = 120_000;
const POLL_MS = 1000;
/** The platform's last word counts so long. */
const FRESH_MS = 5000;
/** After so many questions in a row without an answer, nothing more is expected of the platform. */
const MOST_UNANSWERED = 60;

const { CONFIRM, IN_PROGRESS, SUCCEEDED, FAILED } = FY_UPGRADE_STATUS;

/** The platform's answer as it stands in the log; none when the call failed. */
async function answerTo<T>(step: string, call: Promise<NativeResult<T>>): Promise<NativeResult<T> | undefined> {
  const answer = await call.catch(() => undefined);
  if (answer) System.SystemPrintf("FyUpgradeStore", `${step}: `, JSON.stringify(answer));
  return answer;
}

/** Alibaba's IoT platform upgrades the device, and says how far it is only when asked. */
class PlatformUpgrade extends UpgradeProvider<PlatformTask> {
  readonly firmware = new Loadable<Firmware>({});
  @observableRef accessor deviceInfo: UpgradedDevice = {};

  private timer?: ReturnType<typeof setInterval>;
  /** Over with each stop of the timer: answers that are still on their way count no more. */
  private polling?: Visit;
  /** When the platform last said how far the upgrade is. */
  private heardAt = 0;
  /** Questions since the platform's last answer, or since the phone has slept. */
  private unanswered = 0;
  private lookedAt = 0;

  @action setDeviceInfo(device: UpgradedDevice): void {
    this.deviceInfo = device;
  }

  /** Holds a task as long as the platform has something to upgrade. */
  @action override setTask(firmware: Firmware = {}): void {
    const { deviceName = "", deviceUseName = "", productInfo } = this.deviceInfo;
    const { status, currentVersion, firmwareVersion } = firmware;
    if (status !== CONFIRM && status !== IN_PROGRESS) return super.setTask({});
    super.setTask({
      ...firmware,
      deviceName,
      provider: { ...productInfo?.provider, mode: TASK_PROVIDER_MODE.FEIYAN },
      productImage: productInfo?.productImage ?? "",
      deviceNickName: deviceUseName,
      srcVersion: currentVersion ?? "",
      destVersion: firmwareVersion ?? "",
      status: status === CONFIRM ? UPGRADE_STATUS.CONFIRM : UPGRADE_STATUS.IN_PROGRESS,
    });
  }

  async getFyTasks(): Promise<void> {
    const { iotId } = this;
    const read = async () => {
      const answer = await answerTo("getFyTasks", FyPlugin.getALBBOTAFirmware<Firmware>(iotId));
      return isSuccess(answer) ? (answer?.result ?? {}) : refuse(answer);
    };
    await this.firmware.load(read, {
      onLoaded: (firmware) => {
        this.setTask(firmware);
        if (this.task.status) this.startCountDown();
      },
    });
  }

  async confirmTasks(): Promise<void> {
    const { visit, iotId } = this;
    const { taskSent, networkError } = strings.ota;
    const { ok } = await runAction({ key: `upgrade ${iotId}`, success: taskSent, visit }, async () => {
      if (!isSuccess(await answerTo("confirmTasks", FyPlugin.startALBBDeviceOTA([{ iotId }])))) refuse(networkError);
    });
    if (!ok) return;
    this.startCountDown();
    this.setUpgrading(true);
  }

  startCountDown(): void {
    this.stopCountDown();
    this.polling ??= new Visit();
    const begun = Date.now();
    this.timer = setInterval(() => this.look(Date.now() - begun), POLL_MS);
  }

  stopCountDown(): void {
    this.polling = this.polling?.next();
    clearInterval(this.timer);
  }

  /** A phone that has slept, or has no network, first hears what has come of the upgrade. */
  private look(elapsed: number): void {
    const limit = this.task.status === UPGRADE_STATUS.CONFIRM ? START_LIMIT_MS : LIMIT_MS;
    const now = Date.now();
    if (now - this.lookedAt >= FRESH_MS) this.unanswered = 0;
    this.lookedAt = now;
    if (elapsed >= limit && (now - this.heardAt < FRESH_MS || this.unanswered >= MOST_UNANSWERED)) this.giveUp();
    else void this.getOtaProgress();
  }

  /** The failure is told only to a user who has started the upgrade. */
  @action private giveUp(): void {
    this.stopCountDown();
    FyPlugin.cancelALBBDeviceOTA(this.iotId).catch(() => {});
    if (!this.upgrading) return;
    this.upgrading = false;
    this.progress = 0;
    this.task = { ...this.task, status: UPGRADE_STATUS.CONFIRM };
    this.failCallback?.();
  }

  override async getOtaProgress(): Promise<void> {
    const { visit, polling } = this;
    if (!this.iotId || !this.task.status) return;
    this.unanswered += 1;
    const answer = await answerTo("getOtaProgress", FyPlugin.getALBBOTAProgress(this.iotId));
    if (visit.over || polling?.over) return;
    if (answer) this.unanswered = 0;
    if (!answer || hasCode(answer, 1004)) return;
    this.heardAt = Date.now();
    const { status, step = 0 } = answer.result ?? {};
    if (!isSuccess(answer) || status === FAILED) this.onOTAFail();
    else if (status === SUCCEEDED) this.onOTASuccess();
    else if (status === IN_PROGRESS) this.showProgress(step);
  }

  @action private showProgress(step: number): void {
    if (step >= 0) this.setProgress(step);
    this.upgrading = true;
    if (this.task.status === UPGRADE_STATUS.CONFIRM) this.task = { ...this.task, status: UPGRADE_STATUS.IN_PROGRESS };
  }

  onOTASuccess(): void {
    this.end(this.successCallback);
  }

  /** The platform may still offer the upgrade. */
  onOTAFail(): void {
    this.end(this.failCallback);
    void this.getFyTasks();
  }

  @action private end(callback?: () => void): void {
    this.stopCountDown();
    this.task = {};
    callback?.();
    this.upgrading = false;
    this.progress = 0;
  }

  @action override clearData(): void {
    this.stopCountDown();
    super.clearData();
  }
}

export const FyUpgradeStore = createStore(PlatformUpgrade);
