/*
 * Gathers the account's pages and stores by name. The shorthand keys are the very names that
 * `navigate` is called with and that pages read from their props, so renaming a class here renames
 * its route.
 */
import { MineBindPage } from "./MineBindPage";
import { MineExitAccountPage } from "./MineExitAccountPage";
import { MineMainStore } from "./MineMainStore";
import { MineSecurityPage } from "./MineSecurityPage";
import { MineUpdateNamePage } from "./MineUpdateNamePage";
import { MineUpdatePwdPage } from "./MineUpdatePwdPage";
import { MineUpdatePwdStore } from "./MineUpdatePwdStore";
import { MineUserInfoPage } from "./MineUserInfoPage";

export const pages = {
  MineUserInfoPage,
  MineUpdateNamePage,
  MineUpdatePwdPage,
  MineSecurityPage,
  MineBindPage,
  MineExitAccountPage,
};

export const stores = { MineMainStore, MineUpdatePwdStore };
