/**
 * Holds the Chinese texts of the live view and the call, all of them plain strings but progress.
 */
export const strings = {
  // The number goes in unrounded: 10 gives "正在加载中(10%)...".
  progress: (percent: number) => `正在加载中(${percent}%)...`,
  liveNetTip: "加载失败，请重新载入",
  liveNetTip1: "正在使用移动网络, 播放将可能产生额外费用",
  retry: "点击重试",
  startingTalk: "开启通话",

  // The live view
  liveVideo: "实时查看",
  record: "录像",
  snapshot: "拍照",
  talk: "通话",
  mute: "静音",
  playBack: "回放",
  quality: "清晰度",
  thumbnail: "截图",
  live_save_image: "图片已保存手机相册",
  live_save_video: "视频已保存手机相册",
  live_save_video_faile: "录制视频失败",

  // The call
  bellTitle: "智能门锁",
  bell_timeout: "未接听～",
  hangUp: "挂断",
  answer: "接听",
  openDoor: "远程开门",
  openLockTip: "您确定要远程开门么?",
  confirm: "确认",
  opened: "开锁成功",
  notSent: "发送失败",
};
