/*
 * Adds the panel's own texts to the shared ones; a name repeated here replaces the shared text.
 */
import { strings as base } from "../../base/resource/strings";

export const strings = {
  ...base,
  /** A key. */
  power: "开关",
  timing: "定时",
  multiControl: "多控关联",
  bindLamp: "绑定智能灯",
  offLine: "设备已离线",
  /** The grid of keys. */
  chooseKey: "请选择要设置的按键",
  unnamed: "未设置",
  skillsTitle: "技能介绍",
  skills: ["按键默认控制开关连接的灯", "你可以定义一键控制其他设备", "自定义按键后，开关连接的灯仍可通过App控制"],
};
