import { clamp } from "es-toolkit/math/clamp";
import { action, observable } from "mobx";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import { ALL_CLOSE_KEY, ALL_POSITIONS } from "../../modules/kit/switch/keys";
import { elementNumber } from "../../modules/Scene/model/devices";
import type { Device } from "./Device";
import type { DeviceElement } from "./MeshGroups";
import type { Scene } from "./Scene";
import { lightsOf } from "./sceneItems";

/** What a key does. With rooms it switches their lamps off, whatever its scene number is. */
interface Rule {
  scene: string;
  positions: readonly number[];
}

const STEP = 50;
const BRIGHTNESS = { least: 10, most: 1000 };

/** The keys and the knob of a scene switch: what the switch holds, and what the cloud has noted of it. These may differ. */
class SceneKeys {
  /** In the switch, by key number. */
  readonly rules = observable.map<number, Rule>([], { deep: false });
  /** In the cloud. */
  readonly noted = { scenes: new Map<number, Scene>(), rooms: [] as number[], lamp: undefined as Device | undefined };
  private address?: number;

  constructor(private readonly device: Device) {}

  get multicastAddress(): number {
    return (this.address ??= this.device.home.world.meshGroups.newAddress());
  }

  /** The cloud's id of the all-close key's scene. */
  get allCloseId(): string {
    return `all-close-${this.device.iotId}`;
  }

  @action takeRule(key: number, rule: Rule): void {
    this.rules.set(key, rule);
  }

  // The cloud notes a change, and brings it to a switch that it reaches.

  bindScene(key: number, scene: Scene, isReached = this.device.canBeReachedByCloud): void {
    this.noted.scenes.set(key, scene);
    if (isReached) this.takeRule(key, { scene: String(scene.shortId), positions: [ALL_POSITIONS] });
  }

  bindRooms(positions: number[], isReached = this.device.canBeReachedByCloud): void {
    this.noted.rooms = positions;
    if (isReached) this.takeRule(ALL_CLOSE_KEY, { scene: this.allCloseId, positions });
  }

  bindLamp(lamp: Device): void {
    const { device, noted } = this;
    const { meshGroups } = device.home.world;
    const old = noted.lamp;
    noted.lamp = lamp;
    if (!device.canBeReachedByCloud) return;
    const isGroup = lamp.product.part === "lamp group";
    if (old?.product.part === "lamp") meshGroups.leave(this.multicastAddress, old, "");
    if (!isGroup) meshGroups.join(this.multicastAddress, lamp, "", MESH_GROUP_TYPE.lamp);
    const address = isGroup ? Number(lamp.deviceName) : this.multicastAddress;
    meshGroups.join(address, device, device.product.knob!, MESH_GROUP_TYPE.key);
  }

  // The hand. It needs neither phone nor cloud, and works also while the switch sleeps.

  sceneOf({ scene }: Rule): Scene | undefined {
    return this.device.home.scenes.find(({ shortId }) => String(shortId) === scene);
  }

  @action press(key: number): void {
    const { home, hasPower } = this.device;
    const rule = this.rules.get(key);
    if (!rule || !hasPower) return;
    if (rule.positions.includes(ALL_POSITIONS)) {
      const scene = this.sceneOf(rule);
      return scene?.mode === 1 ? scene.run({ byKey: true }) : home.world.localScenes.run(Number(rule.scene));
    }
    for (const { device, elementId } of lightsOf(home))
      if (device.hasPower && rule.positions.includes(home.room(device.element().roomId).position))
        device.write({ [elementId]: 0 });
  }

  /** Those that listen at the knob's address. */
  get dimmed(): readonly DeviceElement[] {
    const { meshGroups } = this.device.home.world;
    const members = meshGroups.members(meshGroups.knobs.get(this.device) ?? 0, MESH_GROUP_TYPE.lamp);
    return members.filter(({ device }) => device.product.part === "lamp");
  }

  @action turn(steps: number): void {
    for (const { device, elementId } of this.dimmed) {
      const identifier = `BrightValue${elementNumber(elementId)}`;
      if (!this.device.hasPower || !device.hasPower || !device.properties.has(identifier)) continue;
      const wanted = Number(device.properties.get(identifier)) + steps * STEP;
      device.write({ [identifier]: clamp(wanted, BRIGHTNESS.least, BRIGHTNESS.most) });
    }
  }
}

const all = new WeakMap<Device, SceneKeys>();

export function sceneKeysOf(device: Device): SceneKeys {
  if (!all.has(device)) all.set(device, new SceneKeys(device));
  return all.get(device)!;
}

export const hasSceneKeys = ({ properties }: Device) => properties.has("VirtualClick");

/** The values that each device holds for these actions: a lamp group stands for its lamps. */
export function valuesByDevice({ home, actions }: Pick<Scene, "home" | "actions">): Map<Device, ThingPropertyMap> {
  const values = new Map<Device, ThingPropertyMap>();
  const note = (device: Device, property: ThingPropertyMap) =>
    values.set(device, { ...values.get(device), ...property });
  for (const { params } of actions) {
    const { iotId = "", propertyName = "", propertyValue = 0 } = params;
    const device = home.world.device(iotId);
    if (device?.product.part === "lamp group")
      for (const lamp of home.world.meshGroups.members(Number(device.deviceName), MESH_GROUP_TYPE.lamp))
        note(lamp.device, { [propertyName + elementNumber(lamp.elementId)]: propertyValue });
    else if (device) note(device, { [propertyName]: propertyValue });
  }
  return values;
}

/** The cloud writes a key's own scene into the devices that it reaches. */
export function pushOwnScene(scene: Scene, isReached = (device: Device) => device.canBeReachedByCloud): void {
  const { localScenes } = scene.home.world;
  const values = valuesByDevice(scene);
  for (const device of scene.home.devices.filter(isReached)) {
    const own = Object.entries(values.get(device) ?? {});
    localScenes.remove(scene.shortId, device);
    for (const [elementId] of own) {
      const properties = Object.fromEntries(own.filter(([id]) => elementNumber(id) === elementNumber(elementId)));
      localScenes.store(scene.shortId, { device, elementId, properties });
    }
  }
}
