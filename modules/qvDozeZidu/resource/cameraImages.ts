/**
 * Holds the camera theme's pictures as functions, so an image is required only when its entry is
 * called, not when this object is loaded. Whoever shows a picture has to call the entry to get the
 * source. The paths are written out one by one because the React Native bundler resolves `require`
 * at build time and needs a literal string; a path put together from the key would not be found.
 */
export const cameraImages = {
  // the bar of the live view
  icon_tabbar_video: () => require("./camera/icon_tabbar_video.png"),
  icon_tabbar_video_active: () => require("./camera/icon_tabbar_video_active.png"),
  icon_tabbar_take: () => require("./camera/icon_tabbar_take.png"),
  icon_tabbar_speak: () => require("./camera/icon_tabbar_speak.png"),
  icon_tabbar_playback: () => require("./camera/icon_tabbar_playback.png"),
  icon_volume: () => require("./camera/icon_volume.png"),
  icon_volume_mute: () => require("./camera/icon_volume_mute.png"),
  // the call
  answer: () => require("./camera/answer.png"),
  hangUp: () => require("./camera/hang_up.png"),
  openDoor: () => require("./camera/open_door.png"),
  // Key and file name differ here, as they do for several others, so search by key for uses and by
  // path for the file.
  door_weijieting_icon: () => require("./camera/missed_call.png"),
  // events
  item_bell_icon: () => require("./camera/item_bell_icon.png"),
  item_people_icon: () => require("./camera/item_people_icon.png"),
  openlock: () => require("./camera/openlock.png"),
  wrongOpen: () => require("./camera/wrong_open.png"),
  icon_calendar: () => require("./camera/icon_calendar.png"),
  // the window of a clip
  play_icon: () => require("./camera/play_icon.png"),
  stopVideo: () => require("./camera/stop_video.png"),
  closeVideo: () => require("./camera/close_video.png"),
  resizeVideo: () => require("./camera/resize_video.png"),
  smallVideo: () => require("./camera/small_video.png"),
  icon_mute: () => require("./camera/icon_mute.png"),
  icon_not_mute: () => require("./camera/icon_not_mute.png"),
  item_download_icon: () => require("./camera/item_download_icon.png"),
  loading: () => require("./camera/loading.png"),
  // storage
  /** Leads to the orders. */
  sdCard: () => require("./camera/sd_card.png"),
  smartDetection: () => require("./camera/smart_detection.png"),
  cloudStorage: () => require("./camera/cloud_storage.png"),
  infiniteStorage: () => require("./camera/infinite_storage.png"),
};
