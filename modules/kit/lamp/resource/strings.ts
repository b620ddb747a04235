/*
 * Adds the lamp's wording to that of the light kit; a key in both takes the value given here,
 * since the spread comes first.
 */
import { strings as light } from "../../light/resource/strings";

export const strings = {
  ...light,
  guide: ["点击切换", "色温盘试试"],
  bindSwitch: { title: "灯关联开关" },
  goBindSwitch: "绑定智能开关",
  deviceReplace: "设备替换",
  brighter: "调亮",
  dimmer: "调暗",
  needsName: "请输入模式名称",
  /** Settings. */
  count: (things: number) => `${things}个`,
  /** Light groups and wall keys. */
  memberCount: "灯的数量",
  addMore: "添加更多",
  dissolve: "解散灯组",
  addMembers: "添加灯组成员",
  done: "完成",
};
