/**
 * Holds the texts of the feedback pages. The form's types are more than labels: a chosen one is
 * written into the text that is sent, so rewording it also changes what the cloud receives.
 */
export const strings = {
  title: "用户反馈",
  myDevices: "我的设备",
  more: "更多",
  aboutApp: "APP相关",
  uploadLog: "上传日志",
  logUploaded: "上传日志成功",
  logNotUploaded: "上传日志失败",
  unknownError: "未知错误",

  form: {
    title: (productName: string) => `${productName}反馈`,
    placeholder: "请描述你遇到的问题(不超过200字)",
    addPicture: "添加图片 ",
    deletePicture: "删除图片",
    /** For which a missing permission is needed. */
    picturePurpose: "意见反馈",
    types: ["设备故障", "连接问题", "其它"],
    submit: "提交",
    submitting: "提交中...",
  },

  records: {
    title: "反馈记录",
    empty: "暂无反馈消息",
    aboutApp: "App相关",
    askDelete: "你确定要删除么",
  },

  detail: {
    title: "反馈详情",
    aboutApp: "APP",
    submitted: "反馈已提交，请耐心等待",
  },
};
