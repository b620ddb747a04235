import { HttpHelper } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";

/** The provider of devices that the IoT platform keeps. */
export const FEIYANTYPE = "FEIYAN";

export interface DeviceEntry {
  iotId: string;
  deviceNickName?: string;
  globalProductId: Id;
}

/** Those of the current home. */
export const getDevicemanagementlist = () => HttpHelper.BASEGET<DeviceEntry[] | null>("/v2/devices");
