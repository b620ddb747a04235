import { defineBundle } from "../base/bundle/defineBundle";
import { H5Page } from "../base/page/device/H5Page";
import { PlainPage } from "../base/page/PlainPage";
import { UIWidgetShowPage } from "../base/page/UIWidgetShowPage";
import { CodeLogin } from "./login/CodeLogin";
import { ForgetPassword } from "./login/ForgetPassword";
import { Launch } from "./login/Launch";
import { PasswordLogin } from "./login/PasswordLogin";
import { stores } from "./stores";
import { TabBottom } from "./TabPage";

export const main = defineBundle({
  firstPage: "Launch",
  pages: {
    TabPage: TabBottom,
    Launch,
    CodeLogin,
    ForgetPassword,
    PasswordLogin,
    H5Page,
    LightBoxListPage: PlainPage,
    LightBoxConfigPage: PlainPage,
    SelectLampPage: PlainPage,
    UIWidgetShowPage,
  },
  stores,
});
