import { defineBundle } from "../base/bundle/defineBundle";
import { createStore } from "../base/store/Store";
import { lampGroupStores } from "../kit/lampGroup/GroupFlowPage";
import { SaveLampPage } from "../kit/lampGroup/SaveLampPage";
import { SelectLampPage } from "../kit/lampGroup/SelectLampPage";
import { switchStores } from "../kit/switch/stores";
import { switchPages } from "../kit/switch/switchPages";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DimmerStore } from "./DimmerStore";
import { DimmerChooseDevice } from "./knob/DimmerChooseDevice";
import { DimmerChooseDeviceStore } from "./knob/DimmerChooseDeviceStore";

const panel = createStore(DimmerStore, {
  name: "MeshDimmerSwitch",
  allCloseNumber: "id",
  allowsNoRooms: true,
  editsOwnScenes: true,
  groupsOwnScene: true,
});

const { bundleModal, common } = switchStores(panel);
const pages = { ...switchPages, DeviceDetailPage, DimmerChooseDevice, SelectLampPage, SaveLampPage };

declare module "../base/page/routes" {
  interface RouteTables {
    MeshDimmerSwitch: typeof pages;
  }
}

/** A switch with keys, and a knob that dims a lamp or a lamp group. */
export const MeshDimmerSwitch = defineBundle({
  firstPage: "DeviceDetailPage",
  pages,
  stores: {
    bundleModal: { ...bundleModal, DimmerChooseDeviceStore: createStore(DimmerChooseDeviceStore, panel) },
    common,
    ...lampGroupStores,
  },
});
