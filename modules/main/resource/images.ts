/*
 * Adds the pictures of the main bundle to the shared ones, under names that the pages use. Each
 * entry is a function, so a picture is required when it is first asked for and not when this
 * module loads. An entry here replaces a shared one of the same name.
 */
import { images as base } from "../../base/resource/images";

export const images = {
  ...base,
  // the tab bar
  homeSelect: () => require("./images/home_select.png"),
  // The path has to be a literal string in each line: Metro collects the pictures while bundling
  // and can't follow a path put together at run time.
  homeUnSelect: () => require("./images/home_unselect.png"),
  deviceSelect: () => require("./images/device_select.png"),
  deviceUnSelect: () => require("./images/device_unselect.png"),
  sceneSelect: () => require("./images/scene_select.png"),
  sceneUnselect: () => require("./images/scene_unselect.png"),
  mineSelect: () => require("./images/mine_select.png"),
  mineUnSelect: () => require("./images/mine_unselect.png"),
  // entries of the Mine tab
  iconMineAnswer: () => require("./images/icon_mine_answer.png"),
  // The entries of the Mine tab store these functions without calling them; the page calls them as
  // it draws.
  iconMineDevicemanage: () => require("./images/icon_mine_devicemanage.png"),
  iconMineFamilymanage: () => require("./images/icon_mine_familymanage.png"),
  iconMineFeedback: () => require("./images/icon_mine_feedback.png"),
  iconMineSetting: () => require("./images/icon_mine_setting.png"),
  iconMineUpgrade: () => require("./images/icon_mine_upgrade.png"),
  bookOrder: () => require("./images/book_order.png"),
  supportPhone: () => require("./images/support_phone.png"),
  // headers
  triangleDownIcon: () => require("./images/triangle_down.png"),
  messageIcon: () => require("./images/message.png"),
  /** With the dot of a new message. */
  messageIconWithPoint: () => require("./images/message_point.png"),
  addBoldIcon: () => require("./images/add_bold.png"),
  // cards
  homeNoData: () => require("./images/no_scenes.png"),
  // Stands in the lighting section of the scene page while that list is empty, as noAutomations
  // does for the automations.
  noLighting: () => require("./images/no_lighting.png"),
  noLamps: () => require("./images/no_lamps.png"),
  noAutomations: () => require("./images/no_automations.png"),
  homeIntoIcon: () => require("./images/home_into.png"),
  homeIntoIconGray: () => require("./images/home_into_gray.png"),
  iconNext: () => require("./images/next.png"),
  iconHomeIlluminationUp: base.grayUpArrow,
  iconHomeIlluminationDown: base.grayDownArrow,
  // Up and down are the shared grey arrows, passed on as functions; only this direction has a
  // picture of its own.
  iconHomeIlluminationRight: () => require("./images/illumination_right.png"),
  autoSceneConnectIcon: () => require("./images/auto_scene_connect.png"),
  /** Opens the device's panel. */
  moreActionIcon: () => require("./images/more_action.png"),
  /** The hand of the first-use guide; it points up. */
  touchSuccessIcon: () => require("./images/touch_success.png"),
  /** The way to the light shop; texts stand at its left. */
  lightBoxBg: () => require("./images/light_box_bg.png"),
};
