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
  schedules: { hasOneKindAtATime: true },
  pictures: onOff("socket"),
};

/** Joins the Wi-Fi by the QR code on the phone's screen, and lives on Alibaba's platform. */
export const cloudSocket: Product = {
  ...socket,
  name: "Wi-Fi插座",
  model: "SK-16W",
  productKey: "a1CloudSocket",
  globalProductId: "10042",
  netType: "cloud",
};
