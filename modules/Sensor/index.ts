import { defineBundle } from "../base/bundle/defineBundle";
import { DeviceDailyRecord } from "../base/page/device/DeviceDailyRecord";
import { settingsPages } from "../base/page/device/settingsPages";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceManage, DeviceMoreSet } from "./settings";
import { stores } from "./stores";

export const Sensor = defineBundle({
  firstPage: "DeviceDetailPage",
  pages: { ...settingsPages, DeviceDetailPage, DeviceMoreSet, DeviceManage, DeviceDailyRecord },
  stores,
});
