import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { Id } from "../base/cloud/records";
import type { BuiltInMode, CustomModal, CustomModalBody } from "../kit/light/modes";

/** A light mode that a loop brings along. */
export interface LoopLightMode extends Pick<BuiltInMode, "lightModeId" | "name" | "details"> {
  id: Id;
  /** Addresses of its picture while the light is like that, and otherwise. */
  icon?: string;
  iconClose?: string;
}

/** A colour that the user has saved for one loop: always white light. */
export type LoopColorRecord = CustomModal;

export interface LoopRecordCount {
  /** The loop's number. */
  index: number;
  /** How many colours are saved for it. */
  num: number;
}

type ColorBody = CustomModalBody & { iotId: string; elementId: string };

export const updateLoopInfo = (body: { iotId: string; name: string; loopNum: number }) =>
  HttpHelper.BASEPOST("/kavo/v1/kelvo/updateLoopInfo", body);

export const getLoopLightModel = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET<LoopLightMode[] | null>(path`/kavo/v1/kelvo/getLoopLightModel/${iotId}/${elementId}`);

const RECORD = "/kavo/v1/devices/color/record";

export const getRecord = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET<LoopColorRecord[] | null>(path`/kavo/v1/devices/color/record/${iotId}/${elementId}`);
// the lamps use these two verbs the other way round
export const saveRecord = (body: ColorBody) => HttpHelper.BASEPOST<{ id?: Id } | null>(RECORD, body);
export const editRecord = (body: ColorBody & { recordId: Id }) => HttpHelper.BASEPUT(RECORD, body);
export const deleteRecord = (iotId: string, id: Id) =>
  HttpHelper.BASEDELETE(path`/kavo/v1/devices/${iotId}/color/record/${id}`);

export const recordNum = (iotId: string) =>
  HttpHelper.BASEGET<LoopRecordCount[] | null>(path`/kavo/v1/devices/color/recordNum/${iotId}`);
