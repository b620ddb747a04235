/*
 * Logs each call, hands its arguments to the host module `Qvwlink` and returns whatever the host
 * answers. The class keeps no state and catches nothing, so an error from the host reaches the
 * caller.
 */
import { hostModule } from "../host/modules";
import { EVERY_PRODUCT } from "../host/wlink";
import { System } from "../util/System";

/**
 * Lists are written as JSON because `join` would blur them: `["A1","A2"]` keeps its bounds, and an
 * empty list shows as `[]` instead of vanishing.
 */
function log(operation: string, ...args: unknown[]) {
  const texts = args.map((arg) => (Array.isArray(arg) ? JSON.stringify(arg) : arg));
  System.SystemPrintf("WLinkPlugin", operation, texts.join(" "));
}

/** Fast bind: the host's own road for finding and adding devices. What comes of it, `WLinkNotice` delivers. */
export class WLinkPlugin {
  static subscribeDiscover(first = "", second = "") {
    log("subscribeDiscover", first, second);
    return hostModule("Qvwlink").subscribeDiscover(first, second);
  }

  /**
   * A bare call passes the same two empty strings as a bare `subscribeDiscover`.
   */
  static unSubscribe(first = "", second = "") {
    log("unSubscribe", first, second);
    return hostModule("Qvwlink").unSubscribe(first, second);
  }

  static addDevices(deviceNames: string[] = []) {
    log("addDevices", deviceNames);
    return hostModule("Qvwlink").addDevices(deviceNames);
  }

  /** Without names, stops every adding. */
  static cancelAddDevices(deviceNames: string[] = []) {
    log("cancelAddDevices", deviceNames);
    return hostModule("Qvwlink").cancelAddDevices(deviceNames);
  }

  static exploreDevice(device: string, first = 3, second = 9) {
    log("exploreDevice", device, first, second);
    return hostModule("Qvwlink").exploreDevice(device, first, second);
  }

  static exploreProductId(productId: string, first = 3, second = 9) {
    log("exploreProductId", productId, first, second);
    return hostModule("Qvwlink").exploreProductId(productId, first, second);
  }

  /**
   * Searches for no particular product: it uses the host's operation for one product id, with
   * `EVERY_PRODUCT` in its place. The log still names `exploreAllDevice`, though the host sees
   * `exploreProductId`.
   */
  static exploreAllDevice(first = 3, second = 9) {
    log("exploreAllDevice", first, second);
    return hostModule("Qvwlink").exploreProductId(EVERY_PRODUCT, first, second);
  }

  static stopExplore() {
    log("stopExplore");
    return hostModule("Qvwlink").stopExplore();
  }

  static resolveDevice(device: string, first = 0, second = 0) {
    log("resolveDevice", device, first, second);
    return hostModule("Qvwlink").resolveDevice(device, first, second);
  }

  /**
   * The first three arguments go to the host unconverted, so the caller must pass them in the form
   * the host takes.
   */
  static resolveProductId(productId: unknown, second: unknown, third: unknown, fourth = 0, fifth = 0) {
    log("resolveProductId", productId, second, third, fourth, fifth);
    return hostModule("Qvwlink").resolveProductId(productId, second, third, fourth, fifth);
  }
}
