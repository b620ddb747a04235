/*
 * Puts the sensor bundle together from the shared panel pages, its own detail page, which opens
 * first, and stores built around DeviceDetailStore.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { panelPages } from "../base/page/device/panelPages";
import { common } from "../base/store/common";
import { panelStores } from "../base/store/panelStores";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceDetailStore } from "./DeviceDetailStore";

const pages = { ...panelPages, DeviceDetailPage };

/**
 * Adds the bundle's pages to the route types by declaration merging; it has no effect at run time.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    Sensor: typeof pages;
  }
}

export const Sensor = defineBundle({
  firstPage: "DeviceDetailPage",
  pages,
  stores: { bundleModal: panelStores(DeviceDetailStore), common },
});
