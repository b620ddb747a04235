import { defineBundle } from "../base/bundle/defineBundle";
import { ChangeDeviceName } from "../base/page/device/ChangeDeviceName";
import { DeviceDailyRecord } from "../base/page/device/DeviceDailyRecord";
import { H5Page } from "../base/page/device/H5Page";
import { PlainPage } from "../base/page/PlainPage";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceManage, DeviceMoreSet } from "./settings";
import { stores } from "./stores";

export const Sensor = defineBundle({
  firstPage: "DeviceDetailPage",
  pages: {
    DeviceMoreSet,
    DeviceManage,
    DeviceDetailPage,
    ChangeDeviceName,
    ChangeDeviceUseRoom: PlainPage,
    DeviceDailyRecord,
    H5Page,
    OTAUpgradePage: PlainPage,
    ChangeGatewayPage: PlainPage,
  },
  stores,
});
