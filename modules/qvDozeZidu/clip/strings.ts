/**
 * Holds the texts of the clip window, its progress bar and the saving of clips.
 */
export const strings = {
  loadFailed: "加载失败",
  fetching: "正在获取",
  fetchFailed: "获取失败",
  downloading: "正在下载",

  // for screen readers
  close: "关闭",
  mute: "静音",
  unmute: "取消静音",
  download: "下载",
  enlarge: "放大",
  shrink: "缩小",
  play: "播放",
  pause: "暂停",
  track: "播放进度",
  picture: "抓拍图片",
};
