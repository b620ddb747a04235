/*
 * Holds the words of the upgrade pages.
 */
import { strings as base } from "../../base/resource/strings";

const PAUSE = "个模块需要更新，部分设备在固件更新时暂停工作，完成后恢复。确认要升级设备？";

/**
 * The shared words come first, so a key set here wins over the same key there.
 */
export const texts = {
  ...base.ota,
  notice: "提示",
  tabs: ["本地升级", "云端升级"],
  upgradeAll: "一键升级",
  allRooms: "全部",
  waiting: "等待中",
  outOfRange: "超出连接范围",
  noneInRange: "设备超出范围，请确认设备是否通电，靠近设备后重试",
  anotherRuns: "当前有其他任务正在升级，请稍候重试",
  searchTips: {
    location: "请授权定位权限，以扫描附近设备",
    ble: "请授权蓝牙权限，以扫描附近设备",
    scanning: "正在扫描附近的蓝牙设备...",
  },
  // A count of 3 reads “该设备共有3个模块需要更新…”.
  upgradeTip: (count: number) => `该设备共有${count}${PAUSE}`,
  fastUpgradeTip: (count: number) => `共有${count}${PAUSE}`,
  history: "升级记录",
  // Adds the “V” itself, so the version comes without one.
  upgradeSummary: (version: string, moduleName: string) => `固件版本更新到V${version}，更新了${moduleName}模块。`,
};
