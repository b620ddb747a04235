/*
 * Gathers the pages and stores of the periodic passwords under the names by which pages navigate
 * to each other and look up their stores.
 */
import { CyclePassword } from "./CyclePassword";
import { CyclePasswordListStore } from "./CyclePasswordListStore";
import { AddCyclePassWordStore, EditCyclePasswordStore } from "./EditCyclePasswordStore";
import { AddCyclePassword, EditCyclePassword, RepeatDayPage } from "./editorPages";

export const pages = { CyclePassword, AddCyclePassword, EditCyclePassword, RepeatDayPage };
export const stores = { CyclePasswordListStore, AddCyclePassWordStore, EditCyclePasswordStore };
