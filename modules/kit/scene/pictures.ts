import { listOf } from "../../base/cloud/answers";
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";

export interface ScenePicture {
  id: Id;
  url: string;
  name?: string;
}

export const getSceneIconList = () => HttpHelper.BASEGET<ScenePicture[]>(path`/v2/scenes/list/picture`);
export const getSceneLightEffect = () => HttpHelper.BASEGET<ScenePicture[]>(path`/v2/scenes/lightEffect/picture`);

/** The pictures from which a scene gets its own. */
export class ScenePictures extends Store {
  readonly list = new Loadable<ScenePicture[]>([]);

  /** The covers of scenes, unless another list is asked for. */
  load(ask = getSceneIconList) {
    return this.list.load(async () => listOf((await ask()).result));
  }
}
