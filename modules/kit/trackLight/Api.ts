/*
 * Saves and reads the cloud's copy of a controller's loops by `iotId`; the answer to a read may be
 * null instead of a list.
 */
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { LoopEntry } from "./loops";

export const saveLoopInfo = (body: { iotId: string; loopInfo: LoopEntry[] }) =>
  HttpHelper.BASEPOST("/kavo/v1/kelvo/saveLoopInfo", body);

export const getLoopInfo = (iotId: string) =>
  HttpHelper.BASEGET<LoopEntry[] | null>(path`/kavo/v1/kelvo/getLoopInfo/${iotId}`);
