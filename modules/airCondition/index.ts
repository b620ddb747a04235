/*
 * Defines the air-conditioner bundle: its pages, its stores and which page a card opens first.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { settingsPages } from "../base/page/device/settingsPages";
import { common } from "../base/store/common";
import { AirConditionDetailPage } from "./AirConditionDetailPage";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { AirConditionMoreSet, DeviceManage, DeviceMoreSet } from "./settings";
import { bundleModal } from "./stores";

/**
 * The spread comes first, so a page named below it wins over a shared one of the same name.
 */
const pages = {
  ...settingsPages,
  DeviceDetailPage,
  DeviceMoreSet,
  DeviceManage,
  AirConditionDetailPage,
  AirConditionMoreSet,
};

declare module "../base/page/routes" {
  interface RouteTables {
    airCondition: typeof pages;
  }
}

/** The card of a unit opens that unit; the card of the whole device opens the gateway. */
export const airCondition = defineBundle({
  firstPage: "AirConditionDetailPage",
  // Without `deviceEntity` this names no page, and `firstPage` applies.
  askedPage: ({ deviceEntity }) => deviceEntity && "DeviceDetailPage",
  pages,
  stores: { bundleModal, common },
});
