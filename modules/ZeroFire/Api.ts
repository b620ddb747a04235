/*
 * Reads a switch's keys and its details from the cloud by `iotId`.
 */
import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { OnlineStatus } from "../base/cloud/records";
import type { ThingValue } from "../base/host/types";

export interface SwitchKeyEntry {
  /** Also the identifier of the key's on/off property. */
  element: string;
  nickName?: string;
}

export interface SwitchDetail {
  status: OnlineStatus;
  /**
   * A property may be missing, or be there without a value, so readers have to check both.
   */
  properties?: Record<string, { value?: ThingValue } | undefined>;
  supportChangeGateway?: boolean;
  gatewayInfo?: { iotId?: string; nickName?: string };
}

/**
 * The result may be null instead of an empty list.
 */
export const getDeviceKeys = (iotId: string) =>
  HttpHelper.BASEGET<SwitchKeyEntry[] | null>(path`/kavo/v1/deviceGroup/${iotId}/lamp`);

export const getDeviceInfo = (iotId: string) => HttpHelper.BASEGET<SwitchDetail>(path`/v2/devices/${iotId}`);
