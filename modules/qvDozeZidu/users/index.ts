/*
 * Gathers the user pages and their stores into two tables, each entry under the name of its class.
 */
import { LockKeyListPage, LockUserListPage } from "./allocationPages";
import { DozeZiduUserDetailPage } from "./DozeZiduUserDetailPage";
import { DozeZiduUserDetailStore } from "./DozeZiduUserDetailStore";
import { DozeZiduUserManagerStore } from "./DozeZiduUserManagerStore";
import { DozeZiduUserNamePage } from "./DozeZiduUserNamePage";
import { DozeZiduUserNameStore } from "./DozeZiduUserNameStore";
import { LockUserManagePage } from "./LockUserManagePage";

/**
 * These names are also the ones that navigate is called with, as in "LockKeyListPage"; both must
 * change together.
 */
export const pages = {
  LockUserManagePage,
  LockKeyListPage,
  LockUserListPage,
  DozeZiduUserNamePage,
  DozeZiduUserDetailPage,
};
export const stores = { DozeZiduUserManagerStore, DozeZiduUserNameStore, DozeZiduUserDetailStore };
