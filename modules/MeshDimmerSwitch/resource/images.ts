export const images = {
  /** Above the middle of the ruler. */
  sliderMark: () => require("./images/slider_mark.png"),
  /** At its two ends. */
  sliderReduce: () => require("./images/slider_reduce.png"),
  sliderAdd: () => require("./images/slider_add.png"),
};
