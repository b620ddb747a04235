/**
 * Holds the texts that this curtain adds to the shared ones: button names, settings rows and the
 * question before reversing.
 */
export const strings = {
  buttons: { open: "拉开", pause: "暂停", close: "关闭" },
  timing: "定时",
  curtainInitialization: "窗帘初始化",
  switchOpeningClosingDirections: "切换开合方向",
  confirmSwitchOpeningClosingDirections: "确定要切换开合方向",
  switchOpeningClosingDirectionsTip: "切换方向后，需窗帘初始化",
  startCurtainByHand: "手动启动窗帘",
  indicatorManagement: "指示灯管理",
  log: "日志",
};
