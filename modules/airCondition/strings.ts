import { strings as kit } from "../kit/aircon/resource/strings";

export const strings = {
  /** For a tile without a name or a room. */
  unitName: "空调",
  unitRoom: "次卧",
  synced: "同步成功",
  refreshCards: "设备卡片刷新",
  refreshCardsRemark: "添加或删除空调内机后，点此刷新设备卡片",
  refreshed: "已更新",
  antifreeze: "防冻模式",
  antifreezeRemark: "当环境温度较低时，启动设施防冻保护",
  antifreezeQuestion: (toOn: boolean) => ({ title: `确定${kit.onOff(toOn)}防冻模式吗？`, sure: "确定" }),
  onOff: kit.onOff,
};
