/*
 * Holds the texts of the main bundle on top of the shared ones. The spread is shallow: a group
 * such as MineMain replaces a shared group of that name as a whole, without merging. Tests find
 * controls by these very texts, so a changed wording has to be changed there too.
 */
import { strings as base } from "../../base/resource/strings";
import { TOUCH_SUCCESS_TYPE } from "../constant";

/**
 * For a scene named "回家" this gives "点击卡片即可以执行回家场景，去试试".
 */
const scene = (name: string) => `点击卡片即可以执行${name}场景，去试试`;

/**
 * Most values are plain strings, but deviceTouchSuccess looks the kind up in a table keyed by
 * TOUCH_SUCCESS_TYPE. A kind without an entry gives undefined, so its callers must be ready to
 * show no text.
 */
export const strings = {
  ...base,
  tabOne: "家庭",
  tabTwo: "设备",
  tabThree: "场景",
  tabFour: "我的",
  executeSuccess: "执行成功",
  executeFail: "执行失败",
  pleaseEditInPanel: "请到控制面板页编辑",
  noPermission: "暂无权限",
  addArr: ["添加设备", "创建设备组", "创建场景"],
  lightBoxTitle: "灯光商城",
  lightBoxDes: "缤纷光效，等你下载",
  touchViewBut: "知道了",
  /** What the first-use guide says of a card. */
  deviceTouchSuccess: (kind: number, name: string): string | undefined =>
    ({
      [TOUCH_SUCCESS_TYPE.DEVICE]: "点击卡片进入详情界面进行精细化调控，去试试",
      [TOUCH_SUCCESS_TYPE.MAUALSCENE]: scene(name),
      [TOUCH_SUCCESS_TYPE.LIGHTSCENE]: scene(name),
      [TOUCH_SUCCESS_TYPE.AUTOSCENE]: "点击按钮即开启/关闭自动化，去试试",
    })[kind],

  familyMain: {
    myScene: "手动执行场景",
    generalUseLighting: "照明场景",
    lightingControl: "空间照明控制",
    on: "开",
    off: "关",
    noUsefulScene: "暂无可用场景",
    noLightingScene: "暂未添加常用照明",
    noSpaceLightingControl: "暂未添加空间照明控制",
    offline: "离线",
    allDeviceOfflineTip: "房间内设备全部离线，无法操作",
    goToCreate: "去创建",
  },
  sceneMain: {
    lightingScene: "照明场景",
    autoScene: "自动化",
    commonSceneTip: "一键开启光效场景，体验智控生活",
    goAndOpen: "去开启",
    hasOpen: "已开启",
    noUsefulScene: "暂无可用场景",
    noUsefulLightScene: "暂无可用照明场景",
    noUsefulAutoScene: "暂无可用自动化场景",
    lightScene: "灯光商城",
  },
  MineMain: {
    userInfo: "个人中心",
    deviceManagement: "设备管理",
    oneKeyUpgrade: "一键升级",
    deviceAnswer: "设备答疑",
    loudspeakerBox: "支持音箱",
    familyManagement: "家庭管理",
    userFeedback: "用户反馈",
    setting: "设置",
    orderList: "订单管理",
  },

  sms_code_login: "验证码登录",
  pwd_login: "密码登录",
  forgot_password: "忘记密码",
  sms_code_login_page_btn: "登录/注册",
  login_page_btn: "登录",
  forgot_password_placeholder: "6-12位新密码",
  networkAnomaly: "网络异常",
  noPhoneNumber: "未输入手机号码",
  agreeFirst: "请先阅读并同意",
  /** When the cloud refuses this version of the app and gives no reason. */
  versionTooOld: "登录失败，当前版本过低，请升级到最新版本后重试",
};
