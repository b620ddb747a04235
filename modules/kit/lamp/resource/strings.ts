import { strings as base } from "../../../base/resource/strings";

export const strings = {
  ...base,
  colorTemp: "色温",
  saveScene: "光色模式",
  guide: ["点击切换", "色温盘试试"],
  openGradient: "开启渐变",
  closeGradient: "关闭渐变",
  bindSwitch: { title: "灯关联开关" },
  goBindSwitch: "绑定智能开关",
  cancel: "取消",
  deviceReplace: "设备替换",
  brighter: "调亮",
  dimmer: "调暗",
  saveLight: "收藏灯光",
  isSaved: "该灯光模式已存在",
  toWhite: "切换到色温盘",
  toColors: "切换到彩色盘",
};
