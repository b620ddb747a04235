/*
 * Covers what the keys of a scene switch run and which lamp its knob dims. A key's own scene goes
 * through three calls in order: "save" creates it without actions and returns the id,
 * "meshCommand" works out which elements join or leave, and the later "update" stores the actions,
 * pushes them and binds the key. The middle call compares with what is stored, so it has to come
 * before the update; afterwards it would find no difference. Devices are described element by
 * element, with lights and curtains offered as one element and others key by key.
 */
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import { getTestElement } from "../../modules/base/util/elements";
import type { KeyRef, SwitchSceneDetail } from "../../modules/kit/switch/cloud";
import { keyNumberOf } from "../../modules/kit/switch/keys";
import {
  LIGHTGROUP,
  type MeshCommandEntry,
  type StoredItem,
  type SwitchSceneDevice,
} from "../../modules/kit/switch/spare/ownScene/model";
import type { KnobBinding } from "../../modules/MeshDimmerSwitch/cloud";
import { elementNumber } from "../../modules/Scene/model/devices";
import type { Item } from "../../modules/Scene/model/items";
import { loopsOf } from "../home/Bus";
import type { Device } from "../home/Device";
import type { Home } from "../home/Home";
import { nameOf } from "../home/KeyBindings";
import { type DeviceElement, keysOf } from "../home/MeshGroups";
import { isCurtain } from "../home/Motor";
import { hasSceneKeys, pushOwnScene, sceneKeysOf, valuesByDevice } from "../home/SceneKeys";
import { mainElement } from "../home/sceneItems";
import { sceneEntry, thingModelOf } from "../home/thingModel";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";
import { byRoom, placeOf } from "./rooms";
import { editable, sceneOf } from "./scenes";

/**
 * `deviceOf` and `sceneOf` expect route parameters; these two wrappers let ids from a request body
 * use the same lookup and the same refusals.
 */
const named = (iotId: string, world: World) => deviceOf({ params: { iotId } }, world);
const sceneWith = (sceneId: string, home: Home) => sceneOf({ params: { sceneId } }, home);

const isGroup = ({ product }: Device) => product.part === "lamp group";
/** A lamp or a lamp group that is one light: no track-light controller. */
const isLight = (device: Device) =>
  isGroup(device) || (device.product.part === "lamp" && !device.isShared && loopsOf(device).length === 0);
const lampsOf = (group: Device) => group.home.world.meshGroups.members(Number(group.deviceName), MESH_GROUP_TYPE.lamp);

/**
 * A numbered property leads to its key, so the number 2 gives "PowerSwitch2". Properties without a
 * number all lead to the main element, which makes several settings of one lamp count as one
 * element.
 */
const elementOf = (device: Device, property: string) =>
  elementNumber(property) ? `PowerSwitch${elementNumber(property)}` : device.element().id;

/**
 * Finds the switch whose `allCloseId` is this scene id. Such an id stands for a choice of rooms
 * rather than a list of actions, so callers try this before or instead of `sceneOf`.
 */
const allCloseKeysOf = (sceneId: string | undefined, { devices }: Home) =>
  devices
    .filter(hasSceneKeys)
    .map(sceneKeysOf)
    .find(({ allCloseId }) => allCloseId === sceneId);

function knobEntry({ device, elementId }: DeviceElement) {
  const { iotId, deviceName } = device;
  const thingProperty = { name: getTestElement(elementId), value: 2 };
  return { iotId, deviceName, nickName: nameOf({ device, elementId }), element: elementId, elementId, thingProperty };
}

/**
 * Without a scene entry the names and the room stay undefined, but the ids are still filled in.
 */
function sceneDevice({ device, elementId }: DeviceElement): SwitchSceneDevice {
  const { iotId, deviceName } = device;
  const { nickName, purposeName, purposeImageUrl, roomId, roomName, pid } = sceneEntry(device, elementId) ?? {};
  // Members are looked up for groups only, since the `deviceName` of another device is not meant
  // as a group address.
  const group = { pid: LIGHTGROUP, lightGroupId: iotId, lights: isGroup(device) ? lampsOf(device).map(knobEntry) : [] };
  // `bleElementNo` is the device's number of elements if it has the test property of this element,
  // otherwise 0. The group's fields are spread last so that its `pid` replaces the one from the
  // scene entry.
  return {
    iotId,
    deviceName,
    nickName,
    purposeName,
    purposeImageUrl,
    roomId,
    roomName,
    pid,
    identifier: elementId,
    specifiedIdentifier: elementId,
    bleElementNo: device.properties.has(getTestElement(elementId)) ? device.elements.length : 0,
    lightFlag: isLight(device),
    ...(isGroup(device) && group),
  };
}

/** The cloud puts the fields of its device to each action. */
function storedItem({ params }: Item, world: World): StoredItem[] {
  const { iotId = "", propertyName = "", propertyValue = 0 } = params;
  const device = world.device(iotId);
  // An action whose device is no longer in the world gives an empty list, which the caller's
  // `flatMap` drops, so the rest of the scene can still be shown.
  if (!device) return [];
  // The property is translated to its element first, so the name and room shown are those of the
  // key and not of the whole device.
  const fields = sceneDevice({ device, elementId: elementOf(device, propertyName) });
  return [{ uri: "a_device", params: { ...fields, propertyName, propertyValue } }];
}

/**
 * Compares a device's values in the stored scene with those in the edited one. If the elements
 * were `PowerSwitch1` and `PowerSwitch2` and are now `PowerSwitch2` and `PowerSwitch3`, then 3 is
 * bound and 1 is unbound; 2 is in neither list, though its new value still travels in `params`.
 * The empty defaults cover a device that has just joined or left: one that left gets empty
 * `params` and all its elements under "unbind".
 */
function meshCommand(device: Device, before: ThingPropertyMap = {}, params: ThingPropertyMap = {}): MeshCommandEntry {
  // The set keeps an element from being listed twice when several of its properties are set.
  const elementsIn = (values: ThingPropertyMap) => [...new Set(Object.keys(values).map((id) => elementOf(device, id)))];
  const onlyIn = (these: ThingPropertyMap, those: ThingPropertyMap) =>
    elementsIn(these).filter((element) => !elementsIn(those).includes(element));
  const elementBinds = [
    { key: "bind", element: onlyIn(params, before) },
    { key: "unbind", element: onlyIn(before, params) },
  ];
  return { deviceName: device.deviceName, iotId: device.iotId, params, elementBinds };
}

/**
 * The `KeyRef` part says which key of which switch the scene belongs to.
 */
type OwnScene = KeyRef & { id: string; name: string; icon: string; actions: Item[] };

/** What the keys of a scene switch run, and what its knob dims. */
export const sceneSwitches: Area = {
  "GET /v7/scenes/MODE": (_, { home }) => ({
    data: home.scenes
      .filter(({ mode, lightEffect }) => mode === 1 && !lightEffect)
      .map(({ id, name, iconUrl: icon, shortId }) => ({ id, name, icon, shortId })),
  }),
  "PUT /v2/scenes/fire/:sceneId": (request, { home }) => sceneOf(request, home).run(),
  "POST /v5/scenes/bind": ({ body }, world) => {
    const { sceneId, iotId, identifier } = body as KeyRef & { sceneId: string };
    // The right to edit is checked while the scene is looked up, before the key's binding is
    // touched.
    const scene = sceneWith(sceneId, editable(world.home));
    sceneKeysOf(named(iotId, world)).bindScene(Number(keyNumberOf(identifier)), scene);
  },

  "GET /v2/device/scenes/info/:sceneId": (request, world): SwitchSceneDetail => {
    // Tried before `sceneOf`, which throws for an id that is not among the home's scenes. Without
    // noted rooms the request is answered as an ordinary scene.
    const chosen = allCloseKeysOf(request.params.sceneId, world.home)?.noted.rooms;
    if (chosen) {
      const rooms = world.home.rooms.map(({ id: roomId, name: roomName, position }) => ({
        roomId,
        roomName,
        position,
      }));
      // Rooms are noted by position and not by id: with [1, 3] noted, the rooms at positions 1 and
      // 3 are selected. The others are listed too, with `selected` false.
      return { roomList: rooms.map((room) => ({ ...room, selected: chosen.includes(room.position) })) };
    }
    const { shortId, name, iconUrl: icon, actions } = sceneOf(request, world.home);
    return { shortId, name, icon, actions: actions.flatMap((item) => storedItem(item, world)) };
  },
  "POST /v5/scenes/update": ({ body }, { home }) => {
    const { id, selectRoomIds } = body as { id: string; selectRoomIds: number[] };
    const keys = allCloseKeysOf(id, editable(home));
    if (!keys) throw new Refusal(404, "场景不存在");
    keys.bindRooms(selectRoomIds);
  },

  "GET /v2/lightScene/lamps": (_, { home }) =>
    byRoom(home, home.devices.filter(isLight), "devices", (lamp) => ({
      ...knobEntry(mainElement(lamp)),
      deviceNickName: lamp.nickName,
      roomName: placeOf(lamp).roomName,
      icon: picture(`small/${lamp.product.pictures.open}`),
      ...(isGroup(lamp) && { groupAddress: Number(lamp.deviceName), lightMembers: lampsOf(lamp).map(knobEntry) }),
    })),
  "POST /v1/lightScene/bind/lamp": ({ body }, world) => {
    const { sceneIotId, iotId } = body as KnobBinding;
    // Called only for its refusal; the home it returns is not needed.
    editable(world.home);
    sceneKeysOf(named(sceneIotId, world)).bindLamp(named(iotId, world));
  },

  // A key's own scene
  "POST /v2/scenes/switch/save": ({ body }, { home }) => {
    const { name, icon } = body as OwnScene;
    // Mode 2 marks a key's own scene, which the list of scenes to choose from (mode 1) leaves out.
    return editable(home).addScene({ name, icon, mode: 2 }).id;
  },
  // also for those that have left the scene
  "POST /v3/scenes/meshCommand": ({ body }, { home }) => {
    const { id, actions } = body as OwnScene;
    // The edited actions are not stored yet, so a bare object with `home` and `actions` takes the
    // place of a scene.
    const [before, after] = [valuesByDevice(sceneWith(id, home)), valuesByDevice({ home, actions })];
    // Devices of the edited scene come first, then those that were only in the old one: A and B
    // after, B and C before give A, B, C. The last one still needs a command to unbind its
    // elements.
    const devices = [...new Set([...after.keys(), ...before.keys()])];
    return { commandList: devices.map((device) => meshCommand(device, before.get(device), after.get(device))) };
  },
  "POST /v6/scenes/update": ({ body }, world) => {
    const { id, name, icon, actions, iotId, identifier } = body as OwnScene;
    const scene = sceneWith(id, editable(world.home));
    // Stored first, so that the push and the binding that follow work with the new actions.
    scene.take({ name, icon, actions, rule: 1 });
    pushOwnScene(scene);
    sceneKeysOf(named(iotId, world)).bindScene(Number(keyNumberOf(identifier)), scene);
  },
  "GET /v3/scenes/device": (_, { home }) =>
    home.devices
      .flatMap((device) => (isLight(device) || isCurtain(device) ? [mainElement(device)] : keysOf(device)))
      .map(sceneDevice),
  "GET /v3/scenes/device/thing/tsl": ({ query }, world) => {
    const { properties } = thingModelOf(mainElement(deviceOf({ params: query }, world))).abilityTsl;
    // this model names one picture for each light mode
    const withPictures = properties.map((property) => ({
      ...property,
      dataSpecsList: property.dataSpecsList?.map((mode) => ({ ...mode, icon: mode.selectedIcon })),
    }));
    // Only the properties are passed on; the rest of `abilityTsl` is left out.
    return { abilityTsl: { properties: withPictures } };
  },
};
