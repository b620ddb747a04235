import { type Product, still } from "../Product";

/** Scene keys, and a knob that dims the lamps bound to it. */
export const dimmer: Product = {
  name: "旋钮开关",
  model: "DS-K1",
  productKey: "a1DimmerSwitch",
  globalProductId: "10032",
  bundle: "MeshDimmerSwitch",
  netType: "mesh",
  elements: ["SceneSwitch"],
  properties: { IndicatorLight: 1 },
  pictures: still("dimmer-on"),
};
