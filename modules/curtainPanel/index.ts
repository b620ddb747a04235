/*
 * Assembles the curtain panel bundle from the shared panel pages and stores and its own pages for
 * the device and for binding motors. One page table serves twice: the bundle gets it as a value,
 * and the route tables get its type, so the two can't disagree.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { panelPages } from "../base/page/device/panelPages";
import { common } from "../base/store/common";
import { panelStores } from "../base/store/panelStores";
import { BindListPage } from "./binding/BindListPage";
import { BindListStore } from "./binding/BindListStore";
import { CurtainListPage } from "./binding/CurtainListPage";
import { CurtainListStore } from "./binding/CurtainListStore";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceDetailStore } from "./DeviceDetailStore";
import { DeviceMoreSet } from "./DeviceMoreSet";

/**
 * The own pages come after the spread, so one of them would replace a shared page of the same
 * name.
 */
const pages = { ...panelPages, DeviceDetailPage, DeviceMoreSet, BindListPage, CurtainListPage };

declare module "../base/page/routes" {
  interface RouteTables {
    curtainPanel: typeof pages;
  }
}

export const curtainPanel = defineBundle({
  firstPage: "DeviceDetailPage",
  pages,
  stores: { bundleModal: { ...panelStores(DeviceDetailStore), BindListStore, CurtainListStore }, common },
});
