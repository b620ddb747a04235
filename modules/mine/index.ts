import { defineBundle } from "../base/bundle/defineBundle";
import { H5Page } from "../base/page/device/H5Page";
import { UserStore } from "../base/store/UserStore";
import { MineMainPage } from "./centre/MineMainPage";
import { clearAtSignOut } from "./clearAtSignOut";
import { UserGate } from "./UserGate";

// Each theme is a folder, which brings its own pages, stores, cloud calls and texts.

const pages = {
  H5Page,
  MineMainPage,
};

const stores = {
  UserStore,
};

declare module "../base/page/routes" {
  interface RouteTables {
    mine: typeof pages;
  }
}

clearAtSignOut(stores);

/** The personal centre. */
export const mine = defineBundle({
  firstPage: "MineMainPage",
  askedPage: (params) => params.firstPage,
  pages,
  stores,
  Gate: UserGate,
});
