import type { TaskProviderMode, UpgradeStatus } from "../../constant/upgrade";
import { HttpHelper } from "../HttpHelper";
import type { Id } from "../records";
import * as Urls from "../Urls";

/** A firmware upgrade that waits for the user, or runs. */
export interface OTATask {
  taskId: string;
  /** Who brings the firmware to the device. */
  provider: { mode: TaskProviderMode };
  upgradeStatus: UpgradeStatus;
  /** Percent. */
  progress?: number;
  deviceName: string;
  deviceNickName: string;
  productImage: string;
  destVersion: string;
  type: string;
  size: number;
  signMethod: string;
  firmwareSign: string;
  upgradeMode: string;
  url: string;
  productId: Id;
  timeoutInMinutes?: number;
  /** The part of the device that gets it. */
  moduleName: string;
  /** 1: must be woken first. */
  lowPowerDevice: 0 | 1;
  /** How to wake it; may hold simple markup. */
  lowPowerMessageV2?: string;
}

/** What became of an upgrade that the phone carried out. */
export type OTAOutcome = { iotId: string; moduleName: string } & (
  | { upgradeResult: 1; currentVersion: string }
  | { upgradeResult: 2; errorCode: Id; message: string }
);

/** Not for devices of Alibaba's platform, which keeps their tasks itself. */
export const getOTAInfo = (iotId: string) => HttpHelper.BASEGET<{ tasks?: OTATask[] }>(Urls.GET_OTA_INFO(iotId));

/** Sends the upgrades on their way; pushes tell of their progress. */
export const confirmTasks = (body: { devices: { iotId: string; taskId: string }[] }) =>
  HttpHelper.BASEPOST(Urls.CONFIRM_TASKS(), body);

export const reportOTAResult = (body: OTAOutcome) => HttpHelper.BASEPOST(Urls.REPORT_OTA_RESULT(), body);
