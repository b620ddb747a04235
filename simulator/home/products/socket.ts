import { onOff, type Product } from "../Product";

export const socket: Product = {
  name: "智能插座",
  model: "SK-10A",
  productKey: "a1MeshSocket",
  globalProductId: "10041",
  bundle: "qvMeshSocket",
  netType: "mesh",
  elements: ["PowerSwitch"],
  properties: { PowerSwitch: 0, IndicatorLight: 1 },
  pictures: onOff("socket"),
};
