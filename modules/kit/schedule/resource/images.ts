export const images = {
  /** The row that leads to a device's timers. */
  timing: () => require("./images/timing.png"),
};
