import { BaseRNNotice } from "../base/notice/BaseRNNotice";

/** Turns the Scene tab to a page: 0 with recommended scenes, 1 with the user's own. */
export const SceneScrollNotice = new BaseRNNotice<{ scrollTo: number }>("SCENE_SCROLL");
