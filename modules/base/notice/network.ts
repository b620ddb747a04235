import { onNetworkChange } from "../phone/connection";
import type { HostEvent } from "../host/events";
import { APPStateNotice } from "./AppNotices";
import { BaseNotice } from "./BaseNotice";

/** A phone that has just woken may count as connected some seconds before a request gets through. */
const REPEAT_MS = 5000;

/** Knows when the phone may have missed something, and reaches the cloud again: then all that is open catches up. */
class Network extends BaseNotice {
  private isConnected = true;
  private isAsleep = false;
  private activeAt = -Infinity;
  /** The phone had no network, or a request has found none, and nobody has caught up since. */
  private isBehind = false;
  /** Once for each waking and each change of the network: a failure must not repeat its toast for ever. */
  private mayRepeat = true;

  constructor() {
    super();
    onNetworkChange((isConnected) => {
      this.isConnected = isConnected;
      this.isBehind ||= !isConnected;
      this.mayRepeat = true;
      this.catchUpIfDue();
    });
  }

  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_app_event") return;
    this.isAsleep = event.type === "app_didEnterBackground";
    this.mayRepeat = true;
    if (this.isAsleep) this.activeAt = -Infinity;
    // without sleep the app becomes active after each dialog of the system
    else if (Date.now() - this.activeAt >= 1000) {
      this.activeAt = Date.now();
      this.catchUp();
    }
  }

  /** A request has failed for want of a network, whatever the system says. */
  miss(): void {
    this.isBehind = true;
    if (this.mayRepeat) setTimeout(() => this.catchUpIfDue(), REPEAT_MS);
    this.mayRepeat = false;
  }

  private catchUpIfDue(): void {
    if (this.isBehind && this.isConnected && !this.isAsleep) this.catchUp();
  }

  private catchUp(): void {
    this.isBehind = !this.isConnected;
    APPStateNotice.sendCatchUp();
  }
}

export const network = new Network();
