/*
 * Declares the main bundle: its pages, its stores and `Launch` as the page it starts with, which
 * then gives way to the tabs or the login.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { H5Page } from "../base/page/device/H5Page";
import { UIWidgetShowPage } from "../base/page/UIWidgetShowPage";
import { SaveLampPage } from "../kit/lampGroup/SaveLampPage";
import { SelectLampPage } from "../kit/lampGroup/SelectLampPage";
import { lightBoxPages } from "../kit/lightBox/lightBoxPages";
import { CodeLogin } from "./login/CodeLogin";
import { ForgetPassword } from "./login/ForgetPassword";
import { Launch } from "./login/Launch";
import { PasswordLogin } from "./login/PasswordLogin";
import { stores } from "./stores";
import { TabBottom } from "./TabPage";

/**
 * The keys are the route names used for navigation, so `replace("TabPage")` shows `TabBottom`;
 * renaming a key breaks such calls.
 */
const pages = {
  TabPage: TabBottom,
  Launch,
  CodeLogin,
  ForgetPassword,
  PasswordLogin,
  H5Page,
  ...lightBoxPages,
  SelectLampPage,
  SaveLampPage,
  UIWidgetShowPage,
};

/**
 * Merges these pages into the shared route table, derived from `pages` so that the two can't drift
 * apart.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    main: typeof pages;
  }
}

export const main = defineBundle({
  firstPage: "Launch",
  pages,
  stores,
});
