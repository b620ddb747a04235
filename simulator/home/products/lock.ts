import { type Product, still } from "../Product";

/** A door lock with a peephole camera. */
export const lock: Product = {
  name: "智能门锁",
  model: "DL-C1",
  productKey: "a1DoorLock",
  globalProductId: "148",
  bundle: "qvDozeZidu",
  netType: "lock",
  isLowPower: true,
  elements: ["LockState"],
  properties: { LockState: 1, BatteryReport: 76, LowPowerState: 1 },
  pictures: still("lock"),
  advert: { isSetNet: 1 },
};
