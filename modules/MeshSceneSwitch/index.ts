import { defineSwitch } from "../kit/switch/defineSwitch";
import { SwitchStore } from "../kit/switch/SwitchStore";

/** A switch that has nothing but keys. */
export const MeshSceneSwitch = defineSwitch(
  {
    name: "MeshSceneSwitch",
    allCloseNumber: "localSceneId",
    allowsNoRooms: false,
    editsOwnScenes: false,
    groupsOwnScene: false,
  },
  { Store: SwitchStore },
);
