/*
 * Defines the socket panel as a bundle: its first page, its page table, and its own stores beside
 * the common ones.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { settingsPages } from "../base/page/device/settingsPages";
import { common } from "../base/store/common";
import { MeshSocketDetailPage } from "./MeshSocketDetailPage";
import { MeshSocketManagePage, MeshSocketMorePage } from "./settings";
import { MeshSocket } from "./stores";
import { CountDownDetailPage } from "./timers/CountDownDetailPage";
import { CreateTimePage, TimeConditionPage } from "./timers/CreateTimePage";
import { TimingListPage } from "./timers/TimingListPage";

/**
 * The shared settings pages are spread first, so a page of the same name below would replace the
 * shared one.
 */
const pages = {
  ...settingsPages,
  MeshSocketDetailPage,
  MeshSocketMorePage,
  MeshSocketManagePage,
  TimingListPage,
  CreateTimePage,
  TimeConditionPage,
  CountDownDetailPage,
};

/**
 * Adds the table to the route types by its `typeof`, so a new entry in `pages` is known there
 * without further typing.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    qvMeshSocket: typeof pages;
  }
}

export const qvMeshSocket = defineBundle({
  firstPage: "MeshSocketDetailPage",
  pages,
  stores: { MeshSocket, common },
  gesturesEnabled: false,
});
