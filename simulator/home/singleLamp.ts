import type { Product } from "./Product";

/** A white lamp between warm and cold. */
export const singleLamp: Product = {
  name: "筒灯",
  model: "SL-7W",
  productKey: "a1SingleLamp",
  globalProductId: "10001",
  bundle: "SingleLamp",
  netType: "mesh",
  elements: ["PowerSwitch"],
  properties: { PowerSwitch: 0, BrightValue: 600, ColorTemperature: 500 },
  pictures: { open: "downlight-on", close: "downlight-off" },
};
