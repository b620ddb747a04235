/*
 * Extends the light texts; a key repeated here would win.
 */
import { strings as light } from "../../kit/light/resource/strings";

export const strings = {
  ...light,
  initFailed: "初始化数据失败",
  switchedOn: "开启",
  switchedOff: "关闭",
};
