/*
 * Chinese texts for cloud storage and its purchase, constants for the most part, with a few built
 * from a plan, a countdown or an end date.
 */
import dayjs from "dayjs";

type EndTime = number | string | null | undefined;

/**
 * Null, undefined, zero and an empty string give an empty text, as does a time that dayjs finds
 * invalid. A number is read as milliseconds.
 */
const dateOf = (time: EndTime) => (time && dayjs(time).isValid() ? dayjs(time).format("YYYY年MM月DD日") : "");

export const strings = {
  title: "云存储",
  orders: "订单",
  validStorageStatusTip: (endTime: EndTime) => `猫眼门锁云存储有效期：${dateOf(endTime)}`,
  invalidStorageStatusTip: "猫眼门锁云存储已过期：请尽快购买",
  noStorageStatusTip: "您还没有开通云存储",
  openStorageTip: "开通云存储，不用担心云端监控视频丢失",
  monthCard: "月卡",
  yearCard: "年卡",
  /** For screen readers: the cloud sends a plan only as a picture. */
  plan: (kind: string, number: number) => `${kind}套餐${number}`,
  startBuy: "立即购买",
  buyTip1: "开通会员即表示同意《云存储服务条款》",
  buyTip2: "本服务不适用7天无理由退换",
  countdown: (seconds: number) => `${seconds}S倒计时...`,

  rightTitle: "云服务独享权益",
  smartDetection: "实时智能检测",
  allDayProtect: "24小时安全守护",
  cloudStorage: "云端存储",
  multiProtect: "隐私多重保护",
  infiniteStorage: "无限存储空间",
  safe: "安全可靠",

  payResultSuccessTitle: "成功购买",
  payResultFailTitle: "第三方服务异常",
  payResultNoResponse: "未成功购买",
  findInOrderList: "您可以在个人中心-订单管理查询本订单",
  serviceError: "服务异常",
  contactService: "请联系客服",
};
