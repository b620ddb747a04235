/*
 * Puts together the route table of the adding bundle and defines the bundle with it. Each road
 * adds its own routes, prefixed with its key and filled with the shared pages where its row brings
 * none of its own. They lie flat beside the fixed pages, so navigation needs only a route's name.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import type { Page } from "../base/bundle/MainBundle";
import { MultiConnectDevicePage } from "./batch/MultiConnectDevicePage";
import { CategoryView } from "./discovery/CategoryPage";
import { SearchAndCategoryPage } from "./discovery/SearchAndCategoryPage";
import { SubCategoryPage } from "./discovery/SubCategoryPage";
import { BaseConnectDevicePage } from "./road/BaseConnectDevicePage";
import { BaseDeviceGuidePage } from "./road/BaseDeviceGuidePage";
import { BaseUpdateDevicePurposePage } from "./road/BaseUpdateDevicePurposePage";
import type { RoadRow } from "./road/Road";
import { roads } from "./roads";
import { stores } from "./stores";
import { BaseConfirmWifiPage } from "./wifi/BaseConfirmWifiPage";

/** The routes of a road. Most show the pages that all roads share. */
const pagesOf = ([name, row]: [string, RoadRow]): Record<string, Page> => ({
  [`${name}DeviceGuidePage`]: row.DeviceGuidePage ?? BaseDeviceGuidePage,
  [`${name}ConnectDevicePage`]: row.ConnectDevicePage ?? BaseConnectDevicePage,
  [`${name}UpdateDevicePurposePage`]: BaseUpdateDevicePurposePage,
  ...(row.ConfirmWifiStore && {
    [row.confirmWifiRoute ?? `${name}ConfirmWifiPage`]: BaseConfirmWifiPage,
  }),
  ...(row.ScanGuidePage && { [`${name}ScanGuidePage`]: row.ScanGuidePage }),
});

/**
 * Where two keys are equal the later one wins: a road's route would replace a fixed page above it,
 * and the two Multi routes would replace a road's.
 */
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

/**
 * Merges this table's type into the one that the page module declares. It exists for the type
 * checker only and adds nothing at run time.
 */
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
