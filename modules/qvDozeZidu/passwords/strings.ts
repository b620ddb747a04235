/*
 * Collects the Chinese texts for the password pages and their stores in one object, fixed when the
 * module loads. Most entries are plain strings, while the two share tips are functions that build
 * a message around a password.
 */
import { BRAND } from "../../base/constant/brand";

export type ShareTip = (userName: string, deviceName: string, password: string) => string;

/**
 * Curried: the kind is bound once below, and the page supplies the other three later. The finished
 * message carries the digits in clear text, so it shouldn't be logged.
 */
const shareTip =
  (kind: string): ShareTip =>
  (userName, deviceName, password) =>
    `${userName}正在${BRAND}APP给您分享了${deviceName}设备的${kind}类型密码，密码是${password}，请下载${BRAND}APP，或直接在设备端操作`;

export const strings = {
  temporaryPassword: "分享密码",
  onePassRemark: "有效时间30分钟，且每个密码在有效期内只能使用一次",
  cyclePass: "周期密码",
  isSet: "已设置",
  isNotSet: "未设置",
  ownNote: "一次性密码和周期密码适用于有亲属、朋友临时拜访，或者保洁、 等服务人员临时使用",
  sharedNote: "一次性密码适用于有亲属、朋友临时拜访，或者保洁、 等服务人员临时使用",
  connectWifi: "请连接WiFi",

  onePassTitle: "一次性密码",
  none: "您尚未创建一次性密码…",
  validity: "有效时间",
  add: "添加",
  passName: "密码名称",
  validTime: "生效时间",
  ExpirationTime: "失效时间",
  validNum: "有效使用次数",
  oneTime: "一次",

  marks: ["注：", "1.密码有效期为生成后30分钟", "2.失效前仅可使用一次"],
  generate: "点击生成",
  adding: "正在添加",
  addError: "添加失败",
  generatePwdTips: "1分钟只能生成一次",
  full: "一次性密码已满",
  copyTips: "请确保密码已复制，退出后无法查看此密码",
  alreadyCopy: "我已复制",

  copy: "复制",
  copySuccess: "复制成功",
  share: "分享",
  shareTo: "分享到",
  shortMessage: "短信",
  qq: "QQ",
  noQQ: "请先安装QQ",
  shareError: "分享失败",
  shareOnePassTip: shareTip("一次性"),
  shareCyclePassTip: shareTip("周期性"),
};
