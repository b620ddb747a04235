import { images as scene } from "../../scene/resource/images";

export const images = {
  /** On a button that switches on and off. */
  switch: () => require("./images/switch.png"),
  /** A key without a scene. */
  setting: () => require("./images/icon_setting.png"),
  trashCan: () => require("./images/icon_trash_can.png"),
  /** A scene is run by hand. */
  sceneManualIcon: scene.manual,
};
