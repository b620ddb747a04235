/*
 * Assembles the switch module: `defineSwitch` receives the flags, the panel's store, the pages and
 * a factory for the further stores. The same `pages` object also types the module's entry in the
 * route tables, so a page added there needs no second list.
 */
import { createStore } from "../base/store/Store";
import { lampGroupStores } from "../kit/lampGroup/GroupFlowPage";
import { SaveLampPage } from "../kit/lampGroup/SaveLampPage";
import { SelectLampPage } from "../kit/lampGroup/SelectLampPage";
import { defineSwitch } from "../kit/switch/defineSwitch";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DimmerStore } from "./DimmerStore";
import { DimmerChooseDevice } from "./knob/DimmerChooseDevice";
import { DimmerChooseDeviceStore } from "./knob/DimmerChooseDeviceStore";

const pages = { DeviceDetailPage, DimmerChooseDevice, SelectLampPage, SaveLampPage };

declare module "../base/page/routes" {
  interface RouteTables {
    MeshDimmerSwitch: typeof pages;
  }
}

/** A switch with keys, and a knob that dims a lamp or a lamp group. */
export const MeshDimmerSwitch = defineSwitch(
  {
    name: "MeshDimmerSwitch",
    allCloseNumber: "id",
    allowsNoRooms: true,
    editsOwnScenes: true,
    groupsOwnScene: true,
  },
  {
    Store: DimmerStore,
    // The chooser's store is built around the panel's own instance, because it takes the device
    // and the multicast address from it and programs the switch through it.
    stores: (panel: DimmerStore) => ({
      bundleModal: { DimmerChooseDeviceStore: createStore(DimmerChooseDeviceStore, panel) },
      ...lampGroupStores,
    }),
    pages,
  },
);
