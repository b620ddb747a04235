import { action, observable } from "mobx";
import { Device, type DeviceOptions } from "./Device";
import type { Product } from "./Product";
import type { World } from "./World";

export interface Room {
  id: string;
  name: string;
}

/** What the user is in a home. */
export type Role = 0 | 1 | 2;

/** One of the user's homes: its rooms and what stands in them. */
export class Home {
  @observable accessor name: string;
  @observable accessor role: Role = 0;
  readonly rooms = observable.array<Room>([], { deep: false });
  readonly devices = observable.array<Device>([], { deep: false });

  constructor(
    readonly world: World,
    readonly id: string,
    name: string,
  ) {
    this.name = name;
  }

  /** By name or id; a name that is new makes a room. Without either, the first room. */
  @action room(nameOrId?: string): Room {
    const found = nameOrId ? this.rooms.find(({ id, name }) => id === nameOrId || name === nameOrId) : this.rooms[0];
    if (found) return found;
    const room = { id: this.world.newId("room"), name: nameOrId ?? "客厅" };
    this.rooms.push(room);
    return room;
  }

  @action add(product: Product, options?: DeviceOptions): Device {
    const device = new Device(this, product, this.world.newId(product.bundle), this.world.newMac(), options);
    this.devices.push(device);
    return device;
  }

  @action remove(device: Device): void {
    this.devices.remove(device);
  }

  /** By cloud id, MAC address (colons or not) or the name that the user gave. */
  device(key: string): Device {
    const mac = key.replaceAll(":", "");
    const found = this.devices.find((d) => d.iotId === key || d.deviceName === mac || d.nickName === key);
    if (!found) throw new Error(`${this.name} has no device ${key}`);
    return found;
  }
}
