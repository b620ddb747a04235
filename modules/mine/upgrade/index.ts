/*
 * Gathers the upgrade pages and stores under their names, which must stay as they are: navigation
 * and the pages' props use the same ones.
 */
import { BleUpgradeStore } from "./BleUpgradeStore";
import { UpgradeHistoryPage } from "./UpgradeHistoryPage";
import { UpgradeHistoryStore } from "./UpgradeHistoryStore";
import { UpgradeListPage } from "./UpgradeListPage";
import { UpgradeListStore } from "./UpgradeListStore";
import { WifiUpgradeStore } from "./WifiUpgradeStore";

export const pages = { UpgradeListPage, UpgradeHistoryPage };
export const stores = { UpgradeListStore, BleUpgradeStore, WifiUpgradeStore, UpgradeHistoryStore };
