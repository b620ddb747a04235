/*
 * Reads and saves two records that the cloud keeps per lock, its extended info and its trigger
 * type; callers get the helper's answer unchanged, so a null result is theirs to handle.
 */
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { LockExtendInfo } from "./records";

const { BASEGET, BASEPOST } = HttpHelper;

export const queryExtendInfo = (iotId: string) =>
  BASEGET<LockExtendInfo | null>(path`/v4/doorlocks/queryExtendInfo/${iotId}`);

/** Takes only the fields that change. */
export const saveExtendInfo = (iotId: string, changes: LockExtendInfo) =>
  BASEPOST(path`/v4/doorlocks/saveExtendInfo/${iotId}`, changes);

/**
 * Shared by the read and the save, which differ only in method.
 */
const TRIGGERTYPE = (iotId: string) => path`/v2/doorlocks/${iotId}/triggerType`;

/** 0 a photo, also when it is absent; 1 a video. */
export const getTriggerType = (iotId: string) =>
  BASEGET<{ pictureVideoSelect?: number | string | null } | null>(TRIGGERTYPE(iotId));

/**
 * The choice goes out as `type` but comes back as `pictureVideoSelect`.
 */
export const saveTriggerType = (iotId: string, body: { type: number }) => BASEPOST(TRIGGERTYPE(iotId), body);
