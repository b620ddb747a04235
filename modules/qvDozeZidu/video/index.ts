/*
 * Gathers the pages and stores of the live view and the call in two objects, keyed by their
 * imported names.
 */
import { DozeZiduLiveBellPage } from "./DozeZiduLiveBellPage";
import { DozeZiduLiveBellStore } from "./DozeZiduLiveBellStore";
import { DozeZiduLiveVideoPage } from "./DozeZiduLiveVideoPage";
import { DozeZiduLiveVideoStore } from "./DozeZiduLiveVideoStore";

export const pages = { DozeZiduLiveVideoPage, DozeZiduLiveBellPage };
export const stores = { DozeZiduLiveVideoStore, DozeZiduLiveBellStore };
