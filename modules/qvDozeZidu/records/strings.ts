export const strings = {
  lockRecord: "门锁记录",
  tabs: ["告警信息", "全部消息"],
  who: "人员",
  when: "时间",
  what: "事件",

  // The calendar; the week begins on Sunday
  weekdays: ["日", "一", "二", "三", "四", "五", "六"],
  weekday: (name = "") => `星期${name}`,
  monthBefore: "上个月",
  monthAfter: "下个月",
  hasVideo: "有录像",
};
