/*
 * Builds the stores that the pages of one switch work with. The panel's store is handed to
 * `panelStores` and to the stores for binding and for scenes, so these pages share that one
 * switch; the icon store is created without it. `common` is passed on as imported, not built per
 * switch.
 */
import { common } from "../../base/store/common";
import { panelStores } from "../../base/store/panelStores";
import { createStore } from "../../base/store/Store";
import { ScenePictures } from "../scene/pictures";
import { DeviceChooseSceneStore } from "./binding/DeviceChooseSceneStore";
import { SceneChooseRoomStore } from "./binding/SceneChooseRoomStore";
import { DeviceCreateSceneStore } from "./spare/ownScene/DeviceCreateSceneStore";
import { SceneChooseDeviceStore } from "./spare/ownScene/SceneChooseDeviceStore";
import type { SwitchStore } from "./SwitchStore";

/** What every page of a switch's bundle finds in its properties: stores of that bundle's own, around its panel's. */
export const switchStores = <Panel extends SwitchStore>(panel: Panel) => ({
  bundleModal: {
    ...panelStores(panel),
    DeviceChooseSceneStore: createStore(DeviceChooseSceneStore, panel),
    SceneChooseRoomStore: createStore(SceneChooseRoomStore, panel),
    DeviceCreateSceneStore: createStore(DeviceCreateSceneStore, panel),
    SceneChooseDeviceStore: createStore(SceneChooseDeviceStore, panel),
    SceneChooseIconStore: createStore(ScenePictures),
  },
  common,
});

/**
 * Derived from the function, so a store added there is typed here as well.
 */
export type SwitchStores<Panel extends SwitchStore = SwitchStore> = ReturnType<typeof switchStores<Panel>>;
