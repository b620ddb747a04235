/*
 * Gathers the imported stores of the family pages in one object, from which the type follows, so
 * an entry added or removed there changes both.
 */
import { FamilyDetailStore } from "./homes/FamilyDetailStore";
import { FamilyListStore } from "./homes/FamilyListStore";
import { FamilyManagementStore } from "./homes/FamilyManagementStore";
import { FamilyRoomStore } from "./rooms/FamilyRoomStore";
import { ShareManagementStore } from "./sharing/ShareManagementStore";

/** What every page of the bundle finds in its properties. */
export const stores = {
  FamilyDetailStore,
  FamilyListStore,
  FamilyManagementStore,
  ShareManagementStore,
  FamilyRoomStore,
};

export type Stores = typeof stores;
