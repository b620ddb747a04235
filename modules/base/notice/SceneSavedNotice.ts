import { BaseRNNotice } from "./BaseRNNotice";

/** The scene editor has saved a scene: 1 one to run by hand, 4 a lighting. */
export const SceneSavedNotice = new BaseRNNotice<number | string>("sceneFirstPage");
