/*
 * Assembles the bundle from its pages, its stores and the page that opens first. The keys of
 * `pages` serve as route names, at run time and in the types.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { settingsPages } from "../base/page/device/settingsPages";
import { common } from "../base/store/common";
import { LoopSceneListPage } from "./modes/LoopSceneListPage";
import { SceneListPage } from "./modes/SceneListPage";
import { QvKelvoDetailPage } from "./QvKelvoDetailPage";
import { QvKelvoManagePage } from "./settings/QvKelvoManagePage";
import { QvKelvoMorePage } from "./settings/QvKelvoMorePage";
import { QvKelvoStore } from "./stores";

/**
 * The shared settings pages are spread first, so a page below with the same key would win.
 */
const pages = {
  ...settingsPages,
  QvKelvoDetailPage,
  QvKelvoMorePage,
  QvKelvoManagePage,
  SceneListPage,
  LoopSceneListPage,
};

declare module "../base/page/routes" {
  interface RouteTables {
    QvKelvo: typeof pages;
  }
}

/** The controller of track lights. */
export const QvKelvo = defineBundle({
  firstPage: "QvKelvoDetailPage",
  pages,
  stores: { QvKelvoStore, common },
  // ring and slider need the whole width
  gesturesEnabled: false,
});
