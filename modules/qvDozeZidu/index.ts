/*
 * Puts the lock's bundle together from its theme folders and the shared pages. The page maps are
 * spread into one table and the stores into one object, and both go to `defineBundle`. The type of
 * the page table is also added to the shared route tables. In both spreads a later entry silently
 * replaces an earlier one of the same name, so names have to be unique across the themes.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { ChangeDeviceUseRoom } from "../base/page/device/ChangeDeviceUseRoom";
import { H5Page } from "../base/page/device/H5Page";
import { OTAUpgradePage } from "../base/page/device/OTAUpgradePage";
import { common } from "../base/store/common";
import { UserStore } from "../base/store/UserStore";
import { orderPages } from "../kit/order/orderPages";
import { OrderStore } from "../kit/order/OrderStore";
import { DozeZiduBleStore } from "./core/DozeZiduBleStore";
import { LockDetailStore } from "./core/LockDetailStore";
import * as enrolment from "./enrolment";
import * as home from "./home";
import * as more from "./more";
import * as passwords from "./passwords";
import * as periodic from "./periodic";
import * as records from "./records";
import * as settings from "./settings";
import * as sharing from "./sharing";
import * as storage from "./storage";
import * as users from "./users";
import * as video from "./video";
import * as wifi from "./wifi";
import * as wizard from "./wizard";

// Each theme is a folder that brings its pages and stores.

const pages = {
  ...home.pages,
  ...users.pages,
  ...enrolment.pages,
  ...wizard.pages,
  ...passwords.pages,
  ...periodic.pages,
  ...more.pages,
  ...settings.pages,
  ...wifi.pages,
  ...sharing.pages,
  ...video.pages,
  ...records.pages,
  ...storage.pages,
  OTAUpgradePage,
  ChangeDeviceUseRoom,
  H5Page,
  ...orderPages,
};

/**
 * Pages reach these as `this.props.DozeZiduStore`, so a store that a page names in its props type
 * has to arrive here through its theme's `stores`.
 */
const DozeZiduStore = {
  LockDetailStore,
  DozeZiduBleStore,
  ...home.stores,
  ...users.stores,
  ...enrolment.stores,
  ...wizard.stores,
  ...passwords.stores,
  ...periodic.stores,
  ...video.stores,
  ...records.stores,
  ...storage.stores,
  ...more.stores,
  ...settings.stores,
  ...wifi.stores,
  ...sharing.stores,
};

/**
 * Merges into the interface of the routes module. It exists for the type checker alone and leaves
 * nothing at run time.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    qvDozeZidu: typeof pages;
  }
}

/**
 * A push with the target page "LockSetPage" asks for the page under that key in `pages`, so
 * renaming a key also changes what a push has to send.
 */
export const qvDozeZidu = defineBundle({
  firstPage: "DozeZiduDetailPage",
  // the host itself opens the call and the visitor's page for a push
  askedPage: ({ targetPage }) => targetPage,
  pages,
  stores: { DozeZiduStore, common, UserStore, OrderStore },
  needsLogin: true,
});
