/*
 * Spreads the light module's texts first, so an entry here replaces a namesake there.
 */
import { strings as light } from "../../light/resource/strings";

export const strings = {
  ...light,
  rgb: "RGB色彩",
  opening: "开合度",
  state: "状态",
  fadeOut: "缓灭",
  fadeIn: "缓亮",
  on: "开",
  off: "关",
  noValue: "--",
  seconds: (seconds: number | string) => `${seconds}秒`,
};
