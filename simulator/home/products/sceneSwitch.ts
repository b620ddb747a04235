import { type Product, still } from "../Product";

/** Keys that run scenes; it lives on a battery and sleeps. */
export const sceneSwitch: Product = {
  name: "情景开关",
  model: "SS-4K",
  productKey: "a1SceneSwitch",
  globalProductId: "10031",
  bundle: "MeshSceneSwitch",
  netType: "mesh",
  isLowPower: true,
  elements: ["SceneSwitch"],
  properties: { IndicatorLight: 1, BatteryPercent: 82 },
  pictures: still("scene-switch"),
};
