import { onOff, type Product } from "../Product";

/** A white lamp between warm and cold. */
export const singleLamp: Product = {
  name: "筒灯",
  model: "SL-7W",
  productKey: "a1SingleLamp",
  globalProductId: "10001",
  bundle: "SingleLamp",
  netType: "mesh",
  part: "lamp",
  elements: ["PowerSwitch"],
  properties: { PowerSwitch: 0, BrightValue: 600, ColorTemperature: 500 },
  pictures: onOff("downlight"),
};

export const pendant: Product = {
  ...singleLamp,
  name: "吊灯",
  model: "PL-24W",
  productKey: "a1PendantLamp",
  globalProductId: "10002",
  pictures: onOff("pendant"),
};
