import type { Id } from "../base/cloud/records";
import type { BindResult, NetType } from "./constant";

/** How a product is added. */
export interface ProductNetModel {
  netType: NetType;
  /** The address of the picture that shows how to reset the device. */
  image?: string;
  /** A list of lines, as JSON text; the first is the headline. */
  messages?: string;
  steps?: { stepName?: string; messages?: string; image?: string }[];
}

/** A product as the cloud's catalogue has it. */
export interface CatalogueProduct {
  globalProductId: Id;
  name: string;
  /** The address of its picture. */
  image?: string;
  /** Only the first counts; without any, the product can't be added. */
  netModels?: ProductNetModel[] | null;
  /** What to tell the user, by the keys of `BINDING_STATUS_TEXT`: each a list of lines, as JSON text. */
  tips?: Record<string, string> | null;
  /** The same product under further ids. */
  keys?: Pick<CatalogueProduct, "globalProductId" | "productKey" | "productSecret">[] | null;
  /** By these the IoT platform knows it. */
  productKey?: string;
  productSecret?: string;
  /** `search` 1: it can be made to show itself. */
  supportProperty?: { search?: number };
}

/** A product that stands near the phone and waits to be added, with what its adding brought so far. */
export interface ScannedDevice extends CatalogueProduct {
  pid: string;
  /** Its MAC without colons. */
  devicename: string;
  /** dBm */
  rssi: number;
  /** Fast bind can add it. */
  isBlink: boolean;
  bindResult?: BindResult;
  iotId?: string;
  /** The name that the user gave it, and the name of its room. */
  userInputName?: string;
  roomName?: string;
}

/** What a road begins with: a found device, or a product of which the phone looks for one. */
export type NewDevice = CatalogueProduct & Partial<ScannedDevice>;

/** The lines in a text of the catalogue; none in a text that holds something else. */
export function linesOf(text: string | undefined): string[] {
  try {
    const lines: unknown = JSON.parse(text ?? "");
    return Array.isArray(lines) ? lines.filter((line) => typeof line === "string") : [];
  } catch {
    return [];
  }
}
