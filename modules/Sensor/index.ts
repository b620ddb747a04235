import { defineBundle } from "../base/bundle/defineBundle";
import { DeviceDailyRecord } from "../base/page/device/DeviceDailyRecord";
import { panelPages } from "../base/page/device/panelPages";
import { common } from "../base/store/common";
import { panelStores } from "../base/store/panelStores";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceDetailStore } from "./DeviceDetailStore";

const pages = { ...panelPages, DeviceDetailPage, DeviceDailyRecord };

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
