/*
 * Turns four families of host events into callbacks on registered stores. Each hub gets every host
 * event through the subscription that `BaseNotice` makes, drops foreign families, logs its own and
 * picks a send method by the event's type. The send methods dispatch without a filter, so each
 * store that has the callback is called. What a hub throws ends up in the `try` of that
 * subscription and is logged there.
 */
import { isPlainObject } from "es-toolkit/predicate/isPlainObject";
import type { HostEvent } from "../host/events";
import type { NativeEvent } from "../host/types";
import { System } from "../util/System";
import { BaseNotice } from "./BaseNotice";
import type { AppStateMessage, BundleMessage, CloudPushRoute, FyProvisionEvent } from "./messages";

/** Bundles that the host shows or hides. */
class BundleNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_bundle_event") return;
    System.SystemPrintf("BundleNotice", "===============BundleNotice===========", event);
    if (event.type === "bundle_didappear") this.sendBundleOpen(messageOf(event));
    else if (event.type === "bundle_diddisappear") this.sendBundleClose(messageOf(event));
  }

  sendBundleOpen(message: BundleMessage): void {
    this.dispatch("onBundleOpen", message);
  }

  sendBundleClose(message: BundleMessage): void {
    this.dispatch("onBundleClose", message);
  }
}

/** The app comes to the foreground or leaves it. */
class APPStateNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_app_event") return;
    System.SystemPrintf("APPStateNotice", "===============APPStateNotice===========", event);
    if (event.type === "app_didBecomeActive") this.sendAppActive(messageOf(event));
    else if (event.type === "app_didEnterBackground") this.sendAppBackground(messageOf(event));
  }

  sendAppActive(message: AppStateMessage): void {
    this.dispatch("onAppActive", message);
  }

  sendAppBackground(message: AppStateMessage): void {
    this.dispatch("onAppBackground", message);
  }

  /** `network.ts` says when. */
  sendCatchUp(): void {
    // Starts from a call inside the program, not from a host event, and carries no message.
    this.dispatch("onCatchUp", undefined);
  }
}

/** Steps of adding a device through the cloud IoT platform. */
class FyNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_feiyan_event") return;
    System.SystemPrintf("FyNotice", "============== FY RESULT===========", event);
    switch (event.type) {
      case "qvProvisionCheck":
      case "qvProvisionPrepare":
      case "qvProvisioning":
        // The whole event goes on, not just its message, so a store can tell the steps apart by
        // `type`. An empty message is no obstacle for these three.
        return this.sendFyBindStatus(event);
      // only these two say something in their message
      case "qvProvisionQR":
      case "qvProvisionedResult":
        // Without a message these two are dropped silently, whereas `messageOf` would throw.
        if (event.message) this.sendFyBindStatus(event);
    }
  }

  sendFyBindStatus(event: FyProvisionEvent): void {
    this.dispatch("onFyBindStatus", event);
  }
}

/** A tapped cloud push that names a page to open. */
class CloudPushNoticeHub extends BaseNotice {
  override eventCallback(event: HostEvent): void {
    if (event.event !== "CLOUD_PUSH_EVENT") return;
    System.SystemPrintf("CloudPushNotice", "===============CloudPushNotice===========", event);
    if (event.type !== "CLOUD_PUSH_EVENT") return;
    // `JSON.parse` throws on malformed text. Text such as `[1]` or `null` parses, yet is refused
    // by the next line, so stores get only records. The fields inside are not checked.
    const route: unknown = JSON.parse(messageOf(event));
    if (!isPlainObject(route)) throw new Error("A cloud push that is no record");
    this.sendCloudPushMesh(route as CloudPushRoute);
  }

  sendCloudPushMesh(route: CloudPushRoute): void {
    this.dispatch("onCloudPushMesh", route);
  }
}

/** An event without its message reaches nobody, and is logged as the fault that it is. */
function messageOf<T>(event: NativeEvent<T>): T {
  // Any falsy message counts as absent, an empty string included.
  if (!event.message) throw new Error(`${event.event} ${event.type} without a message`);
  return event.message;
}

/**
 * Creating a hub subscribes it to the host, so loading this module is enough to start all four.
 * Stores must register with these instances, as each hub keeps its own set.
 */
export const BundleNotice = new BundleNoticeHub();
export const APPStateNotice = new APPStateNoticeHub();
export const FyNotice = new FyNoticeHub();
export const CloudPushNotice = new CloudPushNoticeHub();
