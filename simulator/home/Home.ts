import { action, observable, reaction } from "mobx";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import { Device, type DeviceOptions } from "./Device";
import { type Invitation, INVITATION } from "./Invitation";
import { LightTemplates } from "./LightTemplates";
import { stopEffect } from "./lightBox/LightEffect";
import type { Product } from "./Product";
import { groupOf } from "./products/lamp";
import { Scene, type SceneOptions } from "./Scene";
import type { World } from "./World";

export interface Room {
  id: string;
  name: string;
  /** The tag by which devices know it. */
  position: number;
}

/** What the user is in a home: 0 its owner, 1 a member, 2 a visitor who may only look and switch. */
export type Role = 0 | 1 | 2;

/** One of the user's homes: its rooms and what stands in them. */
export class Home {
  @observable accessor name: string;
  @observable accessor role: Role;
  /** The service is at work on its devices: nobody can switch to it. */
  @observable accessor isUnderRepair = false;
  readonly rooms = observable.array<Room>([], { deep: false });
  readonly devices = observable.array<Device>([], { deep: false });
  /** Newest first. */
  readonly scenes = observable.array<Scene>([], { deep: false });
  /** Newest first; of those to one number only the last. */
  readonly invitations = observable.array<Invitation>([], { deep: false });
  readonly templates = new LightTemplates(this);

  constructor(
    readonly world: World,
    readonly id: string,
    name: string,
    role: Role = 0,
  ) {
    this.name = name;
    this.role = role;
  }

  /** By name or id; a name that is new makes a room. Without either, the first room. */
  @action room(nameOrId?: string): Room {
    const found = nameOrId ? this.rooms.find(({ id, name }) => id === nameOrId || name === nameOrId) : this.rooms[0];
    if (found) return found;
    const room = { id: this.world.newId("room"), name: nameOrId ?? "客厅", position: this.newPosition() };
    this.rooms.push(room);
    return room;
  }

  private newPosition = () => 1 + Math.max(0, ...this.rooms.map(({ position }) => position));

  @action renameRoom(room: Room, name: string): void {
    this.rooms[this.rooms.indexOf(room)] = { ...room, name };
  }

  /** What stands in it moves to the first of the others. */
  @action removeRoom(room: Room): void {
    this.rooms.remove(room);
    for (const element of this.devices.flatMap(({ allElements }) => allElements))
      if (element.roomId === room.id) element.roomId = this.room().id;
  }

  @action add(product: Product, options?: DeviceOptions): Device {
    const gateway = product.netType === "mesh" ? this.gateways[0] : undefined;
    const ids = [this.world.newId(product.bundle), this.world.newMac()] as const;
    const device = new Device(this, product, ...ids, { gateway, ...options });
    this.devices.push(device);
    return device;
  }

  /** Lamps that shine alike from now on. The cloud keeps the group like a device, named by its address in the mesh. */
  @action addLightGroup(lamps: Device[], options?: DeviceOptions): Device {
    const { meshGroups } = this.world;
    const address = meshGroups.newAddress();
    for (const lamp of lamps) meshGroups.join(address, lamp, "", MESH_GROUP_TYPE.lamp);
    return this.addGroupAt(address, groupOf(lamps[0]!.product, lamps.length === 1), options);
  }

  /** The group of the lamps that listen at an address. */
  @action addGroupAt(address: number, product: Product, options?: DeviceOptions): Device {
    const ids = [this.world.newId("group"), String(address)] as const;
    const group = new Device(this, product, ...ids, { gateway: this.gateways[0], ...options });
    const lamps = () => this.world.meshGroups.members(address, MESH_GROUP_TYPE.lamp);
    // on while any of its lamps is
    reaction(
      () => lamps().some(({ device, elementId }) => device.properties.get(elementId) === 1),
      (isOn) => group.report({ PowerSwitch: isOn ? 1 : 0 }),
      { fireImmediately: true },
    );
    this.devices.push(group);
    return group;
  }

  @action remove(device: Device): void {
    this.devices.remove(device);
  }

  get gateways(): Device[] {
    return this.devices.filter(({ product }) => product.part === "gateway");
  }

  @action addScene(options: SceneOptions): Scene {
    const scene = new Scene(this, this.world.newId("scene"), options);
    this.scenes.unshift(scene);
    return scene;
  }

  @action removeScene(scene: Scene): void {
    this.scenes.remove(scene);
    scene.trigger.alarm.stop();
    if (scene.effect) stopEffect(this, scene.effect);
  }

  @action invite(mobileNo: string, role: Invitation["role"], status: number = INVITATION.waiting): void {
    const others = this.invitations.filter((invitation) => invitation.mobileNo !== mobileNo);
    this.invitations.replace([{ mobileNo, role, status, time: Date.now() }, ...others]);
  }

  /** By cloud id, MAC address (colons or not) or the name that the user gave. */
  device(key: string): Device {
    const mac = key.replaceAll(":", "");
    const found = this.devices.find((d) => d.iotId === key || d.deviceName === mac || d.nickName === key);
    if (!found) throw new Error(`${this.name} has no device ${key}`);
    return found;
  }
}
