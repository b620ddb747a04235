import { onOff, type Product, still } from "../Product";

const motor: Pick<Product, "netType" | "elements" | "properties"> = {
  netType: "mesh",
  elements: ["CurtainPosition"],
  // opening in percent; its ends are known
  properties: { CurtainPosition: 0, CurtainTripStatus: 1, CurtainPull: 1, IndicatorLight: 1 },
};

export const curtain: Product = {
  ...motor,
  name: "窗帘电机",
  model: "CM-20",
  productKey: "a1CurtainMesh",
  globalProductId: "10051",
  bundle: "qvCurtainMesh",
  pictures: onOff("curtain"),
};

/** Its vanes turn, too. */
export const sheerCurtain: Product = {
  ...motor,
  name: "梦幻帘",
  model: "CM-30F",
  productKey: "a1FantasyCurtain",
  globalProductId: "10052",
  bundle: "FantasyCurtain",
  // degrees, and 1 to 3
  properties: { ...motor.properties, FlipAngle: 90, MoveSpeed: 2 },
  pictures: onOff("sheer"),
};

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
