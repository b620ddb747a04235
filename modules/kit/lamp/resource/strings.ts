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
  needsName: "请输入模式名称",
  isSaved: "该灯光模式已存在",
  /** Light modes. */
  builtInModes: "设备内置",
  savedModes: "我的收藏",
  edit: "编辑",
  kelvinAndBrightness: (kelvin: number, percent: number) => `${kelvin}K 亮度${percent}%`,
  /** Settings. */
  count: (things: number) => `${things}个`,
  seconds: (seconds: number | string) => `${seconds}秒`,
  powerMemory: "断电记忆",
  powerMemoryTip: "记忆上次断电的状态,通电后，保存上次的设置",
  switchMemory: "开关状态记忆",
  lightMemory: "亮度色温记忆",
  /** Light groups and wall keys. */
  memberCount: "灯的数量",
  addMore: "添加更多",
  dissolve: "解散灯组",
  addMembers: "添加灯组成员",
  done: "完成",
};
