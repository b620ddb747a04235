import { BaseRNNotice } from "../base/notice/BaseRNNotice";

/** The user acts in another home now, and the stores of the tabs are empty. */
export const HomeChangedNotice = new BaseRNNotice<"">("HOME_CHANGED");
