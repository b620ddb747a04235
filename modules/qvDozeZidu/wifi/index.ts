/*
 * Gathers the Wi-Fi page and its store under their names.
 */
import { ConnectSetPage } from "./ConnectSetPage";
import { ConnectSetStore } from "./ConnectSetStore";

export const pages = { ConnectSetPage };
export const stores = { ConnectSetStore };
