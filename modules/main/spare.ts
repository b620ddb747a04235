// Spare: earlier forms of calls in cloud.ts, for which no page asks.
import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { Id } from "../base/cloud/records";
import type { CommonScene, SceneBrief } from "./cloud";

export const getRecommendSceneList = (familyId: Id) =>
  HttpHelper.BASEGET<CommonScene[]>(path`/v4/scenes/recommend/list?familyId=${familyId}`);

export const getCustomSceneList = () => HttpHelper.BASEGET<SceneBrief[]>("/v2/scenes/new/allScenes");

export { executeSceneByCloud as executeScene } from "../kit/switch/cloud";

export { deleteLightEffect } from "../base/cloud/api/lightBox";
