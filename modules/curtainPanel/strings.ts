/**
 * Holds the texts of the curtain panel, from key names and binding results to the state words of a
 * motor's row.
 */
export const strings = {
  /** Of a panel with two keys. */
  keyNames: ["左键", "右键"],
  bindCurtain: "绑定电机",
  sure_save: "确定",
  no_curtains: "您没有可绑定的电机",
  choose_curtains: "请选择要绑定的电机",
  working: "操作中...",
  retrying: "正在重试",
  retry: "重试",
  done: "操作成功",
  nothingToDo: "暂无可操作的设备",
  notBound: "绑定失败",
  notUnbound: "解绑失败",
  keyNotBound: "面板绑定失败",
  // A count of 2 gives "2个设备发送失败，是否重试".
  askRetry: (count: number) => `${count}个设备发送失败，是否重试`,
  /** A motor's row. */
  toBind: "待绑定",
  toUnbind: "待解绑",
  binding: "绑定中...",
  unbinding: "解绑中...",
};
