import { action, observable } from "mobx";
import { MESH_GROUP_TYPE, type MeshGroupType } from "../../modules/base/host/mesh";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { Device } from "./Device";

export interface MeshMember {
  device: Device;
  elementId: string;
  type: MeshGroupType;
}

/** Who listens and who speaks on each multicast address. Phone and cloud change the same table. */
export class MeshGroups {
  private readonly table = observable.map<number, MeshMember[]>([], { deep: false });
  private readonly ownAddresses = new Map<Device, number>();
  private lastAddress = 0xc000;

  newAddress(): number {
    return ++this.lastAddress;
  }

  /** Where wall keys drive a lamp: a light group listens at the address that is its name. */
  addressOf(lamp: Device): number {
    if (lamp.product.part === "lamp group") return Number(lamp.deviceName);
    const address = this.ownAddresses.get(lamp) ?? this.newAddress();
    this.ownAddresses.set(lamp, address);
    return address;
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
    for (const [address, members] of this.table)
      this.table.set(
        address,
        members.filter((member) => member.device !== device),
      );
  }

  /** Every lamp in reach takes what it knows, meant for the element that joined. */
  @action write(address: number, properties: ThingPropertyMap, isInReach: (device: Device) => boolean): void {
    for (const { device, elementId } of this.members(address, MESH_GROUP_TYPE.lamp)) {
      if (!isInReach(device)) continue;
      const suffix = elementId.replace("PowerSwitch", "");
      const own = Object.entries(properties).flatMap(([name, value]) => {
        const id = [name + suffix, name].find((one) => device.properties.has(one));
        return id ? [[id, value]] : [];
      });
      device.write(Object.fromEntries(own) as ThingPropertyMap);
    }
  }

  /** A key in a group that was switched switches the group's lamps. */
  heed(device: Device, reported: ThingPropertyMap): void {
    for (const [address, members] of this.table) {
      const key = members.find(
        (member) => member.device === device && member.type === MESH_GROUP_TYPE.key && member.elementId in reported,
      );
      if (key) this.write(address, { PowerSwitch: reported[key.elementId]! }, (lamp) => lamp.hasPower);
    }
  }
}

/** A lamp with one element may be named by "". */
function elementOf(device: Device, elementId: string): string {
  if (!elementId) return device.element().id;
  if (!device.properties.has(elementId)) throw new Error(`${device.nickName} has no element ${elementId}`);
  return elementId;
}
