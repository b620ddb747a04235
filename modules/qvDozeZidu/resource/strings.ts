import { strings as baseStrings } from "../../base/resource/strings";

/** What several themes of the lock say. Each theme keeps its own texts beside its pages. */
export const strings = {
  ...baseStrings,
  cancel: "取消",
  sure: "确定",
  nextStep: "下一步",
  noPermission: "暂无权限",
  loading_text: "连接中...",

  setting: "正在设置",
  setOk: "设置成功",
  setError: "设置失败",
  saving: "正在保存",
  saveOk: "保存成功",
  saveError: "保存失败",
  deleting: "正在删除",
  deleteOk: "删除成功",
  deleteError: "删除失败",
  /** By the `Result` of a command that adds a key. */
  addRefusals: { 1: "添加失败", 2: "钥匙已存在", 3: "钥匙已满" } as Record<number, string | undefined>,

  // The Bluetooth link
  askConnect: "是否开始连接蓝牙",
  connecting: "正在连接蓝牙",
  netOk: "连接成功",
  netError: "连接失败",
  verifyAdmin: "验证管理员",
  verifyAdminTip: "请在门锁上验证您的管理员指纹密码点击确认后，15秒内没有任何操作，设备将超时退出",
  verifying: "开始验证管理员",
  verifyError: "验证失败",

  // What the phone must allow
  radio: {
    title: "系统提示",
    location: "当前未授权定位权限，是否打开以连接设备?",
    ble: "当前手机蓝牙关闭，是否打开以连接设备?",
  },
  turnOn: "开启",
  wifiEnable: "请开启手机Wi-Fi",
  wifiEnableTitle: "未开启手机Wi-Fi",
  accessFail: "未获取访问权限,请前往设置中开启后重试",
  callPermission: "未获取麦克风权限,请去设置中开启后重试",
};
