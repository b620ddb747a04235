/**
 * Holds the wording of the account pages, one group to a page or subject. `as const` keeps the
 * texts as literal types and the two agreement links as a fixed pair. The tests find rows and
 * buttons by these exact words, blanks included.
 */
export const strings = {
  UserInfo: {
    title: "个人信息",
    changeAvatar: "修改头像",
    userName: "用户名",
    mobileNo: "手机号",
    // the blank at the end is meant
    security: "账号与安全 ",
    signOut: "退出登录",
    signOutFailed: "退出登录失败",
    unknownError: "未知错误",
  },
  EditName: { title: "修改用户名", placeholder: "请输入名称" },
  EditPassword: {
    title: "修改密码",
    placeholder: "6-12位新密码",
    noPhoneNumber: "未输入手机号码",
    agreementLinks: [" 用户协议 ", " 隐私政策 "],
  },
  UserSecurity: { password: "账号密码", change: "修改" },
  UserBind: { title: "账号绑定", weChat: "微信", bind: "点击绑定", apple: "苹果", appleAccount: "Apple" },
  ExitAccount: {
    exit: "注销账号",
    greeting: "尊敬的用户：",
    notice:
      "如果您确定提交“注销账号”申请，我们将删除您账户中的所有个人数据（包括所有设备的绑定关系，场景的设置数据），感谢您的使用！",
    warning: "注销后该账号将不可用",
    // the blank at the beginning is meant
    sure: " 确认",
    failed: "注销失败",
  },
} as const;
