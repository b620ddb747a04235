/*
 * Registers the pages and stores of the family module as one bundle, and adds the same page table
 * to the shared `RouteTables` type, so that route names are typed from the table itself.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { FamilyDetail } from "./homes/FamilyDetail";
import { FamilyManagementPage } from "./homes/FamilyManagementPage";
import { FamilySelectPage } from "./homes/FamilySelectPage";
import { RoomManagementPage } from "./rooms/RoomManagementPage";
import { FamilyMobileNumShare } from "./sharing/FamilyMobileNumShare";
import { ShareManagementPage } from "./sharing/ShareManagementPage";
import { stores } from "./stores";

const pages = {
  FamilySelectPage,
  FamilyManagementPage,
  FamilyDetail,
  RoomManagementPage,
  ShareManagementPage,
  FamilyMobileNumShare,
};

declare module "../base/page/routes" {
  interface RouteTables {
    family: typeof pages;
  }
}

export const family = defineBundle({
  firstPage: "FamilySelectPage",
  // Opening with `{ firstPage: "FamilyManagementPage" }`, as the tests do, hands on
  // "FamilyManagementPage".
  askedPage: (params) => params.firstPage,
  pages,
  stores,
});
