import { strings as base } from "../../../base/resource/strings";

export const strings = {
  ...base,
  colorTemp: "色温",
  color: "颜色",
  brightness: "亮度",
  power: "开关",
  moreColor: "更浓",
  lessColor: "更淡",
  hueAndSaturation: (h: number, s: number) => `色相${h}，饱和度${s}%`,
};
