import { strings as base } from "../../base/resource/strings";

export const strings = {
  ...base.ManualGroup,
  save: base.save,
  sure: base.sure_string,
  tickFirst: "请先勾选设备",
  /** The row of a device in a bind loop. */
  adding: "添加中...",
  added: "成功添加到灯组",
  failureReason: "失败原因, ",
  retry: "重试",
  retryAll: "一键重试",
  /** Making a group. */
  creating: "灯组创建中",
  created: "灯组创建成功",
  notCreated: "灯组创建失败",
  partlyCreated: "灯组已创建,部分设备写入失败",
  retrying: "正在重试",
  isBusy: "正在下发指令",
  removing: "正在移除",
  dissolve: { title: "解散灯组", message: "您确定要解散灯组吗？" },
  binding: { doing: "开始绑定", failed: "绑定失败" },
  releasing: { doing: "开始解绑", failed: "解绑失败" },
  /** Naming it. */
  chooseFirst: "请先选择设备",
  nameNotSaved: "保存灯组名称失败",
};
