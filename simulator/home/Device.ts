import { action, computed, observable } from "mobx";
import type { ThingPropertyMap, ThingValue } from "../../modules/base/host/types";
import type { Home } from "./Home";
import type { Product } from "./Product";

/** One switchable part of a device, with a name and a room of its own. */
export interface Element {
  id: string;
  name: string;
  roomId: string;
}

export interface DeviceOptions {
  name?: string;
  room?: string;
  properties?: ThingPropertyMap;
  online?: boolean;
}

/** A device standing somewhere in the home. Cloud and mesh are two roads to it, and it reports by both. */
export class Device {
  /** Its link to the cloud, through a gateway or the home's Wi-Fi. */
  @observable accessor online: boolean;
  @observable accessor hasPower = true;
  /** Whether the phone's Bluetooth reaches it. */
  @observable accessor inRange = true;
  /** A battery device that rests hears nothing until a person wakes it. */
  @observable accessor awake = true;
  @observable accessor nickName: string;
  @observable accessor firmwareVersion = "1.0.2";
  /** The version to which the cloud would upgrade it; empty when it is up to date. */
  @observable accessor newFirmware = "";
  @observable accessor elements: Element[];
  readonly properties = observable.map<string, ThingValue>();

  constructor(
    public home: Home,
    readonly product: Product,
    readonly iotId: string,
    /** The MAC address without colons, in upper case. */
    readonly deviceName: string,
    { name = product.name, room, properties, online = true }: DeviceOptions = {},
  ) {
    this.online = online;
    this.nickName = name;
    const roomId = home.room(room).id;
    const ids = product.elements.length > 0 ? product.elements : [""];
    this.elements = ids.map((id, i) => ({ id, name: ids.length > 1 ? `${name}${i + 1}` : name, roomId }));
    this.properties.replace(Object.entries({ ...product.properties, ...properties }));
  }

  @computed get canBeReachedByCloud(): boolean {
    return this.hasPower && this.online;
  }

  @computed get canBeReachedByMesh(): boolean {
    return this.hasPower && this.inRange && this.awake && this.product.netType !== "cloud";
  }

  /** Proves to the IoT platform that the phone stands beside it. */
  get token(): string {
    return `token-${this.deviceName}`;
  }

  element(id?: string | null): Element {
    const found = id ? this.elements.find((element) => element.id === id) : this.elements[0];
    if (!found) throw new Error(`${this.nickName} has no element ${id}`);
    return found;
  }

  /** A command that arrived, by whatever road. */
  write(properties: ThingPropertyMap): void {
    for (const identifier of Object.keys(properties)) {
      if (!this.properties.has(identifier)) throw new Error(`${this.nickName} has no property ${identifier}`);
    }
    this.report(properties);
    this.product.react?.(this, properties);
  }

  /** Answers a service with its output. */
  serve(service: string, args: unknown): unknown {
    const run = this.product.services?.[service];
    if (!run) throw new Error(`${this.nickName} has no service ${service}`);
    return run(this, args as never);
  }

  /** The device itself changes, and tells phone and cloud. */
  @action report(properties: ThingPropertyMap): void {
    this.properties.merge(properties);
    this.home.world.onReport(this, properties);
  }

  @action upgradeTo(version: string): void {
    this.firmwareVersion = version;
    this.newFirmware = "";
  }

  /** Into the home's first room. */
  @action moveTo(home: Home): void {
    this.home = home;
    for (const element of this.elements) element.roomId = home.room().id;
    home.devices.push(this);
  }

  /** Pulls the plug, or puts it back in. */
  @action setPower(hasPower: boolean): void {
    this.hasPower = hasPower;
    this.home.world.onStatus(this);
  }

  @action setOnline(online: boolean): void {
    this.online = online;
    this.home.world.onStatus(this);
  }
}
