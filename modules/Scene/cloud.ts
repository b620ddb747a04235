import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { Id, SceneRecord } from "../base/cloud/records";
import { SAVESCENE } from "../base/cloud/Urls";
import type { FlowType } from "./model/constants";
import type { SceneDeviceRoom } from "./model/devices";
import type { Item, ItemParams } from "./model/items";

// Saving and deleting are calls of `base`; pictures and the push to the devices are those of `kit/scene`.

/** One way to begin a scene. */
export interface SceneMenuNode {
  nodeType?: string;
  sceneType?: string;
  /** The `mode` of the scene that it begins. */
  nodeMode?: number;
  nodeName?: string;
  nodeIcon?: string;
  /** The timer to start from. */
  params?: ItemParams;
}

export interface SceneMenuGroup {
  title?: string;
  nodes?: SceneMenuNode[];
}

export interface SceneDetail extends Partial<Omit<SceneRecord, "conditions" | "actions">> {
  conditions?: Item[];
  /** The effective time comes back here, not among the conditions. */
  conditionsExVos?: Item[];
  actions?: Item[];
  /** How far it has got to the devices, in words. */
  sinkingState?: string;
}

/** A scene that the cloud proposes, made of the home's own devices. */
export interface RecommendSceneTemplate extends Omit<SceneDetail, "id" | "conditionsExVos" | "sinkingState"> {
  desc?: string;
  enable?: boolean;
  iotId?: string;
  identifier?: string;
}

export const getMenuList = () => HttpHelper.BASEGET<SceneMenuGroup[]>(path`/v2/scenes/menu`);

export const getSceneDetailInfo = (id: Id) => HttpHelper.BASEGET<SceneDetail>(path`/kavo/v1/scenes/detail/${id}`);

export const getConditionOrActionList = (flowType: FlowType, sceneType?: string, iotId = "", familyId = "") =>
  HttpHelper.BASEGET<SceneDeviceRoom[]>(path`/v6/scenes/device`, {
    flowType,
    sceneType,
    familyId,
    iotId,
    apiVersion: "v7",
  });

export const getRecommendSceneDevices = (flag?: Id, familyId?: Id) =>
  HttpHelper.BASEGET<RecommendSceneTemplate>(path`/v4/scenes/recommend/details`, { flag, familyId });

export const createRecommendScene = (body: RecommendSceneTemplate & { flag?: Id }) =>
  HttpHelper.BASEPOST(SAVESCENE(), body);
