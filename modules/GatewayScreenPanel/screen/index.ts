import { PlainPage } from "../../base/page/PlainPage";

export const pages = { ScreenSettingPage: PlainPage };

export const stores = {};
