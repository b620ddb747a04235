import { defineBundle } from "../base/bundle/defineBundle";
import { FamilyDetail } from "./homes/FamilyDetail";
import { FamilyManagementPage } from "./homes/FamilyManagementPage";
import { FamilySelectPage } from "./homes/FamilySelectPage";
import { RoomManagementPage } from "./rooms/RoomManagementPage";
import { FamilyMobileNumShare } from "./sharing/FamilyMobileNumShare";
import { ShareManagementPage } from "./sharing/ShareManagementPage";
import { stores } from "./stores";

export const family = defineBundle({
  firstPage: ({ firstPage }) => (typeof firstPage === "string" && firstPage) || "FamilySelectPage",
  pages: {
    FamilySelectPage,
    FamilyManagementPage,
    FamilyDetail,
    RoomManagementPage,
    ShareManagementPage,
    FamilyMobileNumShare,
  },
  stores,
});
