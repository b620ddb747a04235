import { DeviceEventEmitter } from "react-native";

export interface SystemListener<T> {
  onSystemEvent?(payload: T): void;
}

/**
 * A bus for events that begin inside the program. All bundles share one runtime, so a raise reaches listeners of every
 * bundle, at once: they have run when `emitEvent` returns, and a listener that fails makes `emitEvent` fail.
 */
export class BaseRNNotice<T = unknown> {
  readonly stores = new Set<SystemListener<T>>();
  protected readonly subscription;

  /** On Android the host's events run over the same emitter, so never name a bus like its channel. */
  constructor(readonly eventName: string) {
    this.subscription = DeviceEventEmitter.addListener(eventName, (payload: T) => {
      this.eventCallback(payload);
      this.handler(payload);
    });
  }

  /** Override to act before the listeners do. */
  eventCallback(_payload: T): void {}

  emitEvent(payload: T): void {
    DeviceEventEmitter.emit(this.eventName, payload);
  }

  getEventName(): string {
    return this.eventName;
  }

  handler(payload: T): void {
    for (const listener of this.stores) listener.onSystemEvent?.(payload);
  }

  addStoreListener(listener: SystemListener<T>): void {
    this.stores.add(listener);
  }

  removeStoreListener(listener: SystemListener<T>): void {
    this.stores.delete(listener);
  }
}
