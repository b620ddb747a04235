/** The product id that stands for every fast-bind product. */
export const EVERY_PRODUCT = "32769";

/**
 * Fast bind: the host's own road for finding and adding devices. Everything is answered by events
 * "LANBLE_WLINK_MESSAGE" of the family "qv_wlink_event". Devices are named by their MAC without colons.
 */
export interface WLinkHost {
  /** With `exploreProductId`: a message of type "scan" follows for every device found, until `stopExplore` and `unSubscribe`. */
  subscribeDiscover(first: string, second: string): void;
  unSubscribe(first: string, second: string): void;
  exploreProductId(productId: string, first: number, second: number): void;
  stopExplore(): void;
  /** "addFlow", "addDevice" and "bindCloud" follow for each device: this road binds in the cloud by itself. */
  addDevices(deviceNames: string[]): void;
  /** An empty list stops every adding. */
  cancelAddDevices(deviceNames: string[]): void;
}

/** What the host offers besides and no page has asked for so far. */
export interface SpareWLinkHost {
  exploreDevice(device: string, first: number, second: number): void;
  resolveDevice(device: string, first: number, second: number): void;
  resolveProductId(productId: unknown, second: unknown, third: unknown, fourth: number, fifth: number): void;
}
