/*
 * Defines two lamps with both colour and white, which differ in their white range and in how
 * finely brightness is set.
 */
import { hsvTo16StringToInt } from "../../../modules/kit/light/hsv";
import { onOff, type Product } from "../Product";
import { lamp } from "./lamp";

const light = {
  BrightValue: 800,
  // 0 white, 1 colour
  ColorMode: 0,
  ColorTemperature: 500,
  AbsCtValue: 4200,
  ColorHSV: hsvTo16StringToInt({ h: 30, s: 80, v: 100 }),
};

/** A light strip with colour and white. */
export const rgbLamp: Product = {
  ...lamp({ lower: 2700, upper: 5700 }, light),
  name: "彩光灯带",
  model: "RL-18W",
  productKey: "a1RGBLamp",
  globalProductId: "10003",
  bundle: "RGBLamp",
  pictures: onOff("strip"),
};

/** For galleries: its brightness is set in thousandths. */
const fine = lamp({ lower: 3000, upper: 6000 }, { ...light, AbsCtValue: 4500 });
/**
 * The order of the spreads matters: `fine` replaces the properties, record and reactions of the
 * first lamp, so that its own white range applies, while bundle and pictures stay.
 */
export const fineRgbLamp: Product = {
  ...rgbLamp,
  ...fine,
  record: { ...fine.record, thousandthAdjust: true },
  name: "彩光洗墙灯",
  model: "RL-36W",
  productKey: "a1FineRGBLamp",
  globalProductId: "10004",
};
