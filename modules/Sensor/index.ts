import { defineBundle } from "../base/bundle/defineBundle";
import { DeviceDailyRecord } from "../base/page/device/DeviceDailyRecord";
import { panelPages } from "../base/page/device/panelPages";
import { common } from "../base/store/common";
import { panelStores } from "../base/store/panelStores";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceDetailStore } from "./DeviceDetailStore";

export const Sensor = defineBundle({
  firstPage: "DeviceDetailPage",
  pages: { ...panelPages, DeviceDetailPage, DeviceDailyRecord },
  stores: { bundleModal: panelStores(DeviceDetailStore), common },
});
