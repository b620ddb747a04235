/*
 * Builds the bundle of the personal centre by merging the pages and stores of its themes into two
 * tables. The page table also types the routes, and the store table is handed to clearAtSignOut as
 * well as to the bundle.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { H5Page } from "../base/page/device/H5Page";
import { clearAtSignOut } from "../base/store/clearAtSignOut";
import { UserStore } from "../base/store/UserStore";
import { orderPages } from "../kit/order/orderPages";
import { OrderStore } from "../kit/order/OrderStore";
import * as account from "./account";
import { MineMainPage } from "./centre/MineMainPage";
import * as devices from "./devices";
import * as feedback from "./feedback";
import * as messages from "./messages";
import * as settings from "./settings";
import * as upgrade from "./upgrade";
import * as voice from "./voice";

// Each theme is a folder, which brings its own pages, stores, cloud calls and texts.

const pages = {
  H5Page,
  MineMainPage,
  ...account.pages,
  ...settings.pages,
  ...voice.pages,
  ...upgrade.pages,
  ...orderPages,
  ...devices.pages,
  ...messages.pages,
  ...feedback.pages,
};

/**
 * Names must be unique across the themes, since a later spread replaces an earlier entry of the
 * same name.
 */
const stores = {
  UserStore,
  ...account.stores,
  ...settings.stores,
  ...voice.stores,
  ...upgrade.stores,
  OrderStore,
  ...devices.stores,
  ...messages.stores,
  ...feedback.stores,
};

/**
 * Typed from the pages object itself, so a page added to a theme becomes a known route without a
 * change here.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    mine: typeof pages;
  }
}

clearAtSignOut(stores);

/** The personal centre. */
export const mine = defineBundle({
  firstPage: "MineMainPage",
  // Lets the opener name the page to begin with, as the feedback tests do with FeedbackCenterPage.
  askedPage: (params) => params.firstPage,
  pages,
  stores,
});
