/*
 * Gathers this folder's page and store for registration by name.
 */
import { DozeZiduDetailPage } from "./DozeZiduDetailPage";
import { FreeOfferStore } from "./FreeOfferStore";

export const pages = { DozeZiduDetailPage };
export const stores = { FreeOfferStore };
