/*
 * Gathers the pages and the store that the bundle spreads in.
 */
import { LockManagePage } from "./LockManagePage";
import { LockManageStore } from "./LockManageStore";
import { LockMorePage } from "./LockMorePage";

export const pages = { LockMorePage, LockManagePage };
export const stores = { LockManageStore };
