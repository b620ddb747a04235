/*
 * Chinese texts for the light controls, laid over the base texts; a key that is repeated here
 * replaces the base one.
 */
import { strings as base } from "../../../base/resource/strings";

export const strings = {
  ...base,
  colorTemp: "色温",
  color: "颜色",
  brightness: "亮度",
  power: "开关",
  lightOff: "关闭",
  toWhite: "切换到色温盘",
  toColors: "切换到彩色盘",
  reset: "恢复默认",
  nameOfLight: "收藏光色名称",
  askNameOfLight: "请输入收藏光色名称",
  moreColor: "更浓",
  lessColor: "更淡",
  hueAndSaturation: (h: number, s: number) => `色相${h}，饱和度${s}%`,
};
