import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { BleScanMessage } from "../../modules/base/notice/messages";
import { setTimeout } from "../timers";
import type { Device, Element } from "./Device";
import type { ScheduleRules } from "./Schedules";

/** Files of `public/pictures` for an element switched on and off. */
export interface Pictures {
  open: string;
  close: string;
}

/** A kind of device, as its maker defines it. One file per kind. */
export interface Product {
  /** What the desk and the cloud call a new one. */
  name: string;
  model: string;
  productKey: string;
  globalProductId: string;
  categoryId?: number;
  /** The bundle that shows it. */
  bundle: string;
  /**
   * How it reaches the cloud: through a gateway, by Wi-Fi, from Alibaba's platform; a lock wakes up for it. A new one whose
   * devices live in the mesh must stand wherever the simulator asks for "mesh": else they join, but can't be reached there.
   */
  netType: "mesh" | "wifi" | "cloud" | "lock";
  /** What it is to its home, where that matters: lamps are switched by the room, gateways carry other devices. */
  part?: "lamp" | "lamp group" | "gateway";
  /** Of a gateway: it knows 5 GHz too. */
  joins5G?: boolean;
  /** Sleeps to spare its battery: a person must wake it before it takes a change. */
  isLowPower?: boolean;
  /** At least one. A switchable element's id is also its on/off property. */
  elements: string[];
  /** Of a device whose elements are devices to the user: the element that stands for itself, with its name and room. */
  ownElement?: string;
  /** The identifier of its knob, which sends to one mesh group: the one that it joined last. */
  knob?: string;
  /** Which cards it has in the list of devices; else one for each element. */
  cards?: "device" | "device and elements";
  /** What a new one reports. */
  properties: ThingPropertyMap;
  /** What the cloud tells its panel besides: flags, and properties that never change. */
  record?: {
    properties?: ThingPropertyMap;
    thousandthAdjust?: boolean;
    isLightGroup?: boolean;
    singleLightGroup?: boolean;
  };
  /** Fields of that record which differ from device to device. */
  recordOf?(device: Device, element: Element): object;
  pictures: Pictures;
  /** For elements that look different from the device. */
  elementPictures?: Record<string, Pictures>;
  /** What its log says of a report, if anything. */
  describe?(reported: ThingPropertyMap): { content: string; isAlarm?: boolean } | undefined;
  /** Takes a write as a command: answers those of its values that are taken over and reported at once. */
  command?(device: Device, written: ThingPropertyMap): ThingPropertyMap;
  /** It comes out of its box, and differs from one that has long been in use. */
  onUnpack?(device: Device): void;
  /** Its power was cut, or has returned. */
  onPower?(device: Device): void;
  /** The cloud clears its configuration. */
  onClean?(device: Device): void;
  /** The user has chosen one of the uses that the cloud offers for it, or has saved without a choice. */
  takePurpose?(device: Device, purposeId: unknown): void;
  /** What a write does beyond taking over the values, at once or later through `device.report`. */
  react?(device: Device, written: ThingPropertyMap): void;
  /** What it can be asked beside its properties, by whatever transport: each takes the arguments and answers the output. */
  services?: Record<string, (device: Device, args: never) => unknown>;
  /** Where the output of a service looks different through the cloud. */
  cloudOutput?(service: string, output: unknown): unknown;
  schedules?: ScheduleRules;
  /** What a person can do to it by hand, beyond its switches and what it reports: the desk offers it. */
  levers?: { name: string; pull(device: Device): void }[];
  /** How a new one shows itself to phones, where it differs from a lamp. */
  advert?: Partial<BleScanMessage>;
}

/** The pictures of a device that looks the same at any time. */
export const still = (name: string): Pictures => ({ open: name, close: name });
export const onOff = (name: string): Pictures => ({ open: `${name}-on`, close: `${name}-off` });

const SHOW_MS = 3000;

/** An element that was asked to show itself blinks or clicks for a moment. */
export function showItself(device: Device, written: ThingPropertyMap): void {
  for (const [identifier, value] of Object.entries(written))
    if (value && identifier.startsWith("TestMode")) setTimeout(() => device.report({ [identifier]: 0 }), SHOW_MS);
}

/** With it the IoT platform tells the maker's own devices from copies. */
export const secretOf = ({ productKey }: Product) => `secret-of-${productKey}`;
