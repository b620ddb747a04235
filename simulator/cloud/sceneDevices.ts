/*
 * Tells the scene editor which devices it can offer and what one element of a device can do. The
 * list route filters the home's devices by the kind of scene or step, turns them into entries of
 * three kinds (single elements, lamp groups, buses), and then sorts the same entries into rooms.
 * `sceneEntry` may yield nothing for an element, which `flatMap` then drops. The model route
 * starts from a property name and works out the element it belongs to.
 */
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import { FLOWTYPE } from "../../modules/Scene/model/constants";
import type { SceneBusDevice, SceneDeviceRoom, SceneLightGroup } from "../../modules/Scene/model/devices";
import { elementNumber } from "../../modules/Scene/model/devices";
import { isBus, loopsOf } from "../home/Bus";
import type { Device } from "../home/Device";
import { sceneEntry, thingModelOf } from "../home/thingModel";
import { picture } from "../pictures";
import { type Area, deviceOf, homeOf } from "./area";

/** The devices that a scene can use, and what each of them can do. */
export const sceneDevices: Area = {
  "GET /v6/scenes/device": ({ query }, world): SceneDeviceRoom[] => {
    const home = homeOf(query.familyId, world);
    const isFitting = (device: Device) => {
      // This comes before the flow type, which has no effect on a "Light" scene. The prefix lets
      // in both "lamp" and "lamp group"; a product without a part gives undefined and is filtered
      // out.
      if (query.sceneType === "Light") return device.product.part?.startsWith("lamp");
      // The query holds text, hence the conversion. A missing or different flow type counts as a
      // request for actions.
      return Number(query.flowType) === FLOWTYPE.CONDITION ? canTrigger(device) : canAct(device);
    };
    const devices = home.devices.filter((device) => !device.isShared && isFitting(device));
    const isGroup = ({ product }: Device) => product.part === "lamp group";
    // A plain device gives one entry for each element that has one, so a switch with three keys
    // can appear three times. A lamp group marked `singleLightGroup` is kept out of both
    // `normalDevices` and `lightGroups`.
    const all = {
      normalDevices: devices
        .filter((device) => !isBus(device) && !isGroup(device))
        .flatMap((device) => device.elements.flatMap(({ id }) => sceneEntry(device, id) ?? [])),
      lightGroups: devices.filter((one) => isGroup(one) && !one.product.record?.singleLightGroup).map(groupEntry),
      kelvoDeviceVos: devices.filter(isBus).map(busEntry),
    };
    // Entries are assigned by their own `roomId`, so those of one device can land in different
    // rooms if their ids differ.
    const rooms = home.rooms.flatMap(({ id, name }) => {
      // a list that would be empty is left out
      const lists = Object.entries(all)
        .map(([field, entries]) => [field, entries.filter(({ roomId }) => roomId === id)] as const)
        .filter(([, entries]) => entries.length > 0);
      return lists.length > 0 ? [{ roomId: id, roomName: name, ...Object.fromEntries(lists) }] : [];
    });
    // The whole home goes first as a room with id -1, and its lists stay even when empty, unlike
    // those of real rooms. When no room has an entry, the answer is an empty array and not a lone
    // -1.
    return rooms.length > 0 ? [{ roomId: -1, roomName: "全部", ...all }, ...rooms] : [];
  },

  "GET /v3/scenes/new/thing/tsl": ({ query }, world) => {
    const device = deviceOf({ params: query }, world);
    // any property of an element may name it
    const suffix = elementNumber(query.specifiedIdentifier);
    // With a suffix of 2 the model is that of "PowerSwitch2"; without a suffix it is that of the
    // device's main element.
    return thingModelOf({ device, elementId: suffix ? `PowerSwitch${suffix}` : device.element().id });
  },
};

/**
 * A sensor is no target for an action unless it also has the `SoundLightSwitch` property.
 */
const canAct = ({ product, properties }: Device) => product.bundle !== "Sensor" || properties.has("SoundLightSwitch");
const canTrigger = ({ product }: Device) => product.netType !== "lock";

function header(device: Device) {
  const { id: roomId, name: roomName } = device.home.room(device.element().roomId);
  return { roomId, roomName, imageUrl: picture(`small/${device.product.pictures.open}`) };
}

/** It has no `iotId`: what is written to its `lightGroupId` reaches its lamps. */
function groupEntry(group: Device): SceneLightGroup {
  // The `deviceName` of a group is its mesh address written as text, so it has to become a number
  // before the members are looked up.
  const lamps = group.home.world.meshGroups.members(Number(group.deviceName), MESH_GROUP_TYPE.lamp);
  return {
    ...header(group),
    lightGroupId: group.iotId,
    lightGroupName: group.nickName,
    hasSearchBtn: true,
    searchProperty: { identifier: "TestMode", value: 2 },
    lights: lamps.flatMap(({ device, elementId }) => sceneEntry(device, elementId) ?? []),
  };
}

/**
 * A bus is one entry with its loops nested inside, where other devices are spread out by element.
 */
const busEntry = (device: Device): SceneBusDevice => ({
  ...header(device),
  iotId: device.iotId,
  nickName: device.nickName,
  kelvoLoopVos: loopsOf(device).flatMap((loop) => sceneEntry(device, loop) ?? []),
});
