import { action, observable } from "mobx";
import { MESH_GROUP_TYPE, type MeshGroupType } from "../../modules/base/host/mesh";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import { getKeyElement } from "../../modules/base/util/elements";
import { setTimeout } from "../timers";
import type { Device } from "./Device";

/** A lamp, a loop of a track light, or a key. */
export interface DeviceElement {
  device: Device;
  elementId: string;
}

export interface MeshMember extends DeviceElement {
  type: MeshGroupType;
}

/** Why a device refuses to join a group, and the code with which it says so. */
export const JOIN_FAULTS = { 设备忙: 5, 分组已满: 7 } as const;
export type JoinFault = keyof typeof JOIN_FAULTS;

export const isSame = (a: DeviceElement, b: DeviceElement) => a.device === b.device && a.elementId === b.elementId;

/** A key has a mode, which says whether it drives a group. */
export const isKey = ({ device, elementId }: DeviceElement) =>
  elementId.startsWith("PowerSwitch") && device.properties.has(getKeyElement(elementId));

/** A template's lamps join with the number of a key, and yet only listen. */
const listens = ({ device, type }: MeshMember) => type === MESH_GROUP_TYPE.lamp || device.product.part === "lamp";

export const keysOf = (device: Device): DeviceElement[] =>
  device.elements.map(({ id }) => ({ device, elementId: id })).filter(isKey);

/** Who listens and who speaks on each multicast address. Phone and cloud change the same table. */
export class MeshGroups {
  private readonly table = observable.map<number, MeshMember[]>([], { deep: false });
  /** The addresses at which keys drive one lamp, and that lamp, as the cloud has noted them. */
  readonly lampAt = observable.map<number, DeviceElement>([], { deep: false });
  /** Where the knob of a device sends. */
  readonly knobs = observable.map<Device, number>([], { deep: false });
  /** Devices that refuse to join any group, by either transport. */
  readonly refusals = observable.map<Device, JoinFault>([], { deep: false });
  /** How long a device takes to join. Tests don't wait for it. */
  joinMs = 0;
  private lastAddress = 0xc000;

  newAddress(): number {
    return ++this.lastAddress;
  }

  /** Where wall keys drive a lamp: a light group listens at the address that is its name. */
  @action addressOf(lamp: Device): number {
    if (lamp.product.part === "lamp group") return Number(lamp.deviceName);
    const own = [...this.lampAt].filter(([, { device }]) => device === lamp).map(([address]) => address);
    const address = own.find((one) => this.members(one, MESH_GROUP_TYPE.key).length > 0) ?? own[0] ?? this.newAddress();
    if (!this.lampAt.has(address)) this.lampAt.set(address, { device: lamp, elementId: lamp.element().id });
    return address;
  }

  /** The moment that a join takes. */
  async joining(): Promise<void> {
    if (this.joinMs > 0) await new Promise((resolve) => setTimeout(resolve, this.joinMs));
  }

  get addresses(): number[] {
    return [...this.table.keys()];
  }

  /** Where an element has that part. */
  addressesOf(element: DeviceElement, type: MeshGroupType): number[] {
    return this.addresses.filter((address) => this.members(address, type).some((member) => isSame(member, element)));
  }

  members(address: number, type?: MeshGroupType): readonly MeshMember[] {
    const members = this.table.get(address) ?? [];
    return type ? members.filter((member) => member.type === type) : members;
  }

  has(address: number, device: Device, elementId: string): boolean {
    return this.members(address).some((member) => member.device === device && member.elementId === elementId);
  }

  /** An element has one part in a group: joining again changes it. */
  @action join(address: number, device: Device, elementId: string, type: MeshGroupType): void {
    if (elementId === device.product.knob) return void this.knobs.set(device, address);
    const id = elementOf(device, elementId);
    this.leave(address, device, id);
    this.table.set(address, [...this.members(address), { device, elementId: id, type }]);
  }

  /** False when it was no member. */
  @action leave(address: number, device: Device, elementId: string): boolean {
    const id = elementOf(device, elementId);
    const members = this.members(address);
    const rest = members.filter((member) => member.device !== device || member.elementId !== id);
    this.table.set(address, rest);
    return rest.length < members.length;
  }

  @action dissolve(address: number): void {
    this.table.delete(address);
  }

  /** For a device that was reset. */
  @action forget(device: Device): void {
    this.knobs.delete(device);
    for (const [address, members] of this.table)
      this.table.set(
        address,
        members.filter((member) => member.device !== device),
      );
  }

  /** Every lamp in reach takes what it knows, meant for the element that joined. */
  @action write(address: number, properties: ThingPropertyMap, isInReach: (device: Device) => boolean): void {
    for (const { device, elementId } of this.members(address).filter(listens)) {
      if (!isInReach(device)) continue;
      const suffix = elementId.replace("PowerSwitch", "");
      const own = Object.entries(properties).flatMap(([name, value]) => {
        const id = [name + suffix, name].find((one) => device.properties.has(one));
        return id ? [[id, value]] : [];
      });
      device.write(Object.fromEntries(own) as ThingPropertyMap);
    }
  }

  /** A key in a group that was switched switches the group's lamps, or the keys that are linked with it. */
  heed(device: Device, reported: ThingPropertyMap): void {
    for (const [address, members] of this.table) {
      const key = members.find((member) => member.device === device && member.elementId in reported);
      if (!key) continue;
      const PowerSwitch = reported[key.elementId]!;
      if (!listens(key)) this.write(address, { PowerSwitch }, (lamp) => lamp.hasPower);
      else if (members.every(isKey)) {
        // who stands so already says nothing, which ends the echo
        for (const { device: other, elementId } of members)
          if (other.hasPower && other.properties.get(elementId) !== PowerSwitch)
            other.report({ [elementId]: PowerSwitch });
      }
    }
  }
}

/** A lamp with one element may be named by "". */
function elementOf(device: Device, elementId: string): string {
  if (!elementId) return device.element().id;
  // the loop of a track light is only a property
  return device.properties.has(elementId) ? elementId : device.element(elementId).id;
}
