import { onOff, type Product } from "../Product";

/** A controller of track lights in three loops. Suffix 1 is the whole, loop n has suffix n + 1. */
export const trackLight: Product = {
  name: "磁吸轨道灯",
  model: "TL-48V",
  productKey: "a1TrackLight",
  globalProductId: "181",
  bundle: "QvKelvo",
  netType: "mesh",
  part: "lamp",
  elements: ["PowerSwitch_1"],
  properties: Object.fromEntries(
    [1, 2, 3, 4].flatMap((suffix) => [
      [`PowerSwitch_${suffix}`, 1],
      [`TestMode_${suffix}`, 0],
      [`BrightValue_${suffix}`, 700],
      [`ColorTemperature_${suffix}`, 400],
    ]),
  ),
  pictures: onOff("track"),
};
