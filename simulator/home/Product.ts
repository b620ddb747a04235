import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { Device } from "./Device";

/** A kind of device, as its maker defines it. One file per kind. */
export interface Product {
  /** What the desk and the cloud call a new one. */
  name: string;
  model: string;
  productKey: string;
  globalProductId: string;
  /** The bundle that shows it. */
  bundle: string;
  netType: "mesh" | "wifi" | "cloud";
  /** Its switchable elements, each the identifier of its on/off property; a device without one has one element, "". */
  elements: string[];
  /** What a new one reports. */
  properties: ThingPropertyMap;
  /** Files of `simulator/pictures` for the element switched on and off. */
  pictures: { open: string; close: string };
  /** What a write does beyond taking over the values, at once or later through `device.report`. */
  react?(device: Device, written: ThingPropertyMap): void;
}
