/**
 * The wizard's wording; `steps` is in the order of `ADDADMINSTEP`.
 */
export const strings = {
  addAdmin: "添加管理员",
  steps: ["设置密码", "设置指纹", "设置人脸", "用户分享"],
  start: "开始",
  shareTip: "快去给家人分享设备吧～",
  goShare: "去分享",
};
