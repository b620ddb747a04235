import { action, computed, observable } from "mobx";
import type { ThingPropertyMap, ThingValue } from "../../modules/base/host/types";
import type { Home } from "./Home";
import type { Pictures, Product } from "./Product";
import type { UpgradeCourse } from "./upgrade";

/** One part of a device with a name and a room of its own, such as a key. */
export interface Element {
  id: string;
  name: string;
  roomId: string;
  /** Of an element that came after the device was made. */
  pictures?: Pictures;
  lacksCard?: boolean;
}

export interface LogEntry {
  time: number;
  content: string;
  isAlarm?: boolean;
  /** Who has opened a lock. */
  who?: { name: string; avatar?: string };
}

export interface SavedLight {
  id: string;
  name: string;
  /** The loop of a track light for which it was saved. */
  elementId?: string;
  rgbValue?: string;
  colorTemperature?: number;
  brightness?: number;
}

export interface DeviceOptions {
  name?: string;
  room?: string;
  /** Names and rooms of the elements, where they are not the device's own. */
  elements?: { name: string; room?: string }[];
  properties?: ThingPropertyMap;
  online?: boolean;
  /** Else the home's first. */
  gateway?: Device;
  /** Belongs to somebody else, who lets the user share it. */
  isShared?: boolean;
  newFirmware?: string;
}

/** A device standing somewhere in the home. Cloud and mesh are two transports to it, and it reports by both. */
export class Device {
  /** Its link to the cloud, through a gateway or the home's Wi-Fi. */
  @observable accessor online: boolean;
  @observable accessor hasPower = true;
  /** Whether the phone's Bluetooth reaches it. */
  @observable accessor inRange = true;
  /** A battery device that rests hears nothing until a person wakes it. */
  @observable accessor awake: boolean;
  @observable accessor nickName: string;
  @observable accessor firmwareVersion = "1.0.2";
  /** The version to which the cloud would upgrade it; empty when it is up to date. */
  @observable accessor newFirmware: string;
  /** While firmware is on its way to it. */
  @observable accessor upgradePercent: number | undefined;
  @observable accessor whenUpgraded: UpgradeCourse = "succeeds";
  @observable accessor elements: Element[];
  /** See `ownElement` of its product. */
  @observable private accessor own: Element | undefined;
  /** Carries it to the cloud. */
  @observable accessor gateway: Device | undefined;
  /** It was taken off its gateway, and no other has got it since. */
  @observable private accessor isLeftBehind = false;
  readonly isShared: boolean;
  readonly properties = observable.map<string, ThingValue>();
  /** Where the cloud's copy of a property is not the device's own value. */
  private readonly stale = new Map<string, ThingValue>();
  /** Newest first. */
  readonly log = observable.array<LogEntry>([], { deep: false });
  /** Light modes that the user has saved for it. */
  readonly savedLights = observable.array<SavedLight>([], { deep: false });

  constructor(
    public home: Home,
    readonly product: Product,
    readonly iotId: string,
    /** The MAC address without colons, in upper case. */
    readonly deviceName: string,
    options: DeviceOptions = {},
  ) {
    const { name = product.name, room, elements = [], properties, online = true } = options;
    this.online = online;
    this.awake = !product.isLowPower;
    this.nickName = name;
    this.newFirmware = options.newFirmware ?? "";
    this.gateway = options.gateway;
    this.isShared = options.isShared ?? false;
    this.elements = product.elements.map((id, i) => ({
      id,
      name: elements[i]?.name ?? (i === 0 ? name : `${name}${i + 1}`),
      roomId: home.room(elements[i]?.room ?? room).id,
    }));
    if (product.ownElement) this.own = { id: product.ownElement, name, roomId: home.room(room).id };
    const Position = home.room(room).position;
    this.properties.replace(Object.entries({ ...product.properties, Position, ...properties }));
  }

  @computed get canBeReachedByCloud(): boolean {
    return this.hasPower && this.online && (this.gateway?.canBeReachedByCloud ?? !this.isLeftBehind);
  }

  @computed get canBeReachedByMesh(): boolean {
    const { netType, part } = this.product;
    const hasRadio = ["mesh", "wifi"].includes(netType) && part !== "lamp group";
    return this.hasPower && this.inRange && this.awake && hasRadio;
  }

  /** The properties as the cloud last heard them: every answer of the cloud takes these, never the live ones. */
  get cloudCopy(): ReadonlyMap<string, ThingValue> {
    return new Map([...this.properties, ...this.stale]);
  }

  /** The phone tells the cloud a value. The device knows nothing of it. */
  setCloudCopy(identifier: string, value: ThingValue): void {
    this.stale.set(identifier, value);
  }

  /** Proves to the IoT platform that the phone stands beside it. */
  get token(): string {
    return `token-${this.deviceName}`;
  }

  get allElements(): Element[] {
    return this.own ? [this.own, ...this.elements] : this.elements;
  }

  /** Its first element goes by the name of the device. */
  get hasOneName(): boolean {
    return this.own !== undefined || this.elements.length === 1;
  }

  element(id?: string | null): Element {
    const found = id ? this.allElements.find((element) => element.id === id) : this.allElements[0];
    if (!found) throw new Error(`${this.nickName} has no element ${id}`);
    return found;
  }

  @action rename(name: string, element = this.element()): void {
    element.name = name;
    if (this.hasOneName && element === this.element()) this.nickName = name;
  }

  /** As a whole: with all its elements. */
  @action settle(name: string, roomId: string): void {
    this.nickName = name;
    if (this.own) Object.assign(this.own, { name, roomId: this.home.room(roomId).id });
    this.elements.forEach((element, i) => {
      element.name = i === 0 ? name : `${name}${i + 1}`;
      element.roomId = this.home.room(roomId).id;
    });
  }

  picturesOf(element: Element): Pictures {
    return element.pictures ?? this.product.elementPictures?.[element.id] ?? this.product.pictures;
  }

  /** A command that arrived, by whatever transport. */
  write(properties: ThingPropertyMap): void {
    for (const identifier of Object.keys(properties)) {
      if (!this.properties.has(identifier)) throw new Error(`${this.nickName} has no property ${identifier}`);
    }
    const values = this.product.command?.(this, properties) ?? properties;
    if (!this.product.command || Object.keys(values).length > 0) this.report(values);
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
    for (const identifier of Object.keys(properties)) {
      const before = this.stale.get(identifier) ?? this.properties.get(identifier);
      if (this.canBeReachedByCloud) this.stale.delete(identifier);
      else if (before !== undefined) this.stale.set(identifier, before);
    }
    const changed = Object.entries(properties).filter(([name, value]) => this.properties.get(name) !== value);
    this.properties.merge(properties);
    const news = this.product.describe?.(properties);
    if (news) this.log.unshift({ time: Date.now(), ...news });
    this.home.world.onReport(this, properties);
    this.home.world.meshGroups.heed(this, properties);
    for (const trigger of this.triggers) trigger.heedChange(this, Object.fromEntries(changed));
  }

  /** Something happens that is no property, such as a press of the SOS button. */
  raise(identifier: string, value: Record<string, ThingValue>): void {
    this.home.world.onEvent(this, identifier, value);
    for (const trigger of this.triggers) trigger.heedEvent(this, identifier, value);
  }

  /** The automations that hear of it: they run in the cloud. */
  private get triggers() {
    return this.canBeReachedByCloud ? this.home.scenes.map(({ trigger }) => trigger) : [];
  }

  @action takeFirmware(version: string): void {
    this.firmwareVersion = version;
  }

  /** The cloud has something newer for it, or with an empty version nothing any more. */
  @action offerFirmware(version: string): void {
    this.newFirmware = version;
  }

  /** Into the home's first room. */
  @action moveTo(home: Home): void {
    this.home = home;
    this.stale.clear();
    for (const element of this.allElements) element.roomId = home.room().id;
    home.devices.push(this);
  }

  /** Pulls the plug, or puts it back in. */
  @action setPower(hasPower: boolean): void {
    this.hasPower = hasPower;
    this.tellStatus();
    this.product.onPower?.(this);
  }

  @action setOnline(online: boolean): void {
    this.online = online;
    this.tellStatus();
  }

  @action setGateway(gateway: Device | undefined): void {
    this.gateway = gateway;
    this.isLeftBehind = !gateway;
    this.tellStatus();
  }

  /** A gateway takes with it what it carries. What comes back tells the cloud how it is. */
  private tellStatus(): void {
    for (const device of [this, ...this.home.devices.filter(({ gateway }) => gateway === this)]) {
      if (device.canBeReachedByCloud) device.stale.clear();
      this.home.world.onStatus(device);
    }
  }
}
