import type { HostEvent } from "../../base/host/events";
import type { LockBleReply } from "../../base/host/messages";
import { BaseNotice } from "../../base/notice/BaseNotice";
import { QV_BLUETOOTH_EVENT } from "../constant/link";
import { log } from "./log";

export type { LockBleReply };

type Listener = (message: LockBleReply) => void;

/** The one listener to what locks say over Bluetooth. */
class LockMessages extends BaseNotice {
  readonly listeners = new Set<Listener>();

  override eventCallback({ event, type, message }: HostEvent): void {
    const isMeant = event === QV_BLUETOOTH_EVENT.listen_type && type === QV_BLUETOOTH_EVENT.message;
    if (!isMeant || !message || this.listeners.size === 0) return;
    log("连接过程发来的通知==>", message);
    // who begins to listen meanwhile waits for the next message
    for (const listener of Array.from(this.listeners))
      if (this.listeners.has(listener)) listener(message as LockBleReply);
  }
}

const { listeners } = new LockMessages();

/** Hears the messages of every lock: compare `mac` with `sameMac`. Answers the function that ends it. */
export function onLockMessage(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
