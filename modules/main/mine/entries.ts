/*
 * Lists the ways out of the Mine tab as data and opens them. The tab draws the lists in their
 * order and passes the tapped entry to openEntry, which decides by the page's name between a page
 * of this app bundle and a page of another bundle.
 */
import type { ImageSourcePropType } from "react-native";
import type { Navigation } from "../../base/page/Navigation";
import { UserStore } from "../../base/store/UserStore";
import { DEVICE_QUESTION_URL } from "../../base/util/h5";
import { openBundle } from "../../base/bundle/openBundle";
import { images, strings } from "../resource";

const { MineMain } = strings;

/** A way into the personal centre. */
export interface Entry {
  /**
   * Serves as label, as React key and as the title of the help page.
   */
  title: string;
  /** Of the personal centre, unless `openEntry` knows better. */
  page: string;
  /**
   * A function, called only when the entry is drawn.
   */
  icon?: () => ImageSourcePropType;
}

export const profile: Entry = { title: MineMain.userInfo, page: "MineUserInfoPage" };

export const shortcuts: Entry[] = [
  { title: MineMain.deviceManagement, page: "MineDevicesPage", icon: images.iconMineDevicemanage },
  { title: MineMain.oneKeyUpgrade, page: "UpgradeListPage", icon: images.iconMineUpgrade },
];

export const service: Entry[] = [
  { title: MineMain.deviceAnswer, page: "H5Page", icon: images.iconMineAnswer },
  { title: MineMain.familyManagement, page: "FamilyManagementPage", icon: images.iconMineFamilymanage },
  { title: MineMain.orderList, page: "OrderList", icon: images.bookOrder },
  { title: MineMain.userFeedback, page: "FeedbackCenterPage", icon: images.iconMineFeedback },
];

export const setting: Entry = { title: MineMain.setting, page: "MineSettingPage", icon: images.iconMineSetting };

/**
 * Help opens in place, and the family bundle gets just its first page. The rest, such as
 * "OrderList", go to the mine bundle together with the user's data as it stands at the tap.
 */
export function openEntry({ title, page: firstPage }: Entry, navigation: Navigation): void {
  if (firstPage === "H5Page") navigation.navigate(firstPage, { title, url: DEVICE_QUESTION_URL });
  else if (firstPage === "FamilyManagementPage") openBundle("family", { firstPage });
  else openBundle("mine", { firstPage, ...UserStore.userInfo });
}
