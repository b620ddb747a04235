import { images as baseImages } from "../../base/resource/images";

export { colors } from "../../base/resource/colors";
export { dimens, scale, scaleHeight } from "../../base/resource/dimens";
export { strings } from "./strings";

/** The pictures of the home page and the settings. The other themes keep their own. */
export const images = {
  ...baseImages,
  // the entries of the home page
  realVideo: () => require("./images/real_video.png"),
  lockRecord: () => require("./images/lock_record.png"),
  sharePass: () => require("./images/share_pass.png"),
  userManage: () => require("./images/user_manage.png"),
  cloud: () => require("./images/cloud.png"),
  // the lock's state, and the disc behind it
  icon_battery: () => require("./images/icon_battery.png"),
  lock: () => require("./images/lock.png"),
  lock_on: () => require("./images/lock_on.png"),
  pic_bg_green: () => require("./images/pic_bg_green.png"),
  pic_bg_yellow: () => require("./images/pic_bg_yellow.png"),
  // the offer of free storage
  pic_bg: () => require("./images/pic_bg.png"),
  lineClose: () => require("./images/line_close.png"),
  /** Marks a share that can be cancelled. */
  red_delete_icon: baseImages.minusCircleIcon,
};
