import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { CycleKeyRecord, TempLockRecord } from "./records";

// The lock makes or accepts a temporary password; the cloud only keeps a copy for the lists.

const { BASEGET, BASEPUT, BASEDELETE } = HttpHelper;

export const queryCycleKey = (iotId: string) =>
  BASEGET<CycleKeyRecord[] | null>(path`/v4/doorlocks/queryCircleKey/${iotId}`);

/** Replaces the record with the same `keyId`. */
export const saveCycleKey = (iotId: string, record: CycleKeyRecord) =>
  BASEPUT(path`/v4/doorlocks/saveCircleKey/${iotId}`, record);

export const removeCycleKey = (iotId: string, keyId: number) =>
  BASEDELETE(path`/v4/doorlocks/removeCircleKey/${iotId}/${keyId}`);

export const getTempLock = (iotId: string) =>
  BASEGET<TempLockRecord[] | null>(path`/v4/doorlocks/queryTempLock/${iotId}`);

export const saveTempLock = (iotId: string, record: TempLockRecord) =>
  BASEPUT(path`/v4/doorlocks/saveTempLock/${iotId}`, record);
