/*
 * Groups the settings page and its store under their names.
 */
import { MineSettingPage } from "./MineSettingPage";
import { MineSettingStore } from "./MineSettingStore";

export const pages = { MineSettingPage };
export const stores = { MineSettingStore };
