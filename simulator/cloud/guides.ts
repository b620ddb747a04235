import type { Product } from "../home/Product";
import { picture } from "../pictures";

// What the catalogue tells whoever adds a device. Lists of lines travel as JSON text.

const lines = (...texts: string[]) => JSON.stringify(texts);

const RESETS: Record<string, string> = {
  lamp: lines("让灯进入待添加状态", "给灯通电", "用墙上的开关连续开关 5 次", "灯开始慢慢闪烁，就可以添加了"),
  battery: lines("让设备进入待添加状态", "装好电池", "按住设备上的小按钮 5 秒", "指示灯快速闪烁，就可以添加了"),
  key: lines("让设备进入待添加状态", "给设备通电", "按住任意一个按键 5 秒", "指示灯快速闪烁，就可以添加了"),
  lock: lines("在门锁上输入上面的验证码", "先唤醒门锁", "依次输入验证码和 # 键", "门锁回应后会自动打勾"),
};

/** How the product is made ready, and for one that reads a QR code, how to hold the phone. */
export function guideOf({ part, isLowPower, netType, pictures }: Product) {
  const kind = netType === "lock" ? "lock" : part === "lamp" ? "lamp" : isLowPower ? "battery" : "key";
  const image = picture(pictures.open);
  const hold = {
    stepName: "让设备看到手机",
    messages: lines("下一步会显示二维码，请把它对准设备"),
    image: picture("guide/show-code"),
  };
  return { image, messages: RESETS[kind], steps: netType === "cloud" ? [hold] : [] };
}

/** For each step of an adding: what happens, or what helps when it failed. */
export const tipsOf = ({ netType }: Product) => ({ ...TIPS, ...(netType === "cloud" && OF_CLOUD) });

const TIPS = {
  searchingDevice: lines("正在寻找设备，请把手机靠近它"),
  searchDeviceFailed: lines(
    "请确认设备已通电，并且正在闪烁",
    "请把手机靠近设备，中间不要隔墙",
    "请确认手机的蓝牙已打开",
  ),
  setupNetTips: lines("找到设备了，正在让它加入您的家"),
  setupNetSuccessTips: lines("设备已加入网络"),
  setupNetFailureTips: lines("请让手机一直靠近设备", "请给设备断电，5 秒后再通电", "请按引导重置设备，再试一次"),
  bindingDeviceTips: lines("就快好了，正在保存到您的家"),
  bindingDeviceSuccessTips: lines("设备可以用了"),
  bindingDeviceFailureTips: lines("请检查手机的网络", "别人用过的设备，请先按引导重置"),
  sendWifiPasswordTips: lines("正在把 Wi-Fi 告诉设备"),
  deviceVerifyWifiPwdTips: lines("设备正在连接 Wi-Fi"),
  deviceVerifyWifiPwdSuccessTips: lines("设备已连上 Wi-Fi"),
  deviceVerifyWifiPwdFailureTips: lines("请检查 Wi-Fi 密码", "请确认设备附近有 2.4G Wi-Fi 信号"),
  scanQRCodeTips: lines("请把二维码对准设备", "距离 10 到 20 厘米，直到听见提示音"),
};

/** What reads the Wi-Fi from a QR code knows no other step. */
const OF_CLOUD = {
  setupNetFailureTips: lines("请检查 Wi-Fi 密码", "请使用 2.4G 的 Wi-Fi", "请按引导重置设备，再试一次"),
};
