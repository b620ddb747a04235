import { images as key } from "../../kit/key/resource/images";
import { images as schedule } from "../../kit/schedule/resource/images";

export const images = {
  screenSetting: () => require("./images/screen_setting.png"),
  keySetting: () => require("./images/key_setting.png"),
  picSearch: () => require("./images/pic_search.png"),
  // on the drawn keys
  iconBall: () => require("./images/icon_ball.png"),
  switchEdit: () => require("./images/icon_switch_edit.png"),
  /** Switches a key; the same whether that is on or off. */
  iconSwitch: () => require("./images/icon_switch.png"),
  // the rows of one key
  addPosition: () => require("./images/icon_position.png"),
  timing: schedule.timing,
  switchBlinding: key.lampBinding,
  icon_switch_connecting: key.multiControl,
};
