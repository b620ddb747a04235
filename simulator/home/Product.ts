import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { BleScanMessage } from "../../modules/base/notice/messages";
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
  /** What it can be asked beside its properties, by whatever road: each takes the arguments and answers the output. */
  services?: Record<string, (device: Device, args: never) => unknown>;
  /** How a new one shows itself to phones, where it differs from a lamp. */
  advert?: Partial<BleScanMessage>;
}
