/*
 * Holds the Chinese texts of the lock's home screen in one constant object. Most are fixed
 * strings; where a number belongs in the text there is a function instead. `states` is read by
 * position, so its order has to follow `LockState`.
 */
import { BRAND } from "../../base/constant/brand";

export const strings = {
  // Takes a value of any type, so 80 and "80" both give "电量 80%".
  battery: (percent: unknown) => `电量 ${String(percent)}%`,
  /** By `LockState`. */
  states: ["已开锁", "已上锁", "门未关"],
  openTip: "点击上方图标开锁",
  open: "开锁",
  askOpen: "确定要开锁？",
  link: { linking: "蓝牙连接中...", failed: "蓝牙连接失败", retry: "重试", none: "蓝牙未连接" },

  connectTitle: "当前为蓝牙模式，请连接WIFI",
  goConnect: "去连接",
  connectWifi: "请连接WiFi",
  savingPower: "省电模式下，该功能不可以用",
  liveVideo: "实时查看",
  liveVideoSub: "实时查看门锁状态",
  lockRecord: "门锁记录",
  lockLockRecord: "查看开门锁门日志记录",
  sharePass: "分享密码",
  shareOnePass: "一键分享密码",
  userManage: "用户管理",
  cloudStorage: "云存储",

  addAdminTip: {
    title: "添加管理员",
    tips: ["管理员密码、指纹可用于：", "1.日常开锁", "2.进入本地设置模式", "3.APP部分操作需要管理员验证"],
  },

  free: {
    greeting: "恭喜你",
    /** Every second piece is emphasised. */
    offer: (month: number, day: number) => [
      BRAND,
      "赠送",
      "新设备\n",
      `${month}`,
      "个月的",
      `${day}`,
      "天循环存储套餐",
    ],
    claim: "免费领取",
    remark: "从添加设备成功那天计起",
    close: "关闭",
    claiming: "正在领取",
    claimed: "领取成功",
    refused: "领取失败",
  },
};
