import { images as base } from "../../base/resource/images";

export const images = {
  ...base,
  /** No messages, no feedback. */
  listEmptyImage: () => require("./image/bg_default_message.png"),
  /** In a title bar: leads to the records of earlier times. */
  downMore: () => require("./image/down_more.png"),
  /** A scene that has failed. */
  iconFail: () => require("./image/icon_fail.png"),
  /** The account is about to be deleted. */
  iconMineExit: () => require("./image/icon_mine_exit.png"),
  /** The phone looks for devices. */
  scanning: () => require("./image/scanning.png"),

  // feedback
  appLogo: () => require("./image/icon_logo_app.png"),
  updateLog: () => require("./image/icon_upload_log.png"),
  addFeedbackImgIcon: () => require("./image/icon_image_add.png"),
  feedbackDeleteIcon: () => require("./image/feedback_delete.png"),
};
