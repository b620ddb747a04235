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
  private lastAddress = 0xc000;

  newAddress(): number {
    return ++this.lastAddress;
  }

  members(address: number): readonly MeshMember[] {
    return this.table.get(address) ?? [];
  }

  /** An element has one part in a group: joining again changes it. */
  @action join(address: number, device: Device, elementId: string, type: MeshGroupType): void {
    const { id } = device.element(elementId);
    this.leave(address, device, id);
    this.table.set(address, [...this.members(address), { device, elementId: id, type }]);
  }

  /** False when it was no member. */
  @action leave(address: number, device: Device, elementId: string): boolean {
    const { id } = device.element(elementId);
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

  /** Every lamp in reach takes what it knows; "PowerSwitch" means the element that joined. */
  write(address: number, properties: ThingPropertyMap, isInReach: (device: Device) => boolean): void {
    for (const { device, elementId, type } of this.members(address)) {
      if (type !== MESH_GROUP_TYPE.lamp || !isInReach(device)) continue;
      const own: ThingPropertyMap = {};
      for (const [name, value] of Object.entries(properties)) {
        const id = name === "PowerSwitch" ? elementId : name;
        if (device.properties.has(id)) own[id] = value;
      }
      device.write(own);
    }
  }
}
