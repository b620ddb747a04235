export const strings = {
  startIn: "开始添加",
  startRecord: "开始录入",
  skip: "跳过",
  adding: "正在添加",
  addOk: "添加成功",
  addError: "添加失败",
  emptyName: "名称不可以为空",

  addPass: "添加密码",
  addAdminPass: "添加管理员密码",
  passName: "密码名称",
  passRule: "请输入6-12位密码",
  passTwice: "两次输入不一致，则添加失败",
  passAgain: "请再次输入密码",
  passDiffers: "两次输入的密码不一致，请重新输入",

  editPass: "修改管理员密码",
  verifyOld: "请在锁端验证旧密码",
  startVerify: "开始验证",
  newPass: "新密码",
  newPassRule: "请输入6-12位新密码",
  finish: "完成",
  startSave: "开始保存",

  addFinger: "添加指纹",
  enterFinger: "请录入指纹",
  fingerTip: "请根据语音提示将手指放在门锁把手背面的\n指纹识别区进行录入",
  sameArea: "指纹区域重复，请调整重试",
  presses: "指纹录入进度",
  hands: ["左手", "右手"],
  /** Of each hand, from left to right. */
  fingers: [
    ["左手小指", "左手无名指", "左手中指", "左手食指", "左手拇指"],
    ["右手拇指", "右手食指", "右手中指", "右手无名指", "右手小指"],
  ],

  addFace: "添加人脸",
  faceName: "人脸名称",
  enterFace: "录入人脸",
  faceTip: "摄像头需保持洁净，面部无遮挡，环境光线充足",
  faceCamera: "请站立在门锁前60厘米，注视门锁摄像头",
  faceLimit: "25秒内如果没有任何操作，设备将超时退出",
};
