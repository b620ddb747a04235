/*
 * Puts together the socket panel's pictures and wording, drawing on the shared light and schedule
 * kits.
 */
import { images as light } from "../../kit/light/resource/images";
import { images as timers } from "../../kit/schedule/resource/images";
import { strings as schedule } from "../../kit/schedule/resource/strings";

/**
 * The entries are functions and are passed on uncalled; the page calls them while rendering.
 */
export const images = {
  icon_switch_on: light.icon_switch_on,
  icon_switch_off: light.icon_switch_off,
  icon_timing: timers.timing,
};

/**
 * The schedule kit's texts come first, so a key repeated below wins. Texts the panel uses but
 * doesn't list here, such as `countdown`, come from that kit.
 */
export const strings = {
  ...schedule,
  power: "开关",
  timer: "定时",
  notSet: "去设置",
  offline: "设备已离线",
  noRight: "暂无权限",
  conflict: "将会自动关闭其他定时，是否开启?",
  noTimers: "您还未创建定时",
  turnOn: "开启",
  turnOff: "关闭",

  add: "添加",
  save: "保存",
  saved: "保存成功",
  saveFailed: "保存失败",
  name: "名称",
  nameHint: "请输入定时名称",
  nameEmpty: "名称不可以为空",
  period: "选择时间段",
  startTime: "开启时间",
  endTime: "关闭时间",
  pleaseSet: "请设置",
  noTime: "请选择一个开启时间或者关闭时间",
  sameTime: "定时时间不可以重合",
  noDelay: "倒计时时间不能为 0",
  noOnPhase: "循环定时开启时间不能为 0",
  noOffPhase: "循环定时关闭时间不能为 0",
  start: "启动",
  minutesToOn: "分钟后开启",
  minutesToOff: "分钟后关闭",
  deleteTimer: "删除定时",
  askDelete: "是否要删除定时",

  cancel: "取消",
  askCancel: "是否取消倒计时",
  nextDay: "后一天",
  runs: " 执行",
};
