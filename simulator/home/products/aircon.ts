import { onOff, type Product, still } from "../Product";

/** Elements of the gateway, and what stands behind them. */
const units = {
  PowerSwitch_1: onOff("air-conditioner"),
  PowerSwitch_2: onOff("air-conditioner"),
  PowerSwitch_3: onOff("fresh-air"),
  PowerSwitch_4: onOff("floor-heating"),
};

/** A gateway for the indoor units of a central air conditioner: each is an element, its properties carry its number. */
export const aircon: Product = {
  name: "空调网关",
  model: "AC-G1",
  productKey: "a1AirGateway",
  globalProductId: "190",
  bundle: "airCondition",
  netType: "mesh",
  cards: "device and elements",
  elements: Object.keys(units),
  properties: Object.fromEntries(
    [1, 2, 3, 4].flatMap((unit) => [
      [`PowerSwitch_${unit}`, 0],
      [`Temperature_${unit}`, 26],
      // cooling
      [`DeviceMode_${unit}`, 1],
      // by itself
      [`DeviceWindSpeed_${unit}`, 0],
    ]),
  ),
  services: {
    // air conditioners first, then fresh air, then floor heating
    DeviceTopoInfo: () => ({
      AirCondSubNumber: 2,
      FreshAirSubNumber: 1,
      AllSubElementID: Object.keys(units).map((_, i) => ({ id: i + 1 })),
    }),
  },
  pictures: still("air-gateway"),
  elementPictures: units,
};
