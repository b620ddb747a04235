import { HttpHelper } from "../../base/cloud/HttpHelper";
import { GETDEVICELOGACTIONLIST } from "../../base/cloud/Urls";
import type { LockLogRecord } from "./records";

/** Pages count from 1; one that comes back short is the last. */
export const getDeviceNewActionList = (iotId: string, query: { pageNum: number; pageSize: number }) =>
  HttpHelper.BASEGET<{ data?: (LockLogRecord | null)[] | null } | null>(GETDEVICELOGACTIONLIST(iotId), query);
