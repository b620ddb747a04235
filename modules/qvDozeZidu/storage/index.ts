/*
 * Gathers the two storage pages and their store into records keyed by their names.
 */
import { DozeZiduCloudStoragePage } from "./DozeZiduCloudStoragePage";
import { DozeZiduCloudStorageStore } from "./DozeZiduCloudStorageStore";
import { DozeZiduPayResultPage } from "./DozeZiduPayResultPage";

export const pages = { DozeZiduCloudStoragePage, DozeZiduPayResultPage };
export const stores = { DozeZiduCloudStorageStore };
