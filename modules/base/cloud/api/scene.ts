import { HttpHelper } from "../HttpHelper";
import type { Id, SceneRecord } from "../records";
import * as Urls from "../Urls";

/** How far a saved scene has got to the devices that take part in it. */
export interface SceneSinkingStatus {
  /** 0 saving, 1 kept in the cloud, 2 under way, 3 done, 4 failed. */
  sinkingStatus: number | string;
  canBeRetry?: boolean;
  pcSceneSinkingDevices?: SceneSinkingDevice[];
}

export interface SceneSinkingDevice extends SinkingOutcome {
  iotId: string;
  nickName: string;
  title?: string;
  canBeRetry?: boolean;
  canBeForceDelete?: boolean;
}

export interface SinkingOutcome {
  /** 0 done, -1 under way, else failed. */
  configStatus: number;
  failureReason?: string;
}

export const saveScene = (body: SceneRecord) => HttpHelper.BASEPOST<{ id: Id }>(Urls.SAVESCENE(), body);
export const updateScene = (body: SceneRecord & { id: Id }) => HttpHelper.BASEPOST<Id>(Urls.UPDATESCENE(), body);
export const deleteScene = (sceneId: Id) => HttpHelper.BASEDELETE(Urls.DELETESCENE(sceneId));

export const getSinkStatus = (sceneId: Id) => HttpHelper.BASEGET<SceneSinkingStatus>(Urls.GETSINKSTATUS(sceneId));
export const reSinkScene = (sceneId: Id) => HttpHelper.BASEPOST(Urls.RESINKSCENE(sceneId));
export const reSinkDevice = (sceneId: Id, iotId: string) =>
  HttpHelper.BASEPOST<SinkingOutcome>(Urls.RESINKSCENEDEVICE(sceneId, iotId));
/** Leaves a device out that can't be reached. */
export const forceDeleteDevice = (sceneId: Id, iotId: string) =>
  HttpHelper.BASEDELETE(Urls.FORCEDELETEDEVICE(sceneId, iotId));
