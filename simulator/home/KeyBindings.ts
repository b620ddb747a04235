import { action } from "mobx";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import { getKeyElement } from "../../modules/base/util/elements";
import { busOf, isBus, loopNumOf } from "./Bus";
import { Device } from "./Device";
import { type DeviceElement, isKey, isSame, keysOf } from "./MeshGroups";
import { groupOf } from "./products/lamp";
import { singleLamp } from "./products/singleLamp";
import type { World } from "./World";

const { lamp: LAMP, key: KEY } = MESH_GROUP_TYPE;

/** What a key drives, a lamp or a light group, and at which address. */
export interface Binding {
  address: number;
  target: DeviceElement;
}

/** A loop of a track light is no element of its own, and has its name on the bus. */
export const nameOf = ({ device, elementId }: DeviceElement): string =>
  device.elements.find(({ id }) => id === elementId)?.name ??
  (isBus(device) ? busOf(device).nameOf(loopNumOf(elementId)) : device.nickName);

/**
 * What wall keys drive, and which of them switch together. All of it is read from the table of mesh groups. The phone may
 * have done a change before the cloud hears of it, so each change here says how the table must be afterwards. Of what the
 * phone has done and the cloud has never accepted, nobody here knows: it stays.
 */
export class KeyBindings {
  /** For each address at which keys drive one lamp, the cloud keeps a group without a card. It takes a name. */
  private readonly groups = new Map<number, Device>();

  constructor(private readonly world: World) {}

  private get mesh() {
    return this.world.meshGroups;
  }

  /** One of the groups without a card, by its cloud id. */
  group(iotId: string): Device | undefined {
    return [...this.groups.values()].find((group) => group.iotId === iotId);
  }

  bindingOf(key: DeviceElement): Binding | undefined {
    for (const address of this.mesh.addressesOf(key, KEY)) {
      const device = this.world.device(String(address));
      const target = device ? { device, elementId: device.element().id } : this.mesh.lampAt.get(address);
      if (target) return { address, target };
    }
    return undefined;
  }

  /** The group that the cloud names for a binding. */
  groupOf({ address, target: { device } }: Binding): Device {
    if (device.product.part === "lamp group") return device;
    const group =
      this.groups.get(address) ??
      new Device(device.home, groupOf(singleLamp, true), this.world.newId("keys"), String(address), { name: "" });
    this.groups.set(address, group);
    return group;
  }

  /** In place of what the key drove before. A light group has its own address. */
  @action bind(key: DeviceElement, target: DeviceElement, wanted = this.mesh.newAddress()): Binding {
    this.unbind(key);
    const isGroup = target.device.product.part === "lamp group";
    const address = isGroup ? this.mesh.addressOf(target.device) : this.claim(wanted, target);
    this.mesh.join(address, key.device, key.elementId, KEY);
    this.setMode(key, 1);
    this.tidy();
    return { address, target };
  }

  /** Other keys keep the lamp that they drive at an address. */
  private claim(wanted: number, lamp: DeviceElement): number {
    const present = this.mesh.lampAt.get(wanted);
    if (present && isSame(present, lamp)) return wanted;
    const isShared = present !== undefined && this.mesh.members(wanted, KEY).length > 0;
    const address = isShared ? this.mesh.newAddress() : wanted;
    // the phone may have let the new lamp join already
    const leaving = isShared ? lamp : present;
    if (leaving) this.mesh.leave(wanted, leaving.device, leaving.elementId);
    this.mesh.lampAt.set(address, lamp);
    this.groups.get(address)?.rename("");
    return address;
  }

  private unbind(key: DeviceElement): void {
    const binding = this.bindingOf(key);
    if (binding) this.mesh.leave(binding.address, key.device, key.elementId);
  }

  @action release(key: DeviceElement): void {
    this.unbind(key);
    this.setMode(key, 0);
    this.tidy();
  }

  /** Where the key is linked with others, if it is. */
  linkOf(key: DeviceElement): number | undefined {
    return this.mesh.addressesOf(key, LAMP).find((address) => {
      // the keys in the own scene of a scene switch share its address with it, and are not linked
      const members = this.mesh.members(address);
      return members.length > 1 && members.every(isKey);
    });
  }

  partnersOf(key: DeviceElement): DeviceElement[] {
    const address = this.linkOf(key);
    return address === undefined ? [] : this.mesh.members(address).filter((member) => !isSame(member, key));
  }

  /** They switch together from now on, and with those who are at the address already. */
  @action link(keys: DeviceElement[], address = this.mesh.newAddress()): void {
    for (const key of keys) {
      this.leaveLink(key);
      this.mesh.join(address, key.device, key.elementId, LAMP);
    }
    this.tidy();
  }

  @action unlink(keys: DeviceElement[]): void {
    for (const key of keys) this.leaveLink(key);
    this.tidy();
  }

  /** For a device that is cleared or deleted: its keys drive nothing any more, and no key drives it. */
  @action forget(device: Device): void {
    const drivers = device.home.devices.flatMap(keysOf).filter((key) => this.bindingOf(key)?.target.device === device);
    for (const key of [...keysOf(device), ...drivers]) this.release(key);
    if (device.product.part === "lamp group") this.mesh.dissolve(this.mesh.addressOf(device));
    else this.mesh.forget(device);
    this.tidy();
  }

  private leaveLink(key: DeviceElement): void {
    for (const address of this.mesh.addressesOf(key, LAMP)) this.mesh.leave(address, key.device, key.elementId);
  }

  private setMode({ device, elementId }: DeviceElement, mode: 0 | 1): void {
    device.report({ [getKeyElement(elementId)]: mode });
  }

  /** Where keys drive a lamp, that lamp listens, and without keys it doesn't. A key isn't linked with itself. */
  private tidy(): void {
    const { mesh } = this;
    for (const address of mesh.addresses) {
      const lamp = mesh.lampAt.get(address);
      const listeners = mesh.members(address, LAMP);
      if (lamp && mesh.members(address, KEY).length > 0) mesh.join(address, lamp.device, lamp.elementId, LAMP);
      else if (lamp) mesh.leave(address, lamp.device, lamp.elementId);
      else if (listeners.length === 1 && isKey(listeners[0]!)) mesh.dissolve(address);
    }
  }
}
