import { defineBundle } from "../base/bundle/defineBundle";
import type { Page } from "../base/bundle/MainBundle";
import { MultiConnectDevicePage } from "./batch/MultiConnectDevicePage";
import { CategoryView } from "./discovery/CategoryPage";
import { SearchAndCategoryPage } from "./discovery/SearchAndCategoryPage";
import { SubCategoryPage } from "./discovery/SubCategoryPage";
import { BaseConnectDevicePage } from "./road/BaseConnectDevicePage";
import { BaseDeviceGuidePage } from "./road/BaseDeviceGuidePage";
import { BaseUpdateDevicePurposePage } from "./road/BaseUpdateDevicePurposePage";
import type { Road } from "./road/Road";
import { roads } from "./roads";
import { stores } from "./stores";
import { BaseConfirmWifiPage } from "./wifi/BaseConfirmWifiPage";

/** Thirty routes, on a good dozen pages. */
const pagesOf = ([name, road]: [string, Road]): Record<string, Page> => ({
  [`${name}DeviceGuidePage`]: road.DeviceGuidePage ?? BaseDeviceGuidePage,
  [`${name}ConnectDevicePage`]: road.ConnectDevicePage ?? BaseConnectDevicePage,
  [`${name}UpdateDevicePurposePage`]: BaseUpdateDevicePurposePage,
  ...(road.ConfirmWifiStore && {
    [road.confirmWifiRoute ?? `${name}ConfirmWifiPage`]: BaseConfirmWifiPage,
  }),
  ...(road.ScanGuidePage && { [`${name}ScanGuidePage`]: road.ScanGuidePage }),
});

const pages = {
  SearchAndCategoryPage,
  CategoryPage: CategoryView,
  SubCategoryPage,
  ...Object.fromEntries(
    Object.entries(roads)
      .map(pagesOf)
      .flatMap((ofRoad) => Object.entries(ofRoad)),
  ),
  MultiConnectDevicePage,
  MultiConfirmWifiPage: BaseConfirmWifiPage,
};

declare module "../base/page/routes" {
  interface RouteTables {
    SmartConfig: typeof pages;
  }
}

export const SmartConfig = defineBundle({
  firstPage: "SearchAndCategoryPage",
  pages,
  stores,
  // a swipe must not end an adding
  gesturesEnabled: false,
});
