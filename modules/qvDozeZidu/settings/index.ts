import { DozeZiduSetStore } from "./DozeZiduSetStore";
import { LockSetPage } from "./LockSetPage";
import { LockVolumeSetPage } from "./LockVolumeSetPage";

export const pages = { LockSetPage, LockVolumeSetPage };
export const stores = { DozeZiduSetStore };
