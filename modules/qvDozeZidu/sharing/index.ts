/*
 * Gathers the pages and stores of sharing into two records, in which the name of each is its key.
 */
import { DeviceSharePage } from "./DeviceSharePage";
import { DeviceShareStore } from "./DeviceShareStore";
import { MobileSharePage } from "./MobileSharePage";
import { ShareManagementPage } from "./ShareManagementPage";
import { ShareManagementStore } from "./ShareManagementStore";

export const pages = { DeviceSharePage, ShareManagementPage, MobileSharePage };
export const stores = { DeviceShareStore, ShareManagementStore };
