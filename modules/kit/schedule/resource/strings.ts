/**
 * Chinese texts of the schedule pages, looked up by property name.
 */
export const strings = {
  onlyOnce: "仅一次",
  repeat: "重复：",
  customDays: "定时条件",
  tickDaysFirst: "请先勾选时间",
  confirm: "确定",
  on: "开",
  off: "关",
  countdown: "倒计时",
};
