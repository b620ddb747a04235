export const images = {
  /** A scene is run by hand. */
  manual: () => require("./images/manual.png"),
};
