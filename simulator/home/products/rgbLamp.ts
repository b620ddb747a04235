import { onOff, type Product } from "../Product";

/** A light strip with colour and white. */
export const rgbLamp: Product = {
  name: "彩光灯带",
  model: "RL-18W",
  productKey: "a1RGBLamp",
  globalProductId: "10003",
  bundle: "RGBLamp",
  netType: "mesh",
  part: "lamp",
  elements: ["PowerSwitch"],
  properties: {
    PowerSwitch: 0,
    BrightValue: 800,
    // 0 white, 1 colour
    ColorMode: 0,
    ColorTemperature: 500,
    AbsCtValue: 4200,
    // hue × 65536 + saturation × 256 + value: a warm orange
    ColorHSV: 30 * 65_536 + 80 * 256 + 100,
  },
  pictures: onOff("strip"),
};
