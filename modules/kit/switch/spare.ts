// Spare: no page has asked for these so far.
import { HttpHelper } from "../../base/cloud/HttpHelper";

/** The older form of the list of scenes that a key can run. */
export const getSinkScene = (sinkFlag: number, filterLightScene: string) =>
  HttpHelper.BASEGET("/v2/scenes/new/allScenes", { sinkFlag, filterLightScene });
