import type { ThingValue } from "../../host/types";
import { HttpHelper } from "../HttpHelper";
import type { Id } from "../records";
import * as Urls from "../Urls";

/** A device that can take another one's place. */
export interface ReplaceCandidate {
  iotId: string;
  nickName: string;
  roomName: string;
  purposeImageUrl: string;
  /** The write that makes it show itself. */
  searchProperty: { identifier: string; value: ThingValue };
}

/** A part of the old device's configuration that can move. */
export interface ReplaceConfigItem {
  configId: Id;
  configName: string;
}

export const getReplaceDeviceList = (query: { sourceIotId: string; productId: Id }) =>
  HttpHelper.BASEGET<{ roomName: string; roomId: number; roomDeviceVos: ReplaceCandidate[] }[]>(
    Urls.REPLACE_DEVICE_LIST(),
    query,
  );

export const getReplaceConfigList = (query: { sourceIotId: string; targetIotId: string }) =>
  HttpHelper.BASEGET<ReplaceConfigItem[]>(Urls.REPLACE_CONFIG_LIST(), query);

export const replaceDevice = (body: { sourceIotId: string; targetIotId: string; configIds: Id[] }) =>
  HttpHelper.BASEPOST(Urls.REPLACE_DEVICE(), body);
