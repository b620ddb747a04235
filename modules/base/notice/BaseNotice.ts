import { type HostEvent, listenToHost } from "../host/events";
import { HOST_EVENT_CHANNEL } from "../host/types";
import { logUncaught } from "../util/uncaught";
import type { NoticeCallbacks, Registrant } from "./registrant";

/**
 * A hub: one for each family of host events, alive as long as the program. It passes an event on to the registered
 * stores that want it and follow that device, and does nothing else.
 */
export class BaseNotice {
  readonly moduleName = "QVEventEmitter";
  readonly eventName = HOST_EVENT_CHANNEL;
  /** In order of registration; who joins during a dispatch still gets the event, who leaves before its turn doesn't. */
  readonly stores = new Set<Registrant>();

  protected readonly subscription = listenToHost((event) => {
    try {
      this.eventCallback(event);
    } catch (error) {
      logUncaught(error);
    }
  });

  /** Override to take the hub's own family; every hub sees every event. */
  eventCallback(_event: HostEvent): void {}

  getModuleName(): string {
    return this.moduleName;
  }

  getEventName(): string {
    return this.eventName;
  }

  addStoreNotice(store: Registrant): void {
    this.stores.add(store);
  }

  removeStoreNotice(store: Registrant): void {
    this.stores.delete(store);
  }

  /** A store that fails ends the dispatch: those after it miss this event. */
  protected dispatch<K extends keyof NoticeCallbacks>(
    callback: K,
    message: Parameters<NoticeCallbacks[K]>[0],
    wants: (store: Registrant) => boolean = () => true,
  ): void {
    for (const store of this.stores) {
      if (store[callback] && wants(store)) (store[callback] as (message: unknown) => void)(message);
    }
  }
}
