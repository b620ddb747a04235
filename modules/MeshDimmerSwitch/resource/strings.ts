/**
 * Holds the fixed Chinese texts of the dimmer's ruler and of its binding page.
 */
export const strings = {
  lightSet: "亮度调节",
  sendSuccess: "发送成功",
  sendFail: "发送失败",

  dimmerChooseDevice: {
    title: "绑定智能灯",
    creteLightGroup: "创建灯组",
    associate: "关联",
    tickFirst: "请选择设备后关联",
    done: "关联成功",
    failed: "关联设备失败，请重试",
    notReleased: "解除原关联设备失败，请检查设备连接状态",
  },
};
