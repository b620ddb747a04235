/*
 * Gathers the panel's pages and stores under their names. The keys matter: pages navigate by them,
 * and a page reads its store from the prop of the same name.
 */
import { SceneInfoPage } from "./SceneInfoPage";
import { ScreenSettingPage } from "./ScreenSettingPage";
import { ScreenSettingStore } from "./ScreenSettingStore";
import { SelectDevicePage } from "./SelectDevicePage";
import { SelectDeviceStore } from "./SelectDeviceStore";
import { SelectScenePage } from "./SelectScenePage";
import { SelectSceneStore } from "./SelectSceneStore";

export const pages = { ScreenSettingPage, SelectDevicePage, SelectScenePage, SceneInfoPage };
export const stores = { ScreenSettingStore, SelectDeviceStore, SelectSceneStore };
