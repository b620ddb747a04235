import { type Product, still } from "../Product";

/** Keys on the wall for curtain motors. */
export const curtainPanel: Product = {
  name: "窗帘面板",
  model: "CP-2K",
  productKey: "a1CurtainPanel",
  globalProductId: "10053",
  bundle: "curtainPanel",
  netType: "mesh",
  elements: ["CurtainKey_1"],
  properties: { IndicatorLight: 1 },
  pictures: still("curtain-panel"),
};
