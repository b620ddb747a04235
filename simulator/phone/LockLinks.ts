import { observe } from "mobx";
import type { NativeResult } from "../../modules/base/host/types";
import type { Device } from "../home/Device";
import { hearOverBluetooth } from "../home/lock/commands";
import { isLock, type Lock, lockOf } from "../home/lock/Lock";
import { setTimeout } from "../timers";
import { bluetoothEvent } from "./events";
import type { Phone } from "./Phone";
import { failed, ok } from "./replies";

const LINK_MS = 600;

/** The phone's links to door locks, over which it passes messages without reading them. */
export class LockLinks {
  private readonly linked = new Set<Lock>();
  /** By MAC address in upper case. */
  private readonly attempts = new Map<string, ReturnType<typeof setTimeout>>();

  constructor(
    private readonly phone: Phone,
    private readonly near: (mac: string) => Device | undefined,
  ) {
    observe(phone.state, "bluetooth", () => phone.state.bluetooth || this.disconnect(""));
  }

  /** An attempt ends in a "connect" message, unless it is called off. */
  connect(mac: string): void {
    const name = mac.toUpperCase();
    const finish = () => {
      this.attempts.delete(name);
      const device = this.near(mac);
      const lock = device && isLock(device) ? lockOf(device) : undefined;
      if (lock && !this.linked.has(lock)) this.link(lock);
      this.raise(mac, { type: "connect", code: lock ? 200 : 100 });
    };
    if (!this.attempts.has(name)) this.attempts.set(name, setTimeout(finish, LINK_MS));
  }

  private link(lock: Lock): void {
    const { deviceName } = lock.device;
    this.linked.add(lock);
    lock.takeLink({
      receive: (result) => this.raise(deviceName, { type: "properties", code: 200, result }),
      end: () => {
        this.linked.delete(lock);
        this.phone.later(() => this.raise(deviceName, { type: "disconnect" }));
      },
    });
  }

  /** All of them, when no address is given. */
  disconnect(mac: string): void {
    const isMeant = (name: string) => mac === "" || name === mac.toUpperCase();
    for (const lock of this.linked) if (isMeant(lock.device.deviceName)) lock.dropLink();
    for (const [name, timer] of this.attempts) if (isMeant(name) && this.attempts.delete(name)) clearTimeout(timer);
  }

  send(mac: string, message: Record<string, unknown>): NativeResult {
    const lock = [...this.linked].find(({ device }) => device.deviceName === mac.toUpperCase());
    if (!lock) return failed();
    for (const [identifier, payload] of Object.entries(message)) hearOverBluetooth(lock, identifier, payload);
    return ok();
  }

  /** The host writes addresses in lower case, the cloud in upper. */
  private raise(mac: string, message: object): void {
    this.phone.raise(bluetoothEvent({ mac: mac.toLowerCase(), ...message }));
  }
}
