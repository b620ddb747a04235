import { action, computed, observable, observableRef } from "mobx";
import type { ThingPropertyMap, ThingValue } from "../../modules/base/host/types";
import { Checkout } from "./Checkout";
import { Device, type DeviceOptions } from "./Device";
import type { Feedback } from "./Feedback";
import { Firmware } from "./Firmware";
import { Home, type Role } from "./Home";
import { Inbox } from "./Inbox";
import { KeyBindings } from "./KeyBindings";
import { LocalScenes } from "./LocalScenes";
import { MeshGroups } from "./MeshGroups";
import { Newcomer } from "./Newcomer";
import { Orders } from "./Orders";
import type { Product } from "./Product";
import { Schedules } from "./Schedules";
import { Shares } from "./Shares";
import { User } from "./User";

// Stores of the program outlive a simulated phone: ids go on counting, so that nobody mistakes one for the last.
let count = 0;

/** What a user who has left every home asks for isn't there. */
export class NoHome extends Error {}

/** How far the cloud is with a firmware upgrade. */
export interface UpgradeStep {
  taskId: string;
  /** Percent. */
  step: number;
  status: string;
}

/** What the cloud sends to the phone's own notifications. A tap on it opens `bundle` with `params`. */
export interface Notice {
  title: string;
  text: string;
  bundle: string;
  params: object;
}

/** All that the user owns or shares: one model behind both transports, cloud and mesh. */
export class World {
  /** Both live in the same homes. */
  readonly accounts = [new User("小林", "13800000000"), new User("小周", "13811112222")];
  /** Who has signed in last. */
  @observableRef accessor user = this.accounts[0]!;
  readonly inbox = new Inbox(this);
  /** Newest first. */
  feedback: Feedback[] = [];
  readonly homes = observable.array<Home>([], { deep: false });
  @observable accessor currentId = "";
  readonly newcomers = observable.array<Newcomer>([], { deep: false });
  /** Passwords and the like that have come up on the way, also those that are gone again. */
  readonly secrets = new Set<string>();
  readonly shares = new Shares(this);
  readonly meshGroups = new MeshGroups();
  readonly schedules = new Schedules();
  readonly orders = new Orders();
  readonly checkout = new Checkout(this);
  readonly keyBindings = new KeyBindings(this);
  readonly firmware = new Firmware();
  readonly localScenes = new LocalScenes();
  /** The last that the cloud gave out for a lock: a person types it into the lock, by which the app then knows it. */
  @observable accessor verificationCode = "";

  /** Set by the phone, which passes on what it and the cloud hear. */
  onReport: (device: Device, properties: ThingPropertyMap) => void = () => {};
  onStatus: (device: Device) => void = () => {};
  onEvent: (device: Device, identifier: string, value: Record<string, ThingValue>) => void = () => {};
  onNotice: (notice: Notice) => void = () => {};
  onUpgrade: (device: Device, step: UpgradeStep) => void = () => {};

  @computed get home(): Home {
    const home = this.homes.find(({ id }) => id === this.currentId) ?? this.homes[0];
    if (!home) throw new NoHome("The user has no home");
    return home;
  }

  @action addHome(name: string, role: Role = 0): Home {
    const home = new Home(this, this.newId("home"), name, role);
    this.homes.push(home);
    return home;
  }

  /** The user deletes a home, or leaves that of somebody else. The first one, with which everybody begins, stays. */
  @action removeHome(home: Home): void {
    this.homes.remove(home);
    if (this.currentId === home.id) this.currentId = "";
  }

  /** A device of any home: pushes and panels don't ask which one is current. */
  device(key: string): Device | undefined {
    for (const home of this.homes) {
      const found = home.devices.find(({ iotId, deviceName }) => iotId === key || deviceName === key);
      if (found) return found;
    }
    return this.keyBindings.group(key);
  }

  /** Puts a new device near the phone, out of its box and switched on. */
  @action unpack(product: Product, options?: DeviceOptions): Newcomer {
    const device = new Device(this.home, product, this.newId(product.bundle), this.newMac(), {
      ...options,
      online: false,
    });
    // also one that will rest to spare its battery
    device.awake = true;
    product.onUnpack?.(device);
    const newcomer = new Newcomer(device);
    this.newcomers.push(newcomer);
    return newcomer;
  }

  newcomer(deviceName: string): Newcomer | undefined {
    return this.newcomers.find(({ device }) => device.deviceName === deviceName.toUpperCase());
  }

  /** The cloud takes a new device into the current home, by whatever road it was added. */
  @action bind(newcomer: Newcomer): Device {
    const { device } = newcomer;
    this.newcomers.remove(newcomer);
    device.online = true;
    if (device.product.netType === "mesh") device.gateway = this.home.gateways[0];
    device.moveTo(this.home);
    return device;
  }

  @action newVerificationCode(): string {
    return (this.verificationCode = String(100_000 + Math.floor(Math.random() * 900_000)));
  }

  newId(kind: string): string {
    return `${kind}-${++count}`;
  }

  newMac(): string {
    return (0xa4c1380000 + ++count).toString(16).toUpperCase().padStart(12, "0");
  }
}
