import { UserStore } from "../base/store/UserStore";
import { lampGroupStores } from "../kit/lampGroup/GroupFlowPage";
import { lightBoxStores } from "../kit/lightBox/lightBoxPages";
import { DeviceStore } from "./device/DeviceStore";
import { NewGuideStore } from "./guide/NewGuideStore";
import { HomeStore } from "./home/HomeStore";
import { LoginStore } from "./login/LoginStore";
import { SceneStore } from "./scene/SceneStore";

/** What every page of the bundle, and every tab, finds in its properties. */
export const stores = {
  HomeStore,
  DeviceStore,
  SceneStore,
  LoginStore,
  NewGuideStore,
  UserStore,
  ...lampGroupStores,
  ...lightBoxStores,
};

export type Stores = typeof stores;
