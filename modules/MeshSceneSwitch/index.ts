import { defineBundle } from "../base/bundle/defineBundle";
import { createStore } from "../base/store/Store";
import { switchStores } from "../kit/switch/stores";
import { switchPages } from "../kit/switch/switchPages";
import { SwitchStore } from "../kit/switch/SwitchStore";

const panel = createStore(SwitchStore, {
  name: "MeshSceneSwitch",
  allCloseNumber: "localSceneId",
  allowsNoRooms: false,
  editsOwnScenes: false,
  groupsOwnScene: false,
});

/** A switch that has nothing but keys. */
export const MeshSceneSwitch = defineBundle({
  firstPage: "DeviceDetailPage",
  pages: switchPages,
  stores: switchStores(panel),
});
