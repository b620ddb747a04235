export const images = {
  /** Opens the choice of a Wi-Fi. */
  arrowDownLight: () => require("./images/arrow_down_light.png"),
  // a password, shown and masked
  openEye: () => require("./images/open_eye.png"),
  closeEye: () => require("./images/close_eye.png"),
};
