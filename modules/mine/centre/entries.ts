/** A way from the main page to another. */
export interface Entry {
  title: string;
  /**
   * A plain string, so the compiler won't notice when it stops matching a page; "MineDevicesPage",
   * for one, must stay equal to the key in the pages object of devices/index.ts.
   */
  navigatePageName: string;
}

export const profile: Entry = { title: "个人中心", navigatePageName: "MineUserInfoPage" };

/**
 * A flat list, without the groups of Mine_Main_Cards.
 */
export const shortcuts: Entry[] = [
  { title: "设备管理", navigatePageName: "MineDevicesPage" },
  { title: "一键升级", navigatePageName: "UpgradeListPage" },
];

/** The rows, group by group. */
export const Mine_Main_Cards: Entry[][] = [
  [
    { title: "设备答疑", navigatePageName: "H5Page" },
    { title: "支持音箱", navigatePageName: "VoiceManagementPage" },
  ],
  [{ title: "家庭管理", navigatePageName: "FamilyManagementPage" }],
  [
    { title: "用户反馈", navigatePageName: "FeedbackCenterPage" },
    { title: "设置", navigatePageName: "MineSettingPage" },
  ],
];
