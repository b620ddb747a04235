/*
 * Registers the pages and stores of the wall switch as one bundle and chooses the page it opens
 * with.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { ChangeDeviceUseInfo } from "../base/page/device/ChangeDeviceUseInfo";
import { settingsPages } from "../base/page/device/settingsPages";
import { keyPages } from "../kit/key/keyPages";
import { keyTimerPages } from "../kit/schedule/key/keyTimers";
import { ZeroFireDeviceMorePage, ZeroFireManagePage, ZeroFireMorePage } from "./settings";
import { stores } from "./stores";
import { ZeroFireDetailPage } from "./ZeroFireDetailPage";
import { ZeroFireDevicePage } from "./ZeroFireDevicePage";

const pages = {
  ZeroFireDevicePage,
  ZeroFireDetailPage,
  ZeroFireMorePage,
  ZeroFireDeviceMorePage,
  ZeroFireManagePage,
  ChangeDeviceUseInfo,
  ...settingsPages,
  ...keyPages,
  ...keyTimerPages,
};

declare module "../base/page/routes" {
  // Merged into the shared route tables, so the routes of this bundle are typed from `pages`
  // itself.
  interface RouteTables {
    ZeroFire: typeof pages;
  }
}

/**
 * With a truthy `deviceEntity`, `askedPage` names the grid; otherwise it gives a falsy value and
 * `firstPage` opens.
 */
export const ZeroFire = defineBundle({
  firstPage: "ZeroFireDetailPage",
  // a card stands for the whole switch, or for one key
  askedPage: ({ deviceEntity }) => deviceEntity && "ZeroFireDevicePage",
  pages,
  stores,
  gesturesEnabled: false,
});
