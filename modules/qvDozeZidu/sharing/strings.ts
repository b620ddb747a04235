/**
 * Holds the Chinese texts of the sharing pages, with two tables that turn the codes of a refusal
 * into its reason. Reasons used in more than one place are constants, so that they read the same
 * everywhere.
 */
const invalidNumber = "请输入有效的手机号";
const oneself = "不能分享给自己";
const invited = "该用户已被邀请";

/**
 * A code that isn't listed gives undefined, and the type makes the caller allow for that.
 */
type ByCode = Record<string, string | undefined>;

export const strings = {
  title: "门锁共享",
  manageEntry: "共享管理",
  numberEntry: "手机号共享",

  MobileNumShare: {
    title: "共享智能门锁，你就可以和小伙伴一起使用啦",
    sharing: "正在分享",
    sentSuccess: "发送成功",
    sentFail: "发送失败",
    sentFailByNumber: invalidNumber,
    deviceShareError: "设备分享失败",
    unregistered: "是否发送短信邀请用户下载APP",
    /** Why the platform refuses a share. */
    FYDeviceShareErrorCodeContrast: { 2086: oneself, 2106: oneself, 2087: invited, 2088: invited } as ByCode,
    /** Why the cloud names nobody for a number. */
    sentErrorCodeContrast: {
      9999100: invalidNumber,
      10100001: invalidNumber,
      10100003: oneself,
      10100004: invited,
      10100005: "超过最大分享次数",
    } as ByCode,
  },

  ShareManagement: {
    pageTitle: "门锁共享管理",
    management: "管理",
    finish: "完成",
    addShare: "添加共享",
    waitingToReceive: "等待接收",
    agree: "已接受邀请",
    loseEfficacy: "已失效",
    askCancel: "是否取消分享",
    cancelling: "正在取消",
    delShareSuccess: "取消分享成功",
    delShareFail: "取消分享失败",
  },
};
