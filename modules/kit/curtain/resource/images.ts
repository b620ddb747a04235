/*
 * Names the bundled pictures of the curtain pages. The entries written here are functions around a
 * literal `require`: the bundler finds the file by that fixed path, while the picture is only
 * looked up when a caller asks for it. `iconTiming` is taken over from the schedule module.
 */
import { images as schedule } from "../../schedule/resource/images";

export const images = {
  curtainBg: () => require("./images/curtain_bg.png"),
  curtainTop: () => require("./images/curtain_top.png"),
  curtainLeaf: () => require("./images/curtain_leaf.png"),
  curtainLeft: () => require("./images/curtain_left.png"),
  curtainRight: () => require("./images/curtain_right.png"),
  curtainWhole: () => require("./images/curtain_whole.png"),
  curtainOpen: () => require("./images/curtain_open.png"),
  curtainPause: () => require("./images/curtain_pause.png"),
  curtainClose: () => require("./images/curtain_close.png"),
  curtainNoTiming: () => require("./images/no_timing.png"),
  iconCurtainOpen: () => require("./images/icon_curtain_open.png"),
  iconTiming: schedule.timing,
  iconCount: () => require("./images/icon_counting.png"),
  iconReduce: () => require("./images/icon_reduce.png"),
  iconAdd: () => require("./images/icon_add.png"),
};
