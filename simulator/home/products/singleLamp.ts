/*
 * Defines two white lamps on the common lamp base.
 */
import { onOff, type Product } from "../Product";
import { lamp } from "./lamp";

/** A white lamp between warm and cold. */
export const singleLamp: Product = {
  ...lamp({ lower: 3000, upper: 5700 }, { BrightValue: 600, ColorTemperature: 500 }),
  name: "筒灯",
  model: "SL-7W",
  productKey: "a1SingleLamp",
  globalProductId: "10001",
  bundle: "SingleLamp",
  pictures: onOff("downlight"),
};

/**
 * Differs in name, ids and pictures; range, initial light and reactions are those of the lamp
 * above.
 */
export const pendant: Product = {
  ...singleLamp,
  name: "吊灯",
  model: "PL-24W",
  productKey: "a1PendantLamp",
  globalProductId: "10002",
  pictures: onOff("pendant"),
};
